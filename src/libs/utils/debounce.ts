/** Calls once, with the latest arguments, when `wait` ms have passed without a further call. */
export const debounce = <A extends unknown[]>(callback: (...args: A) => void, wait: number) => {
  let timer: ReturnType<typeof setTimeout> | undefined;

  const debounced = (...args: A) => {
    clearTimeout(timer);
    timer = setTimeout(() => callback(...args), wait);
  };
  debounced.cancel = () => clearTimeout(timer);
  return debounced;
};
