import { delay } from '@/common/lib/promise';
import { isInSight } from './isInSight';

/** Milliseconds to read a notice in. */
const LONG_ENOUGH = 8000;
const TICK = 1000;

/**
 * Ends once the window has been in sight, at a stretch, for as long as it takes to read a notice. Hours
 * under a closed lid count as one tick.
 */
export const untilSeen = async (): Promise<void> => {
  for (let seen = 0; seen < LONG_ENOUGH; ) {
    // All wake together, so that of several presses the first is asked about first.
    await delay(TICK - (Date.now() % TICK));
    seen = isInSight() ? seen + TICK : 0;
  }
};
