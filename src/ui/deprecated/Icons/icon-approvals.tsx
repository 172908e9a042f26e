/*
 * Draws a rounded square with two ticked rows cut out of it, filled with a violet gradient.
 */
import { SvgFrame } from './SvgFrame';
import { VioletGradient } from './VioletGradient';

export default function Approvals() {
  // The path finds its gradient by id, so VioletGradient has to be drawn along with it, and the id
  // has to be the same in both.
  return (
    <SvgFrame size={64} viewBox="0 0 64 64" fill="none">
      <path
        d="M18 10H46A8 8 0 0 1 54 18V46A8 8 0 0 1 46 54H18A8 8 0 0 1 10 46V18A8 8 0 0 1 18 10zM21 25.88L18.56 23.44A1.5 1.5 0 0 0 16.44 25.56L19.94 29.06A1.5 1.5 0 0 0 22.06 29.06L28.56 22.56A1.5 1.5 0 0 0 26.44 20.44L21 25.88zM45.5 23.5H34.5A1.5 1.5 0 0 0 34.5 26.5H45.5A1.5 1.5 0 0 0 45.5 23.5zM18.56 38.44A1.5 1.5 0 0 0 16.44 40.56L19.94 44.06A1.5 1.5 0 0 0 22.06 44.06L28.56 37.56A1.5 1.5 0 0 0 26.44 35.44L21 40.88L18.56 38.44zM34.5 38.5A1.5 1.5 0 0 0 34.5 41.5H45.5A1.5 1.5 0 0 0 45.5 38.5H34.5z"
        fill="url(#paint0_linear)"
      />
      <VioletGradient />
    </SvgFrame>
  );
}
