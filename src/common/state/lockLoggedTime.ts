import type { LoggedTimeLock } from '@/libs/types/loggedTimeLock';

export type LockLoggedTimeState = {
  loaded: boolean;
  /** Whether a save is under way. */
  isUpdating: boolean;
  /** Whether a save has ever succeeded. */
  updateComplete: boolean;
  config?: LoggedTimeLock;
  /** Up to when the lock's periods have been reckoned, in epoch milliseconds; else up to now. */
  time?: number;
  /** Of the last load or save, when it failed. */
  error?: unknown;
};
