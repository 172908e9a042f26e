/*
 * Drives the time field with real key presses and checks its text and what it tells its owner. A
 * table covers steps and Enter for durations and clock times; the other tests cover the order of
 * reports, owners that keep or replace the text, emptying, and a change of clock.
 */
import { screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { InputTime } from '.';

type Props = Parameters<typeof InputTime>[0];

const getField = () => screen.getByRole<HTMLInputElement>('textbox');

/**
 * An owner that takes over what it is told. `value` and `onChange` come after the spread so that
 * props can't replace them; the state setter ignores the second argument, whether the text is
 * complete.
 */
const OwnedTime = ({ value, ...props }: Props) => {
  const [text, setText] = useState(value);
  return <InputTime {...props} value={text} onChange={setText} />;
};

/**
 * Starts at one minute, so stepping down from 00:01 leads to 24:00 and not to 00:00.
 */
const logTime: Props = { timeFormat: '24', min: '00:01' };
const clock: Props = { timeType: 'clock' };
const officeHours: Props = { ...clock, min: '9:00AM', max: '5:00pm' };

// With Shift a step is ten minutes. From the duration 23:55 that makes 1445 minutes, and 1445 %
// 1440 leaves 00:05. Between 9:00AM and 5:00pm, 04:55pm steps to 05:05pm, past the upper bound but
// before midnight, so it goes on at 09:00am. Arrows leave an unreadable clock time such as "25:00"
// alone, while Enter replaces it and brings times outside the bounds to the nearest one.
test.each<[string, Props, string, string]>([
  ['12:30', logTime, '{ArrowUp}', '12:31'],
  ['12:3', logTime, '{ArrowDown}', '12:02'],
  ['00:01', logTime, '{ArrowDown}', '24:00'],
  ['24:00', logTime, '{ArrowUp}', '00:01'],
  ['00:05', logTime, '{Shift>}{ArrowDown}', '23:55'],
  ['23:55', logTime, '{Shift>}{ArrowUp}', '00:05'],
  ['24:00', { ...logTime, loop: false }, '{ArrowUp}', '24:00'],
  ['00:05', { ...logTime, loop: false }, '{Shift>}{ArrowDown}', '00:01'],
  ['07:55', { ...logTime, max: '8:00' }, '{Shift>}{ArrowUp}', '00:01'],
  ['12:00', {}, '{ArrowUp}', '00:00'],
  ['', {}, '{ArrowUp}', '00:01'],
  ['', clock, '{ArrowUp}', '12:01am'],
  ['11:59pm', clock, '{ArrowUp}', '12:00am'],
  ['12:00am', clock, '{ArrowDown}', '11:59pm'],
  ['11:55pm', clock, '{Shift>}{ArrowUp}', '12:05am'],
  ['23:59', { ...clock, timeFormat: '24' }, '{ArrowUp}', '00:00'],
  ['11:55pm', { ...clock, loop: false }, '{Shift>}{ArrowUp}', '11:59pm'],
  ['04:55pm', { ...clock, max: '5:00pm' }, '{Shift>}{ArrowUp}', '12:00am'],
  ['04:55pm', officeHours, '{Shift>}{ArrowUp}', '09:00am'],
  ['09:05AM', officeHours, '{Shift>}{ArrowDown}', '05:00pm'],
  ['25:00', clock, '{ArrowUp}', '25:00'],
  ['00:30am', clock, '{ArrowUp}', '00:30am'],
  ['25:00', clock, '{Enter}', '12:00am'],
  ['08:00PM', officeHours, '{Enter}', '05:00pm'],
  ['13:00', {}, '{Enter}', '12:00'],
  ['1:75', { min: '2:30' }, '{Enter}', '02:30'],
])('"%s" with %j and %s becomes "%s"', async (text, props, keys, expected) => {
  const { user } = renderInKit(<OwnedTime {...props} value={text} />);
  getField().focus();
  await user.keyboard(keys);
  expect(getField().value).toBe(expected);
});

test('each new text is told once, with whether it is complete', async () => {
  const tell = vi.fn();
  const { user } = renderInKit(
    <InputTime
      {...logTime}
      onUpdate={(...time) => tell('update', ...time)}
      onSubmit={(...time) => tell('submit', ...time)}
    />,
  );
  // The refused "x" reports nothing, and the colon arrives together with the "2". Enter first
  // completes "12:0", which is an update of its own, and then submits.
  await user.type(getField(), '1x23{Backspace}0{Enter}');
  expect(tell.mock.calls).toEqual([
    ['update', '1', false],
    ['update', '12:', false],
    ['update', '12:3', false],
    ['update', '12:', false],
    ['update', '12:0', false],
    ['update', '12:00', true],
    ['submit', '12:00', true],
  ]);
});

// The owner never passes on a new text, so the field falls back to "7:30", which also stays
// without a leading zero.
test('an owner that keeps its text sees it stay, and is told first by onUpdate', async () => {
  const tell = vi.fn();
  const { user } = renderInKit(
    <InputTime
      value="7:30"
      onChange={() => tell('change')}
      onUpdate={() => tell('update')}
      timeFormat="24"
    />,
  );
  await user.type(getField(), '{Backspace}');
  expect(getField().value).toBe('7:30');
  expect(tell.mock.calls).toEqual([['update'], ['change']]);
});

test.each([
  ['without an owner', InputTime],
  ['with an owner', OwnedTime],
])('an emptied field gets back its first time, %s', async (_, Field) => {
  const { user } = renderInKit(<Field value="9:05PM" timeType="clock" />);
  // The rounds build on each other: after 10:15pm was kept, emptying still brings back the first
  // time, not the latest.
  for (const [typed, kept] of [
    ['', '09:05pm'],
    ['1015pm', '10:15pm'],
    ['', '09:05pm'],
  ]) {
    await user.clear(getField());
    expect(getField().value).toBe('');
    if (typed) await user.keyboard(typed);
    await user.tab();
    expect(getField().value).toBe(kept);
  }
});

// Mounting reports nothing, though "9:05pm" gets rewritten later. Switching to 24 hours turns it
// into 21:05 and reports that once; a new `value` is then taken over even without `onChange`.
test('another clock rewrites the time and tells the owner', () => {
  const onUpdate = vi.fn();
  const props = { value: '9:05pm', timeType: 'clock', onUpdate } as const;
  const { rerender } = renderInKit(<InputTime {...props} />);
  expect(onUpdate).not.toHaveBeenCalled();
  rerender(<InputTime {...props} timeFormat="24" />);
  expect(getField().value).toBe('21:05');
  expect(onUpdate.mock.calls).toEqual([['21:05', true]]);
  rerender(<InputTime {...props} timeFormat="24" value="8:00" />);
  expect(getField().value).toBe('08:00');
});
