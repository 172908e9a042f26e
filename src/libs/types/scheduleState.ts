import type { DateText } from './dateText';

/** What the schedule shows: days by number, both ends included, and the records of its rows. */
export type VisibleDataWindow = {
  start: number;
  end: number;
  peopleIds: ReadonlySet<number>;
  projectsIds: ReadonlySet<number>;
};

/** Which week blocks the schedule has loaded; a block bears the number of its first week. */
export type ScheduleState = {
  /** In the order of their arrival. */
  fetchedRanges: readonly number[];
  fetchRequestedRanges: readonly number[];
  /** The outer dates of what has arrived. */
  startDate: DateText | null;
  endDate: DateText | null;
  visibleDataWindow: VisibleDataWindow | null;
};
