import type { DateText } from '@/libs/types/dateText';

/** Work that nothing was started on yet. */
export interface PendingEntry {
  date: DateText;
  /** None while the shown day is nobody's. */
  people_id?: number | null;
  hours: number;
}
