import type { MaskitoOptions, MaskitoPreprocessor } from '@maskito/core';
import { toDbTime } from '@/common/activity-format/time/clockTime';
import { formatAsClockTime } from '@/common/lib/timer/typedTimes';

/** A mask of the masked-input facility that also knows when its text is complete. */
export type TimeMask = MaskitoOptions & { complete: RegExp };

const COLON = 2;
const MINUTES_END = 5;

/** What follows an edited part stays: marked digits are overwritten, deleted ones become 0. */
const keepTheRest: MaskitoPreprocessor = ({ elementState, data }, action) => {
  const { value, selection } = elementState;
  const [from, to] = selection;
  if (from === to || to >= value.length) return { elementState, data };
  const kept =
    action === 'insert'
      ? value
      : value.slice(0, from) + value.slice(from, to).replace(/\d/g, '0') + value.slice(to);
  const caret = action === 'deleteForward' ? to : from;
  return { elementState: { value: kept, selection: [caret, caret] }, data };
};

/** What comes in at once, as from the clipboard, is a whole time or nothing. */
const readWholeTime =
  (read: (text: string) => string | null): MaskitoPreprocessor =>
  ({ elementState, data }, action) => {
    if (action !== 'insert' || data.length < 2) return { elementState, data };
    const text = read(data);
    if (text === null) return { elementState, data: '' };
    return { elementState: { value: '', selection: [0, 0] }, data: text };
  };

/** A colon behind a single digit ends the hours, and so does a digit that can't: "9:30", "130". */
const endHours =
  (hourAndMinutes: RegExp): MaskitoPreprocessor =>
  ({ elementState, data }, action) => {
    const { value, selection } = elementState;
    const isEnd = data === ':' || (value.length === 1 && hourAndMinutes.test(value + data));
    if (action !== 'insert' || selection[0] !== 1 || !isEnd) return { elementState, data };
    const hours = `0${value.charAt(0)}`;
    return {
      elementState: { value: hours + value.slice(COLON), selection: [COLON, COLON] },
      data,
    };
  };

/** Refuses digits that lead to no time; a number that can't begin with one gets its zero. */
const keepInRange =
  ({ complete, rest }: { complete: RegExp; rest: string }): MaskitoPreprocessor =>
  ({ elementState, data }, action) => {
    const { value, selection } = elementState;
    if (action !== 'insert' || !/^\d$/.test(data)) return { elementState, data };

    const at = selection[0] === COLON ? COLON + 1 : selection[0];
    const isPossible = (text: string) => complete.test(text + rest.slice(text.length));
    const before = value.slice(0, at).padEnd(at, ':');
    const after = value.slice(at + 1);
    if (isPossible(before + data + after)) return { elementState, data };

    const isFirstDigit = at === 0 || at === COLON + 1;
    if (!isFirstDigit) return { elementState, data: '' };
    const other = ['0', '1'].find((digit) => isPossible(before + data + digit + after.slice(1)));
    if (after && other) {
      const changed = value.slice(0, at + 1) + other + value.slice(at + 2);
      return { elementState: { value: changed, selection }, data };
    }
    const isPadded = isPossible(`${before}0${data}${after.slice(1)}`);
    return { elementState, data: isPadded ? `0${data}` : '' };
  };

/** "a" or "p" counts wherever it is typed; what is missing before it is filled up. */
const findDayHalf: MaskitoPreprocessor = ({ elementState, data }, action) => {
  const { value } = elementState;
  if (action !== 'insert' || !/^[ap]$/i.test(data) || !value) return { elementState, data };
  const hours = value.length === 1 ? `0${value}` : value;
  return {
    elementState: {
      value: hours + '00:00'.slice(hours.length),
      selection: [MINUTES_END, MINUTES_END],
    },
    data: data.toLowerCase(),
  };
};

const CLOCK_TIME = /^(0[1-9]|1[0-2]):[0-5]\d[ap]m$/;
const DURATION = /^(([01]\d|2[0-3]):[0-5]\d|24:00)$/;

const readClockTime = (text: string) => {
  const time = toDbTime(text, 1);
  return time && formatAsClockTime(time, '12');
};

const readDuration = (text: string) => {
  const [, hours = '', minutes] = /^\s*(\d{1,2}):?(\d\d)\s*$/.exec(text) ?? [];
  const duration = `${hours.padStart(2, '0')}:${minutes}`;
  return DURATION.test(duration) ? duration : null;
};

export const MASK_TIME_AM_PM: TimeMask = {
  complete: CLOCK_TIME,
  mask: [/[01]/, /\d/, ':', /[0-5]/, /\d/, /[ap]/, 'm'],
  overwriteMode: 'replace',
  preprocessors: [
    readWholeTime(readClockTime),
    keepTheRest,
    endHours(/^1[3-5]$/),
    keepInRange({ complete: CLOCK_TIME, rest: '01:00am' }),
    findDayHalf,
  ],
};

export const MASK_TIME_DURATION: TimeMask = {
  complete: DURATION,
  mask: [/[0-2]/, /\d/, ':', /[0-5]/, /\d/],
  overwriteMode: 'replace',
  preprocessors: [
    readWholeTime(readDuration),
    keepTheRest,
    endHours(/^25$/),
    keepInRange({ complete: DURATION, rest: '00:00' }),
  ],
};
