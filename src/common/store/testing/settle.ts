/** Resolves once everything that waits for no timer and no answer has run. */
export const settle = () => new Promise((resolve) => setImmediate(resolve));
