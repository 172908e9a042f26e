/**
 * Default callbacks that ignore whatever they are given; only `passthrough` hands its argument
 * back, uncopied.
 */
export const noop = (..._ignored: unknown[]): void => {};
export const noopFalse = (..._ignored: unknown[]): false => false;
export const noopNull = (..._ignored: unknown[]): null => null;
export const asyncNoop = (..._ignored: unknown[]): Promise<void> => Promise.resolve();
export const passthrough = <T>(value: T): T => value;
