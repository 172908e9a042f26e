import type { DateText } from '@/libs/types/dateText';
import { emptyOnSignOut } from '../request/sessionCaches';

type Days = { start_date: DateText; end_date: DateText };

/** The days of which everybody's tasks were asked for last, both included: the week on show. */
export const shownDays: { latest: Days | undefined } = { latest: undefined };

emptyOnSignOut(() => {
  shownDays.latest = undefined;
});
