/*
 * Draws five rounded blocks in three staggered rows as one blue path. The rows start at 9, 23 and
 * 37 and are 10 high, which leaves 4 units between them.
 */
import { SvgFrame } from './SvgFrame';

export default function ScheduleExtended() {
  return (
    <SvgFrame size={56} viewBox="0 0 56 56" fill="none">
      <path
        d="M12 9h16a3 3 0 0 1 3 3v4a3 3 0 0 1-3 3h-16a3 3 0 0 1-3-3v-4a3 3 0 0 1 3-3zM38 9h6a3 3 0 0 1 3 3v4a3 3 0 0 1-3 3h-6a3 3 0 0 1-3-3v-4a3 3 0 0 1 3-3zM17 23h22a3 3 0 0 1 3 3v4a3 3 0 0 1-3 3h-22a3 3 0 0 1-3-3v-4a3 3 0 0 1 3-3zM12 37h6a3 3 0 0 1 3 3v4a3 3 0 0 1-3 3h-6a3 3 0 0 1-3-3v-4a3 3 0 0 1 3-3zM28 37h16a3 3 0 0 1 3 3v4a3 3 0 0 1-3 3h-16a3 3 0 0 1-3-3v-4a3 3 0 0 1 3-3z"
        fill="#1A90DC"
        fillRule="evenodd"
        clipRule="evenodd"
      />
    </SvgFrame>
  );
}
