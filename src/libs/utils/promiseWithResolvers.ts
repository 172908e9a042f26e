/**
 * Hands out a promise together with the function that resolves it, so that other code can decide
 * when waiting ends.
 */
export interface PromiseWithResolvers<T> {
  promise: Promise<T>;
  resolve: (value: T | PromiseLike<T>) => void;
}

/** A promise that is fulfilled from outside. */
export function promiseWithResolvers<T = void>(): PromiseWithResolvers<T> {
  let resolve: PromiseWithResolvers<T>['resolve'] = () => {};
  const promise = new Promise<T>((fulfil) => {
    // The executor runs before `new Promise` returns, so callers get this function and not the
    // empty one.
    resolve = fulfil;
  });
  return { promise, resolve };
}
