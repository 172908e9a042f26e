import type { DateText } from '@/libs/types/dateText';
import type { ScheduleState } from '@/libs/types/scheduleState';

type OuterDates = Pick<ScheduleState, 'startDate' | 'endDate'>;

/** The held dates, widened to those of the action if it carries both. */
export const getOverallStartEndDates = (
  { startDate, endDate }: OuterDates,
  action: { startDate?: DateText; endDate?: DateText },
): OuterDates => {
  if (!action.startDate || !action.endDate) return { startDate, endDate };
  return {
    startDate: startDate && startDate <= action.startDate ? startDate : action.startDate,
    endDate: endDate && endDate >= action.endDate ? endDate : action.endDate,
  };
};
