import { act, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Provider } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';
import {
  setUserTimeFormatPref,
  UNSET_TIME_FORMAT_PREF,
} from '@/common/lib/time/timeFormatPreference';
import { createReduxStore } from '@/common/store/createReduxStore';
import { TimeFormatPreference } from '@/libs/types/timeFormatPreference';
import { renderInKit } from '@/ui/testing/renderInKit';
import { TimePicker } from './TimePicker';

const getInput = () => screen.getByRole<HTMLInputElement>('textbox');

const open = (value: string, time_format_24h: 0 | 1) => {
  const onChange = vi.fn();
  const store = createReduxStore({ companyPrefs: () => ({ time_format_24h }) }) as never;
  const handle = createRef<{ focusInput: () => void }>();
  const draw = (shown: string) => (
    <Provider store={store}>
      <TimePicker ref={handle} value={shown} onChange={onChange} />
    </Provider>
  );
  const { user, rerender } = renderInKit(draw(value));
  act(() => handle.current?.focusInput());
  return { onChange, press: user.keyboard, show: (next: string) => rerender(draw(next)) };
};

afterEach(() => setUserTimeFormatPref(UNSET_TIME_FORMAT_PREF));

// The whole text is selected when typing begins.
test.each<[string, 0 | 1, string, string, string]>([
  ['09:00', 1, '9:30', '09:30', '09:30'],
  ['09:00', 1, '9:3p0', '09:30', '09:30'],
  ['09:00:00', 1, '14', '14:00', '14:00'],
  ['09:00', 0, '9:00', '09:00', '9:00am'],
  ['09:00', 0, '2:15', '02:15', '2:15am'],
  ['14:00', 0, '2:15', '14:15', '2:15pm'],
  ['09:00', 0, '9:30pm', '21:30', '9:30pm'],
  ['09:00', 0, '9:30PM', '21:30', '9:30pm'],
  ['09:00', 0, '115pm', '13:15', '1:15pm'],
  ['09:00', 0, '11:5pm', '23:05', '11:05pm'],
  ['09:00', 0, '1130pm', '23:30', '11:30pm'],
  ['09:00', 0, '{Backspace}', '09:00', '9:00am'],
  ['09:00', 1, '99', '09:00', '09:00'],
])('from %s, with time_format_24h %s, "%s" commits %s', async (value, is24, keys, told, shown) => {
  const { onChange, press } = open(value, is24);
  await press(`${keys}{Enter}`);
  expect(onChange.mock.calls).toEqual([[told]]);
  expect(getInput().value).toBe(shown);
  act(() => getInput().blur());
  expect(onChange.mock.calls).toEqual([[told], [told]]);
});

test('what is typed outlives the changes of others; an erased field goes back to the first time', async () => {
  const { onChange, press, show } = open('09:00', 1);
  await press('10:1');
  show('12:00');
  await press('5{Enter}');
  expect(onChange.mock.calls).toEqual([['10:15']]);
  show('10:15');
  show('12:30');
  expect(getInput().value).toBe('12:30');
  await press('{Backspace>9}{Enter}');
  expect(onChange).toHaveBeenLastCalledWith('09:00');
  expect(getInput().value).toBe('09:00');
});

test.each([
  ['23:59', '{ArrowUp}', '23:59'],
  ['00:00', '{ArrowDown}', '00:00'],
  ['09:59', '{ArrowUp}', '10:00'],
  ['09:00', '8:59{ArrowUp}', '09:00'],
])('from %s, %s steps to %s', async (value, keys, next) => {
  const { onChange, press, show } = open(value, 1);
  await press(keys);
  expect(onChange.mock.calls).toEqual([[next, true]]);
  show(next);
  expect(getInput().value).toBe(next);
});

test.each(['12:00', ''])(
  'who only passes through the field tells the "%s" that it shows',
  (time) => {
    const { onChange, show } = open('09:00', 1);
    act(() => getInput().blur());
    show(time);
    expect(getInput().value).toBe(time);
    act(() => getInput().focus());
    act(() => getInput().blur());
    expect(onChange).toHaveBeenLastCalledWith(time);
  },
);

test("the user's own clock stands over the company's", () => {
  setUserTimeFormatPref({ label: '24', value: TimeFormatPreference.TwentyFourHourFormat });
  open('21:05', 0);
  expect(getInput().value).toBe('21:05');
});
