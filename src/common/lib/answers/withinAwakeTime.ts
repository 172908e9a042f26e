import { delay } from '../promise';

const TICK = 1000;

/**
 * Ends as the work does, or fails after so many milliseconds in which the machine was awake: a
 * timeout that jumps over hours of sleep counts as one tick.
 */
export const withinAwakeTime = <Result>(
  milliseconds: number,
  work: Promise<Result>,
): Promise<Result> => {
  let isOver = false;
  const end = () => {
    isOver = true;
  };
  work.then(end, end);

  const wait = async () => {
    for (let left = milliseconds; left > 0 && !isOver; left -= TICK) {
      await delay(Math.min(left, TICK));
    }
    throw Object.assign(new Error('timeout'), { timeout: true });
  };
  return Promise.race([work, wait()]);
};
