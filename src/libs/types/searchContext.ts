import type { RawLoggedTime } from './loggedTime';
import type { SavedSearches } from './savedSearches';
import type { TaskSearchRow } from './task';

/** The tasks of one name, as the search knows them. */
export type TaskSearchGroup = {
  val: string;
  ids: Record<
    string,
    Pick<TaskSearchRow, 'billable' | 'status'> & {
      personIds?: number[] | null;
      projectId: number;
      phaseId: number;
    }
  >;
};

/** The time off of each type's name, with its people, as the search knows it. */
export type TimeoffSearchGroup = {
  val: string;
  ids: Record<string, { peopleIds?: number[] | null }>;
};

/** What the service tells of all records of the company, so that a search finds unloaded ones. */
export type SearchContext = {
  tasks: TaskSearchGroup[];
  timeoffs: TimeoffSearchGroup[];
  loggedTimes?: (Partial<RawLoggedTime> & Pick<RawLoggedTime, 'logged_time_id'>)[];
  savedSearches: SavedSearches;
};
