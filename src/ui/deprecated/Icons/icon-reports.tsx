/*
 * Draws a small chart in fixed grey: an L of two axes, and a filled area whose top edge climbs,
 * dips and climbs again. It takes no props.
 */
import { SvgFrame } from './SvgFrame';

export default function Reports() {
  return (
    <SvgFrame width={20} height={17} viewBox="0 0 20 17">
      <path
        d="M.75 0a.75.75 0 0 1 .75.75V15.5h17.75a.75.75 0 0 1 0 1.5H.75a.75.75 0 0 1-.75-.75V.75A.75.75 0 0 1 .75 0z"
        fill="#868D92"
        fillRule="nonzero"
      />
      <path
        d="M4 13.5V8.75A.5 .5 0 0 1 4.15 8.4L7.65 4.9A.5 .5 0 0 1 8.3 4.85L11.95 7.59L17.15 2.4A.5 .5 0 0 1 18 2.75V13.5A.5 .5 0 0 1 17.5 14H4.5A.5 .5 0 0 1 4 13.5z"
        fill="#868D92"
        fillRule="nonzero"
      />
    </SvgFrame>
  );
}
