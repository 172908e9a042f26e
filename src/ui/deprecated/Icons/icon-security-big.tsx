/*
 * Draws a shield with a padlock cut out, filled by the gradient beside it. The lock's outline runs
 * against the shield's, which under the nonzero rule makes it a hole.
 */
import { SvgFrame } from './SvgFrame';
import { VioletGradient } from './VioletGradient';

export default function SecurityBig() {
  return (
    <SvgFrame size={64} viewBox="0 0 64 64" fill="none">
      <path
        d="M32 10l-15.4 5.8A4 4 0 0 0 14 19.5V31c0 10.8 7.2 19 18 23 10.8-4 18-12.2 18-23V19.5a4 4 0 0 0-2.6-3.7zM27 29.5V26a5 5 0 0 1 10 0v3.5h.5A2.5 2.5 0 0 1 40 32v7.5a2.5 2.5 0 0 1-2.5 2.5h-11a2.5 2.5 0 0 1-2.5-2.5V32a2.5 2.5 0 0 1 2.5-2.5zm2.5 0h5V26a2.5 2.5 0 0 0-5 0z"
        fill="url(#paint0_linear)"
        fillRule="nonzero"
      />
      <VioletGradient />
    </SvgFrame>
  );
}
