/**
 * Lets the first call through at once and, when more come within `wait` ms, the latest of them
 * when that time is over.
 */
export const throttle = <A extends unknown[]>(callback: (...args: A) => void, wait: number) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let waitingArgs: A | undefined;

  const run = (args: A) => {
    timer = setTimeout(endPeriod, wait);
    callback(...args);
  };
  const endPeriod = () => {
    const args = waitingArgs;
    timer = undefined;
    waitingArgs = undefined;
    if (args) run(args);
  };

  const throttled = (...args: A) => {
    if (timer === undefined) run(args);
    else waitingArgs = args;
  };
  throttled.cancel = () => {
    clearTimeout(timer);
    timer = undefined;
    waitingArgs = undefined;
  };
  return throttled;
};
