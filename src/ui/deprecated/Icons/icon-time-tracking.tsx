/*
 * Draws a stopwatch with a padlock at its lower right, both in one gradient. The watch is cut away
 * round the lock with radii of 5.5 and 9 against the lock's 3 and 6.5, which keeps a gap of 2.5.
 */
import { SvgFrame } from './SvgFrame';
import { VioletGradient } from './VioletGradient';

export default function TimeTracking() {
  return (
    <SvgFrame size={64} viewBox="0 0 64 64" fill="none">
      <path
        d="M33.75 8H24.25A2.25 2.25 0 0 0 24.25 12.5H26.5V15.16A19 19 0 1 0 34.5 52.19A5.5 5.5 0 0 1 34.5 52V44A5.5 5.5 0 0 1 37 39.39V38A9 9 0 0 1 47.36 29.1A19 19 0 0 0 31.5 15.16V12.5H33.75A2.25 2.25 0 0 0 33.75 8zM25.7 32.82L20.44 27.56A1.5 1.5 0 0 1 22.56 25.44L27.82 30.7A3.5 3.5 0 1 1 25.7 32.82zM39.5 38V41.04A3 3 0 0 0 37 44V52A3 3 0 0 0 40 55H52A3 3 0 0 0 55 52V44A3 3 0 0 0 52.5 41.04V38A6.5 6.5 0 0 0 39.5 38zM49.5 41V38A3.5 3.5 0 0 0 42.5 38V41H49.5z"
        fill="url(#paint0_linear)"
        fillRule="evenodd"
        clipRule="evenodd"
      />
      <VioletGradient />
    </SvgFrame>
  );
}
