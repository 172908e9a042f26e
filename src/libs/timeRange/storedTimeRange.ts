import { getWeekBoundary } from '../dates/dateRanges';
import { formatToTavroDate } from '../dates/dateText';
import type { CurrentUser } from '../types/currentUser';
import type { DateText } from '../types/dateText';
import { readStoredJson } from '../web/readStoredJson';
import { CUSTOM_RANGE_MODE, getPresetDays, getTimeRangeOpts } from './timeRangeOpts';

type TimeRangeUser = Pick<CurrentUser, 'cid' | 'admin_id'>;

/** The user has removed the time range. */
export interface DisabledTimeRange {
  disabled: true;
}

export interface StoredTimeRange {
  start_date: DateText;
  end_date: DateText;
  /** The value of a preset, or "custom". */
  range_mode?: string;
  disabled?: false;
}

export interface TimeRange extends StoredTimeRange {
  time_range_id: 1;
  range_mode: string;
  /** While an edge of the range is dragged. */
  max_end_date?: DateText;
  min_start_date?: DateText;
}

type StoredRecord = DisabledTimeRange | Partial<StoredTimeRange>;

export function getTimeRangeCacheKey(user: TimeRangeUser): string {
  return `${user.cid}:${user.admin_id}:timeRange`;
}

function readStoredRecord(user: TimeRangeUser): StoredRecord {
  const record = readStoredJson(getTimeRangeCacheKey(user));
  return typeof record === 'object' && record !== null ? record : { range_mode: '1' };
}

function ensureDates<T extends Partial<StoredTimeRange>>(
  record: T,
  mondayStart = false,
): T & StoredTimeRange {
  const { start_date, end_date } = record;
  if (start_date && end_date) return { ...record, start_date, end_date };
  const [first, last] = getWeekBoundary(new Date(), mondayStart ? 1 : 0);
  return { ...record, start_date: formatToTavroDate(first), end_date: formatToTavroDate(last) };
}

/** What the user has stored; missing dates are those of the current week, from Sunday on. */
export function getTimeRangeCacheValue(user: TimeRangeUser): DisabledTimeRange | StoredTimeRange {
  const record = readStoredRecord(user);
  return record.disabled ? record : ensureDates(record);
}

/** The time range with which the schedule starts: a stored preset follows the calendar. */
export function getInitialTimeRange(
  user: TimeRangeUser,
  mondayStart: boolean,
): DisabledTimeRange | TimeRange {
  const record = readStoredRecord(user);
  if (record.disabled) return record;

  const { range_mode = CUSTOM_RANGE_MODE } = record;
  const preset = getTimeRangeOpts().find(({ value }) => value === range_mode);
  const days = preset && 'start' in preset ? getPresetDays(preset) : undefined;
  return ensureDates({ ...record, ...days, time_range_id: 1 as const, range_mode }, mondayStart);
}
