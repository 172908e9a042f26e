/*
 * Derives a list, then parsed dates, then a map by first day from the stored holidays. Each
 * selector builds on the one before, so all keep their results until the stored map is replaced.
 */
import { createSelector } from 'reselect';
import { formatToTavroDate, parseTavroDate } from '@/libs/dates/dateText';
import type { Holiday } from '@/libs/types/holiday';
import { keyBy } from '../../lib/keyBy';
import type { ReduxState } from '../../state/reduxState';

const getHolidaysMapRaw = (state: Pick<ReduxState, 'holidays'>) => state.holidays.holidays;

/** In ascending id. */
export const getHolidaysRawList = createSelector([getHolidaysMapRaw], (holidays): Holiday[] =>
  Object.values(holidays),
);

/** With dates in place of their texts. */
export const getHolidays = createSelector([getHolidaysRawList], (holidays) =>
  holidays.map((holiday) => {
    // The map's key is formatted from this parsed date, not copied from the stored text.
    const date = parseTavroDate(holiday.date);
    const end_date = parseTavroDate(holiday.end_date);
    return { ...holiday, date, end_date, formatted: formatToTavroDate(date) };
  }),
);

/** By the text of the first day. */
export const getHolidaysMap = createSelector([getHolidays], (holidays) =>
  keyBy(holidays, 'formatted'),
);
