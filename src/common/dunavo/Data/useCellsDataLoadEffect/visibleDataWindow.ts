import { createSelector } from 'reselect';
import type { DatesManager } from '@/libs/dates/DatesManager';
import type { DateText } from '@/libs/types/dateText';
import type { VisibleDataWindow } from '@/libs/types/scheduleState';
import type { ScheduleReduxState } from '../../../selectors/dunavo';

export const selectVisibleDataWindow = ({ schedule }: ScheduleReduxState) =>
  schedule.visibleDataWindow;

export const selectIsWindowingEnabled = createSelector([selectVisibleDataWindow], Boolean);

/** Whether any day from the one to the other is in sight. */
export const isSpanVisible = (
  { start, end }: VisibleDataWindow,
  dates: DatesManager,
  from: DateText,
  to: DateText,
): boolean => dates.toNum(from) <= end && start <= dates.toNum(to);
