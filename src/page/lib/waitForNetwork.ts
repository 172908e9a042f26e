/** A request without a network would tell the user of a failed action that wasn't theirs. */
export const waitForNetwork = (): Promise<void> =>
  new Promise((resolve) => {
    if (navigator.onLine) resolve();
    else window.addEventListener('online', () => resolve(), { once: true });
  });
