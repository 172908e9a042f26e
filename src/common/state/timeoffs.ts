import type { StoredTimeoff } from '@/libs/types/timeoff';

/** Time off and search rows by id; unsaved time off by its temporary id. */
export type TimeoffsMap = Readonly<Record<string, StoredTimeoff>>;

export type TimeoffsState = {
  timeoffs: TimeoffsMap;
  isLoading: boolean;
  /** Whether any load has completed. */
  fullyHydrated: boolean;
  /** Of the last load that failed. */
  timeoffError?: unknown;
};
