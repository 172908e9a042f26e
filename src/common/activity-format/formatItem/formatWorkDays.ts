/*
 * Turns a change of weekly hours into a text on each side. Plain hours are described directly,
 * while a history of hours by date is first searched for the one entry that was added, removed or
 * changed. The text goes to work_days, and for a history the entry's hours also go to
 * work_days_hours, from which the text is made. A change that fits none of these forms gives a
 * warning.
 */
import { formatDate } from '@/libs/dates/formatDate';
import type { Logger } from '@/libs/logger/logger';
import type { ActivityData } from '@/libs/types/activityRecord';
import { isRecord } from '@/libs/utils/records';
import type { ActivityItem } from '../types';
import { getSides } from './sides';

type WarningLogger = Pick<Logger, 'warn'>;

/** Hours of the week by the date from which they hold. */
type History = Record<string, unknown>;

/**
 * Indexed like the hours, with Sunday at 0.
 */
const initials = ['S', 'M', 'T', 'W', 'T', 'F', 'S'];

/** The date of the hours that held from the beginning. */
const BASE_DATE = '1970-01-01';

/**
 * Stored values may be JSON text or already parsed; invalid JSON throws.
 */
const parseText = (value: unknown): unknown =>
  typeof value === 'string' && value ? JSON.parse(value) : value;

const readHistory = (side: ActivityData): History | undefined => {
  const history = parseText(side.work_days_hours_history);
  return isRecord(history) ? history : undefined;
};

/** Such as "M8, T8, W8, T8, F8, S0, S0"; null for no hours. */
const generateWorkDays = (workDaysHours: unknown, weekStart: number): string | null => {
  const hours = parseText(workDaysHours);
  if (!Array.isArray(hours)) return null;
  return initials
    .map((_, index) => {
      // Counts on from the week start and wraps around: with a start of 1, index 0 is Monday and
      // index 6 gives 7 % 7 = 0, Sunday.
      const day = (weekStart + index) % 7;
      return `${initials[day]}${hours[day]}`;
    })
    .join(', ');
};

/**
 * Without hours the text stays null, even when there is a date.
 */
const describe = (side: ActivityData, weekStart: number, date?: string) => {
  const workDays = generateWorkDays(side.work_days_hours, weekStart);
  side.work_days =
    workDays && date ? `${workDays} from ${formatDate(date, 'dd MMM, yyyy')}` : workDays;
};

const describeHistoryChange = (
  [before, beforeHistory]: [ActivityData, History | undefined],
  [after, afterHistory]: [ActivityData, History],
  weekStart: number,
  logger?: WarningLogger,
) => {
  // The hours must be on the side first, since describe reads them from there.
  const describeEntry = (side: ActivityData, hours: unknown, date?: string) => {
    side.work_days_hours = hours;
    describe(side, weekStart, date);
  };
  const warn = (message: string) =>
    logger?.warn(message, { context: { before: beforeHistory, after: afterHistory } });
  const dates = Object.keys(afterHistory);

  // A first history holds the hours from the beginning and one dated entry. The former describe
  // the old side without a date, the latter the new side, as in 'M8, T8, W8, T8, F4, S0, S0 from
  // 01 Mar, 2024'.
  if (!beforeHistory) {
    describeEntry(before, afterHistory[BASE_DATE]);
    const date = dates.find((entry) => entry !== BASE_DATE);
    if (date && dates.length === 2) describeEntry(after, afterHistory[date], date);
    else warn('Unexpected work_days_hours_history format');
    return;
  }

  const beforeDates = Object.keys(beforeHistory);
  // More dates mean that hours were added: nothing stood on the old side, so its text is null.
  if (dates.length > beforeDates.length) {
    const added = dates.find((date) => !beforeHistory[date]);
    before.work_days = null;
    if (added) describeEntry(after, afterHistory[added], added);
    return;
  }
  // The reverse case: the removed entry is told on the old side, and the new one gets null.
  if (dates.length < beforeDates.length) {
    const removed = beforeDates.find((date) => !afterHistory[date]);
    after.work_days = null;
    if (removed) describeEntry(before, beforeHistory[removed], removed);
    return;
  }

  // With equally many dates, the first whose hours differ is told. Arrays are compared as text,
  // such as '0,8,8,8,8,4,0', because two parsed arrays are never the same object.
  const changed = dates.find((date) => String(afterHistory[date]) !== String(beforeHistory[date]));
  if (changed) {
    describeEntry(before, beforeHistory[changed], changed);
    describeEntry(after, afterHistory[changed], changed);
    return;
  }
  // With no difference found, neither side may keep a text, or a change would be told.
  delete before.work_days;
  delete after.work_days;
  warn('Unhandled work_days_hours_history');
};

/**
 * Writes the hours of the week that changed on both sides as a text, `work_days`. Without a week
 * start, each side's own counts.
 */
export const formatWorkDays = (
  item: ActivityItem,
  weekStart?: number | string | null,
  logger?: WarningLogger,
): void => {
  const { before, after } = getSides(item);
  // A created or deleted record has one side only, so there is nothing to compare.
  if (!before || !after) return;
  // A given 0 counts as Sunday; only null or undefined falls back to the new side's own start.
  const afterStart = Number(weekStart ?? after.start_work_week) || 0;
  const beforeStart =
    'start_work_week' in before ? Number(before.start_work_week) || 0 : afterStart;

  const history = readHistory(after);
  // The history goes first: plain hours are looked at only when the new side has none.
  if (history) {
    describeHistoryChange([before, readHistory(before)], [after, history], beforeStart, logger);
  } else if ('work_days_hours' in before && after.work_days_hours) {
    describe(before, beforeStart);
    describe(after, afterStart);
  }
};
