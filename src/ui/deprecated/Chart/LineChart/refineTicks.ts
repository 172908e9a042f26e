/*
 * Reduces the days of a chart to those that fit the chosen unit and supplies a test for which days
 * get a label. `refineTicks` looks up the chooser for the unit, falls back to days if it finds
 * nothing, and widens a lone point. The tests count from fixed days around the start of 1970
 * rather than from the first datapoint, so with equal spacing a shifted range keeps its labels on
 * the same dates.
 */
import {
  addMilliseconds,
  differenceInCalendarDays,
  differenceInCalendarMonths,
  endOfMonth,
  isLastDayOfMonth,
  startOfMonth,
  subDays,
} from 'date-fns';
import { toEpochDay } from '@/libs/dates/calendarDays';
import { addDaysToDateText, formatToTavroDate, parseTavroDate } from '@/libs/dates/dateText';
import { getTodaysDate } from '@/libs/dates/getTodaysDate';
import type { DateText } from '@/libs/types/dateText';
import { UNITS, type Unit } from '../constants';
import type { Datapoint } from './LineChartProps';

type TickRule = (day: Date) => boolean;
type Choice = { datapoints: Datapoint[]; xTicks: TickRule };

type RefineOptions = {
  /** At least one. */
  allDps: readonly Datapoint[];
  unit: Unit;
  xMaxTicks: number;
  weekStart?: number;
  hasLoggedTime: boolean;
};

/**
 * Each `first` is a day of its own weekday, so the days from it to any later week end divide by 7
 * without remainder: 2024-01-14 is 2820 weeks after the Sunday.
 */
const SUNDAY = { weekday: 0, first: toEpochDay('1969-12-28') };
const SATURDAY = { weekday: 6, first: toEpochDay('1969-12-27') };

/**
 * Rounded up to stay within the limit: 30 days with room for 7 labels give 5, so every fifth day
 * is named.
 */
const getSpacing = (datapoints: readonly Datapoint[], xMaxTicks: number) =>
  Math.ceil(datapoints.length / xMaxTicks);

const chooseDays = ({ allDps, xMaxTicks }: RefineOptions): Choice => {
  const spacing = getSpacing(allDps, xMaxTicks);
  return {
    datapoints: [...allDps],
    // Zero is the epoch as local time sees it. West of Greenwich that is still 1969-12-31, which
    // moves the labels one day earlier.
    xTicks: (day) => differenceInCalendarDays(day, 0) % spacing === 0,
  };
};

const chooseWeekEnds = ({ allDps, xMaxTicks, weekStart }: RefineOptions): Choice => {
  // A week that starts on Sunday ends on Saturday; any other start, also undefined, counts as
  // ending on Sunday.
  const { weekday, first } = weekStart === 0 ? SATURDAY : SUNDAY;
  const datapoints = allDps.filter(({ date }) => date.getDay() === weekday);
  const spacing = getSpacing(datapoints, xMaxTicks);
  const getWeek = (day: Date) => (toEpochDay(formatToTavroDate(day)) - first) / 7;
  return {
    datapoints,
    xTicks: (day) => day.getDay() === weekday && getWeek(day) % spacing === 0,
  };
};

/** Month ends whose labels would run into that of the first or the last day. */
const getCrowdedDays = (first: DateText, last: DateText) => {
  const [firstDay, lastDay] = [parseTavroDate(first), parseTavroDate(last)];
  const crowded: Date[] = [];
  // From 2024-01-25 to 2024-05-03 this drops the labels of 01-31 and 04-30.
  if (firstDay.getDate() > 23) crowded.push(endOfMonth(firstDay));
  if (lastDay.getDate() < 7) crowded.push(subDays(startOfMonth(lastDay), 1));
  return crowded.map(formatToTavroDate);
};

const chooseMonthEnds = ({ allDps, xMaxTicks, hasLoggedTime }: RefineOptions): Choice => {
  const yesterday = addDaysToDateText(getTodaysDate(), -1);
  const datapoints = allDps.filter(
    ({ date, key }, index) =>
      index === 0 ||
      index === allDps.length - 1 ||
      (hasLoggedTime && key === yesterday) ||
      isLastDayOfMonth(date),
  );
  const spacing = getSpacing(datapoints, xMaxTicks);
  const [first = '', last = ''] = [datapoints[0]?.key, datapoints.at(-1)?.key];
  const crowdedDays = getCrowdedDays(first, last);
  return {
    datapoints,
    xTicks: (day) => {
      const key = formatToTavroDate(day);
      // The first and last day are named whatever the spacing. Yesterday may be a point without
      // being named.
      if (key === first || key === last) return true;
      const isSpaced = differenceInCalendarMonths(day, 0) % spacing === 0;
      return isLastDayOfMonth(day) && isSpaced && !crowdedDays.includes(key);
    },
  };
};

const CHOOSE = {
  [UNITS.DAY]: chooseDays,
  [UNITS.WEEK]: chooseWeekEnds,
  [UNITS.MONTH]: chooseMonthEnds,
};

const moveBy = (datapoint: Datapoint, ms: number): Datapoint => ({
  ...datapoint,
  date: addMilliseconds(datapoint.date, ms),
});

/** Which days can be pointed at, and which of all days are named on the time axis. */
export const refineTicks = (options: RefineOptions) => {
  const choose = CHOOSE[options.unit];
  if (!choose) throw new Error(`Unknown unit ${options.unit}`);

  const chosen = choose(options);
  // A few days may hold no end of a week.
  const { datapoints, xTicks } = chosen.datapoints.length > 0 ? chosen : chooseDays(options);
  // Taken before the copies are added: the result then has three entries with one key.
  const isSinglePoint = datapoints.length === 1;
  return {
    // A single day becomes a short line, with the day in its middle.
    datapoints: isSinglePoint
      ? datapoints.flatMap((day) => [moveBy(day, -1000), day, moveBy(day, 1000)])
      : datapoints,
    xTicks,
    isSinglePoint,
  };
};
