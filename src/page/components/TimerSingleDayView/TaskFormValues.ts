import type { DateText } from '@/libs/types/dateText';
import type { PendingEntry } from './PendingEntry';

/** What the add-task sheet knows of the work to start. */
export interface TaskFormValues extends PendingEntry {
  reference_date: DateText;
  /** 0 while none is chosen. */
  project_id: number;
  /** 0 for none. */
  phase_id: number;
  task_name: string;
  /** Of a name that was chosen, not typed. */
  task_meta_id: number | null;
  notes: string;
}

/** The service derives the name's id, and whether the work is billable, from the name itself. */
export type NewWork = Omit<TaskFormValues, 'task_meta_id' | 'people_id'> & { people_id: number };

/** Work whose timer hasn't started yet, as it was sent. */
export type UnsentWork = NewWork & {
  id: string;
  account_id: number | undefined;
  /** In epoch milliseconds, by the service's clock. */
  pressedAt: number;
  /** Ids of the timers that had started shortly before. */
  seen: readonly string[];
  /** It starts on the day on which it is sent, whichever that is by then. */
  isForToday: boolean;
  /** Why the service doesn't let this user start it. */
  prohibition?: string | undefined;
};
