import type { DateText } from '@/libs/types/dateText';
import type { LoadState } from '@/libs/types/loadState';
import type { LoggedHours, StoredLoggedTime } from '@/libs/types/loggedTime';

export type LoggedTimesMap = Readonly<Record<string, StoredLoggedTime>>;

export type LoggedTimesState = {
  /** Entries, search rows and deletion placeholders. */
  loggedTimes: LoggedTimesMap;
  /** When each load last succeeded, in epoch milliseconds. */
  fetchedLoggedTime: Readonly<Record<string, number>>;
  loggedHours: Readonly<Record<DateText, LoggedHours['hours'] | null>>;
  loadingLoggedHours: Readonly<Record<string, 'FETCHING' | 'FETCHED' | 'FAILED'>>;
  loadState: LoadState;
  /** Epoch milliseconds. */
  lastCreatedAt?: number;
};
