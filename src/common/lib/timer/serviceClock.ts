/** Milliseconds. After a longer wait nobody knows when the service did what was asked. */
const PROMPT = 5000;
/** Milliseconds. Clocks that differ by more aren't compared: the day wouldn't fit either. */
const MOST = 10 * 60_000;

let lead = 0;

/** Learns how far the service's clock is ahead, from what it did at `doneAt` when it was asked at `askedAt`. */
export const compareClocks = (askedAt: number, doneAt: number): void => {
  const now = Date.now();
  if (now - askedAt < PROMPT && Math.abs(doneAt - now) < MOST) lead = doneAt - now;
};

/** The present moment as the service would write it: the computer's clock may be minutes off. */
export const getServiceTime = (): number => Date.now() + lead;
