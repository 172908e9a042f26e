/*
 * Draws a large blue stopwatch as one path. The even-odd rule turns the hand and its hub into a
 * hole.
 */
import { SvgFrame } from './SvgFrame';

export default function TimeTrackingExtended() {
  return (
    <SvgFrame size={56} viewBox="0 0 56 56" fill="none">
      <path
        d="M24 8H32A2 2 0 0 1 32 12H30.25V14.14A17 17 0 1 1 15.98 18.98A17 17 0 0 1 25.75 14.14V12H24A2 2 0 0 1 24 8zM20.53 25.47L25.14 30.09A3 3 0 1 0 27.09 28.14L22.47 23.53A1.37 1.37 0 0 0 20.53 25.47z"
        fill="#1A90DC"
        fillRule="evenodd"
        clipRule="evenodd"
      />
    </SvgFrame>
  );
}
