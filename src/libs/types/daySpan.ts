import type { DateText } from './dateText';

/** Both days included. */
export type DaySpan = { start_date: DateText; end_date: DateText };
