/*
 * Draws three grey bars of different lengths, 16, 8 and 12 units, which all end at x 20.
 */
import { SvgFrame } from './SvgFrame';

export default function ScheduleSmall() {
  return (
    <SvgFrame size={24}>
      <path
        d="M5 4h14a1 1 0 0 1 1 1v2a1 1 0 0 1-1 1h-14a1 1 0 0 1-1-1v-2a1 1 0 0 1 1-1zM13 10h6a1 1 0 0 1 1 1v2a1 1 0 0 1-1 1h-6a1 1 0 0 1-1-1v-2a1 1 0 0 1 1-1zM9 16h10a1 1 0 0 1 1 1v2a1 1 0 0 1-1 1h-10a1 1 0 0 1-1-1v-2a1 1 0 0 1 1-1z"
        fill="#868D92"
        fillRule="nonzero"
      />
    </SvgFrame>
  );
}
