import { beforeEach, expect, it, vi } from 'vitest';
import { getTimerTimes, leaveField, type TimeField, toEditableTimer, typeTime } from './entryTimes';

beforeEach(() => {
  vi.stubEnv('TZ', 'Europe/London');
  return () => vi.unstubAllEnvs();
});

const getEdit = ([start, end]: readonly [string, string]) => ({
  timer: toEditableTimer({
    _id: '1',
    active: false,
    start_timestamp: Date.parse(`${start}Z`),
    end_timestamp: Date.parse(`${end}Z`),
  }),
});

const show = ({ timer }: ReturnType<typeof typeTime>) => {
  const { logged, start, end } = timer.times;
  const [from, to] = [timer.start_timestamp, timer.end_timestamp ?? 0];
  // The texts never tell of other times than those that are sent.
  expect(timer.times).toEqual(getTimerTimes(from, to));
  return `${logged} ${start} ${end}, ends ${new Date(to).toISOString().slice(5, 16)}`;
};

const ENTRIES = {
  afternoon: ['2026-01-14T13:15:40', '2026-01-14T14:03:20'],
  lateEvening: ['2026-01-14T23:00', '2026-01-14T23:30'],
  evening: ['2026-01-14T21:00', '2026-01-14T23:00'],
  pastMidnight: ['2026-01-14T23:30', '2026-01-15T00:30'],
  untilMidnight: ['2026-01-14T22:00', '2026-01-15T00:00'],
  fromMidnight: ['2026-01-14T00:00', '2026-01-14T01:00'],
  wholeDay: ['2026-01-14T00:00', '2026-01-15T00:00'],
  // 01:30am of summer time to 01:10am of winter time.
  clocksGoBack: ['2026-10-25T00:30', '2026-10-25T01:10'],
  clocksGoForward: ['2026-03-29T00:30', '2026-03-29T00:45'],
} as const;

it.each<[entry: keyof typeof ENTRIES, field: TimeField, text: string, expected: string]>([
  ['afternoon', 'logged', '01:30', '01:30 01:15pm 02:45pm, ends 01-14T14:45'],
  ['afternoon', 'start', '09:00am', '00:48 09:00am 09:48am, ends 01-14T09:48'],
  ['afternoon', 'end', '03:00pm', '01:45 01:15pm 03:00pm, ends 01-14T15:00'],
  ['afternoon', 'end', '12:00pm', '00:48 11:12am 12:00pm, ends 01-14T12:00'],
  ['lateEvening', 'logged', '02:00', '02:00 11:00pm 01:00am, ends 01-15T01:00'],
  ['lateEvening', 'end', '01:00am', '00:30 12:30am 01:00am, ends 01-14T01:00'],
  ['lateEvening', 'end', '12:00am', '01:00 11:00pm 12:00am, ends 01-15T00:00'],
  ['evening', 'end', '01:00am', '01:00 12:00am 01:00am, ends 01-14T01:00'],
  ['pastMidnight', 'end', '11:45pm', '00:15 11:30pm 11:45pm, ends 01-14T23:45'],
  ['pastMidnight', 'end', '01:00am', '01:30 11:30pm 01:00am, ends 01-15T01:00'],
  ['untilMidnight', 'end', '11:45pm', '01:45 10:00pm 11:45pm, ends 01-14T23:45'],
  ['untilMidnight', 'start', '11:00pm', '02:00 11:00pm 01:00am, ends 01-15T01:00'],
  ['fromMidnight', 'logged', '24:00', '24:00 12:00am 12:00am, ends 01-15T00:00'],
  ['fromMidnight', 'end', '12:00am', '00:00 12:00am 12:00am, ends 01-14T00:00'],
  ['wholeDay', 'end', '12:00am', '24:00 12:00am 12:00am, ends 01-15T00:00'],
  ['clocksGoBack', 'end', '01:20am', '00:50 01:30am 01:20am, ends 10-25T01:20'],
  ['clocksGoBack', 'logged', '01:00', '01:00 01:30am 01:30am, ends 10-25T01:30'],
  ['clocksGoForward', 'logged', '01:00', '01:00 12:30am 02:30am, ends 03-29T01:30'],
  ['clocksGoForward', 'start', '01:30am', '00:15 02:30am 02:45am, ends 03-29T01:45'],
  ['clocksGoForward', 'end', '01:30am', '01:00 12:30am 02:30am, ends 03-29T01:30'],
  ['clocksGoForward', 'end', '02:15am', '00:45 12:30am 02:15am, ends 03-29T01:15'],
])('%s: %s typed as %s', (entry, field, text, expected) => {
  const edit = typeTime(getEdit(ENTRIES[entry]), field, text);
  expect(show(edit)).toBe(expected);
  // Some fields tell of the texts that the row wrote into them.
  for (const name of ['logged', 'start', 'end'] as const) {
    expect(show(typeTime(leaveField(edit), name, edit.timer.times[name]))).toBe(expected);
  }
});

it('ends where the typed text says, whatever it passed on the way', () => {
  const edit = ['12:03pm', '12:53pm', '12:50pm'].reduce(
    (state, text) => typeTime(state, 'end', text),
    typeTime(getEdit(ENTRIES.afternoon), 'logged', '00:48'),
  );
  expect(show(edit)).toBe('00:48 12:02pm 12:50pm, ends 01-14T12:50');
});

it('waits for unfinished fields', () => {
  const afternoon = getEdit(ENTRIES.afternoon);
  const withoutDuration = typeTime(afternoon, 'logged', '0');
  const early = typeTime(withoutDuration, 'end', '09:00am');
  expect(early.timer.times).toEqual({ logged: '00:00', start: '09:00am', end: '09:00am' });
  const later = typeTime(typeTime(withoutDuration, 'start', '02:00pm'), 'logged', '00:10');
  expect(show(later)).toBe('00:10 02:00pm 02:10pm, ends 01-14T14:10');
});
