/** Names the step that is pending, from one step to the next. */
export type TimerHandle = { type: 'timeout' | 'frame'; id: number };

/** Runs the step in the first animation frame after the delay, away from the timeout's own work. */
const waitForFrame = (handle: TimerHandle, delay: number, step: () => void) => {
  handle.type = 'timeout';
  handle.id = window.setTimeout(() => {
    handle.type = 'frame';
    handle.id = requestAnimationFrame(step);
  }, delay);
};

const createHandle = (): TimerHandle => ({ type: 'timeout', id: 0 });

export const requestTimeout = <Arguments extends unknown[]>(
  callback: (...args: Arguments) => void,
  delay: number,
  ...args: Arguments
): TimerHandle => {
  const handle = createHandle();
  waitForFrame(handle, delay, () => callback(...args));
  return handle;
};

/** Waits again before it calls, so that the callback can cancel its own interval. */
export const requestInterval = <Arguments extends unknown[]>(
  callback: (...args: Arguments) => void,
  delay: number,
  ...args: Arguments
): TimerHandle => {
  const handle = createHandle();
  const step = () => {
    waitForFrame(handle, delay, step);
    callback(...args);
  };
  waitForFrame(handle, delay, step);
  return handle;
};

export const cancelTimeout = ({ type, id }: TimerHandle): void => {
  if (type === 'frame') cancelAnimationFrame(id);
  else clearTimeout(id);
};

export const cancelInterval = cancelTimeout;
