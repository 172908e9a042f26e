import { DAY_WIDTH } from '@/common/dunavo/view/viewPreferences';
import { toEpochDay } from '@/libs/dates/calendarDays';
import type { DateText } from '@/libs/types/dateText';

/** Days that two labels need between them where months are shown. */
const MONTH_VIEW_GAP = 3;

export const shouldShowEndDateSeparately = (
  startDate: DateText,
  endDate: DateText,
  dayWidth: number,
): boolean =>
  dayWidth === DAY_WIDTH.MONTH
    ? toEpochDay(endDate) - toEpochDay(startDate) > MONTH_VIEW_GAP
    : startDate !== endDate;
