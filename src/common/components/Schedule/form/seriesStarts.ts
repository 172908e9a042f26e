import { toDateText, toEpochDay } from '@/libs/dates/calendarDays';
import { getRepeatStartDays } from '@/libs/dates/repeatStarts';
import type { DateText } from '@/libs/types/dateText';
import type { RepeatState } from '@/libs/types/repeatState';

/** Months and leap years make a moved series longer by a few days at most. */
const SPARE_DAYS = 7;

/** The first days of all occurrences. None begins after `last`, but the last one may end later. */
export const getStarts = (state: RepeatState, first: DateText, last: DateText): DateText[] => [
  first,
  ...getRepeatStartDays(state, toEpochDay(first), toEpochDay(last)).map(toDateText),
];

/** The first days of as many occurrences, from another day on. */
export const moveStarts = (
  state: RepeatState,
  starts: readonly DateText[],
  first: DateText,
): DateText[] => {
  const [before = first] = starts;
  if (before === first) return [...starts];
  const span = toEpochDay(starts.at(-1) ?? before) - toEpochDay(before);
  const last = toDateText(toEpochDay(first) + span + SPARE_DAYS);
  return getStarts(state, first, last).slice(0, starts.length);
};
