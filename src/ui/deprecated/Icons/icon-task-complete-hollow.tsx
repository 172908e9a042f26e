/*
 * Draws a bare grey tick, with no ring round it, at a fixed 11 pixels.
 */
import { SvgFrame } from './SvgFrame';

export default function TaskCompleteHollow() {
  return (
    <SvgFrame size={11} viewBox="0 0 11 11">
      <path
        d="M4.72 6.47L3.57 5.33A.6 .6 0 0 0 2.73 6.17L4.33 7.77A.6 .6 0 0 0 5.2 7.75L8.3 4.25A.6 .6 0 0 0 7.4 3.45L4.72 6.47z"
        fill="#868D92"
        fillRule="nonzero"
      />
    </SvgFrame>
  );
}
