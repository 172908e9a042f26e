import type { DateText } from './dateText';

/** Names either the scheduled task, or the entry that the timer continues. */
export type TimerStartRequest = {
  people_id: number;
  project_id: number | string;
  phase_id?: number | string | null;
  task_name?: string;
  notes?: string | null;
  /** The day that the timer runs on. */
  date: DateText;
  /** The day of the source entry when that is today. */
  reference_date?: DateText | null;
  /** IANA name of the machine's time zone. */
  timezone: string;
  active?: true;
  task_id?: string | number | null;
  task_meta_id?: number | null;
  logged_time_id?: string;
};
