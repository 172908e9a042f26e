import { addDays, format, isSameDay, startOfDay } from 'date-fns';
import {
  getTimestampDelta,
  resetSecondsAndMilliseconds,
  resetTime,
} from '@/common/lib/timer/timestamps';
import { formatClockTimeAsMs, formatMsAsClockTime } from '@/libs/hours/durations';
import { normalizeClockTime, TWELVE_HOUR_FORMAT } from '@/libs/hours/typedTimes';
import type { Timer } from '@/libs/types/timer';
import { MASK_TIME_AM_PM, MASK_TIME_DURATION } from './timeMasks';

const MINUTE = 60_000;
const MIDNIGHT = '12:00am';

/** The texts of a row: "HH:MM", and twice "hh:mmam" of the local clock. */
export type TimerTimes = { logged: string; start: string; end: string };
export type TimeField = keyof TimerTimes;
export type EditableTimer = Timer & { times: TimerTimes };

export const formatClock = (timestamp: number) => format(timestamp, TWELVE_HOUR_FORMAT);

export const getTimerTimes = (start: number, end: number): TimerTimes => ({
  logged: formatMsAsClockTime(getTimestampDelta(start, end)),
  start: formatClock(start),
  end: formatClock(end),
});

export const toEditableTimer = (timer: Timer): EditableTimer => ({
  ...timer,
  times: getTimerTimes(timer.start_timestamp, timer.end_timestamp ?? timer.start_timestamp),
});

export const convertHHMMtoMs = formatClockTimeAsMs;

const isComplete = ({ times }: EditableTimer, field: TimeField) =>
  (field === 'logged' ? MASK_TIME_DURATION : MASK_TIME_AM_PM).complete.test(times[field]);

/** The time of `day` at which the clock shows the text. */
const readClock = (text: string, day: number, near: number): number => {
  const time = normalizeClockTime(text, startOfDay(day))?.getTime() ?? day;
  // In autumn clocks show one hour twice: the time that is replaced tells which is meant.
  const shift = new Date(near).getTimezoneOffset() - new Date(time).getTimezoneOffset();
  const otherTime = time + shift * MINUTE;
  return formatClock(otherTime) === text ? otherTime : time;
};

const withTexts = (timer: EditableTimer, texts: Partial<TimerTimes>): EditableTimer => ({
  ...timer,
  times: { ...timer.times, ...texts },
});

/** Moves the end so that the entry lasts as long as its duration says. */
const moveEnd = (timer: EditableTimer): EditableTimer => {
  const end = timer.start_timestamp + convertHHMMtoMs(timer.times.logged);
  return withTexts({ ...timer, end_timestamp: end }, { end: formatClock(end) });
};

const changeDuration = (timer: EditableTimer): EditableTimer => {
  if (!isComplete(timer, 'logged') || !isComplete(timer, 'start')) return timer;
  return moveEnd({
    ...timer,
    start_timestamp: resetSecondsAndMilliseconds(timer.start_timestamp),
  });
};

const changeStart = (timer: EditableTimer): EditableTimer => {
  if (!isComplete(timer, 'start')) return timer;
  const start = readClock(timer.times.start, timer.start_timestamp, timer.start_timestamp);
  // In spring clocks skip an hour, and a time in it is another one.
  const moved = withTexts({ ...timer, start_timestamp: start }, { start: formatClock(start) });
  return isComplete(timer, 'logged') ? moveEnd(moved) : moved;
};

/** An entry may end at the midnight that closes its day; else the typed end is of its own day. */
const readEnd = (text: string, start: number, end: number): number => {
  const onStartDay = readClock(text, start, isSameDay(start, end) ? end : start);
  if (onStartDay > start) return onStartDay;
  const isClosingMidnight = text === MIDNIGHT && formatClock(start) !== MIDNIGHT;
  return isClosingMidnight ? startOfDay(addDays(start, 1)).getTime() : readClock(text, end, end);
};

const changeEnd = (timer: EditableTimer): EditableTimer => {
  if (!isComplete(timer, 'end') || !isComplete(timer, 'start')) return timer;
  let start = resetSecondsAndMilliseconds(timer.start_timestamp);
  const end = readEnd(timer.times.end, start, timer.end_timestamp ?? start);
  if (end < start) {
    const duration = isComplete(timer, 'logged') ? convertHHMMtoMs(timer.times.logged) : 0;
    start = Math.max(end - duration, resetTime(end));
  }
  const times = getTimerTimes(start, end);
  return { ...timer, start_timestamp: start, end_timestamp: end, times };
};

const CHANGES = { logged: changeDuration, start: changeStart, end: changeEnd };

/** An entry in the making. */
export type EntryEdit = {
  timer: EditableTimer;
  /** As it was before the end's field got the focus. */
  beforeEnd?: EditableTimer;
};

/** Takes a field's new text and brings the other times in line with it. */
export const typeTime = (edit: EntryEdit, field: TimeField, text: string): EntryEdit => {
  // On its way from 02:00pm to 11:30am an end passes 12:00pm, which would move the start for good.
  const before = (field === 'end' && edit.beforeEnd) || edit.timer;
  const timer = CHANGES[field](withTexts(before, { [field]: text }));
  return field === 'end' ? { timer, beforeEnd: before } : { timer };
};

export const leaveField = ({ timer }: EntryEdit): EntryEdit => ({ timer });
