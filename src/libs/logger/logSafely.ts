/** Logging never stops the work: what the logger can't take, as before its start, is printed. */
export const logSafely = (level: 'error' | 'warn', log: () => void, entry: unknown[]): void => {
  try {
    log();
  } catch {
    console[level](...entry);
  }
};
