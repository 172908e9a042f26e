/** Smaller than any tick of the clock. */
const STEP_MS = 0.001;

let reading = 0;
let stamp = 0;

/**
 * Milliseconds of the page's high-resolution clock, to compare and not to tell the time. Calls
 * within one tick give different ones, so that a stamp always shows a change.
 */
export const now = (): number => {
  const time = globalThis.performance?.now() ?? Date.now();
  stamp = time === reading ? stamp + STEP_MS : time;
  reading = time;
  return stamp;
};
