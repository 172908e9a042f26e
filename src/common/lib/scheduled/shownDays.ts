import type { DaySpan } from '@/libs/types/daySpan';
import { emptyOnSignOut } from '../request/sessionCaches';

/** The days of which everybody's tasks were asked for last, both included: the week on show. */
export const shownDays: { latest: DaySpan | undefined } = { latest: undefined };

emptyOnSignOut(() => {
  shownDays.latest = undefined;
});
