import type { DateText } from './dateText';
import type { Flag } from './flag';
import type { Timer } from './timer';

/** An entry as the service sends it. */
export type RawLoggedTime = {
  logged_time_id: string;
  people_id: number;
  project_id: number;
  /** 0 for none. */
  phase_id: number;
  /** The scheduled task that the entry was logged from. */
  task_id?: string | number | null;
  /** 0, null or absent when the entry has only a free task name. */
  task_meta_id?: number | null;
  task_name: string;
  billable: Flag;
  date: DateText;
  /** The scheduled day that the entry was logged against. */
  reference_date?: DateText | null;
  /** An entry with 0 hours counts as removed. */
  hours: number;
  /** Place among the person's items of the day. */
  priority?: number | null;
  notes?: string | null;
  created?: string;
  /** Both equal to `date`, on entries that a timer wrote. */
  start_date?: DateText;
  end_date?: DateText;
  /** In answers of the timer service. */
  timer?: Timer;
};

export type LoggedTime = RawLoggedTime & {
  data_type: 'full';
  /** The temporary entry or task reference that this entry takes the place of. */
  replacesTempId?: string;
  /** Until the entry has been shown for the first time. */
  _animateEntrance?: boolean;
};

/** What the search knows of an entry; never shown in the schedule. */
export type LoggedTimeSearchRow = Partial<RawLoggedTime> & {
  logged_time_id: string;
  data_type: 'search';
};

/** Stands where an entry was deleted. */
export type LoggedTimeDeletePlaceholder = {
  logged_time_id: string;
  /** The deleted id. */
  replacesTempId: string;
  data_type: 'delete_placeholder';
};

export type StoredLoggedTime = LoggedTime | LoggedTimeSearchRow | LoggedTimeDeletePlaceholder;

/** What a save sends; `logged_time_id` only for an entry that exists. */
export type LoggedTimeRequest = {
  logged_time_id?: string;
  hours?: number;
  people_id?: number;
  project_id?: number;
  phase_id?: number;
  date?: DateText;
  reference_date?: DateText | null;
  /** Only without a `task_meta_id`. */
  task_name?: string;
  task_meta_id?: number;
  task_id?: string | number | null;
  priority?: number | null;
  notes?: string | null;
};

export type LoggedHours = {
  date: DateText;
  hours: number | string;
};
