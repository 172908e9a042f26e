import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { formatTypedDate } from '../DateRangePicker/typedDates';
import { Modal } from '../Modal';
import { DatePicker } from './DatePicker';
import { InputHandler } from './InputHandler';
import { KeyHandler } from './KeyHandler';

const day = (date: number, month = 3) => new Date(2024, month - 1, date);

const getInput = () => screen.getByRole<HTMLInputElement>('textbox');
const type = (text: string) => fireEvent.change(getInput(), { target: { value: text } });
const isOpen = () => !!screen.queryByRole('grid');

const open = (props: Partial<ComponentProps<typeof DatePicker>> = {}) => {
  const onChange = vi.fn();
  const { user, ...page } = renderInKit(
    <DatePicker value={day(7)} onChange={onChange} {...props} />,
  );
  const press = (keys: string) => user.keyboard(keys);
  return { ...page, user, onChange, press };
};

const LOCKED = { latest: '2024-01-31' };
const LIMITED = {
  minimumDate: day(5),
  maximumDate: day(20),
  disableDayFn: (date: Date) => +date === +day(8),
};

test.each<[string, Date, Partial<ComponentProps<typeof DatePicker>>?, string?]>([
  ['05 Mar 2024', day(5)],
  ['5 Mar 2024', day(7)],
  ['05 March 2024', day(7)],
  ['31 Feb 2024', day(7)],
  ['01 Jan 1972', new Date(1972, 0, 1)],
  ['31 Dec 1971', day(7)],
  ['31 Dec 2098', new Date(2098, 11, 31)],
  ['01 Jan 2099', day(7)],
  ['04 Mar 2024', day(7), LIMITED],
  ['25 Mar 2024', day(25), LIMITED],
  ['15 Jan 2024', day(1, 2), { lockPeriod: LOCKED }, '01 Feb 2024'],
  ['15 Jan 2024', day(15, 1), { lockPeriod: { ...LOCKED, hasAccess: true } }],
])('"%s" typed gives %s', async (text, date, props, shown = text) => {
  const { user, onChange } = open(props);
  await user.click(getInput());
  type(text);
  expect(getInput().value).toBe(shown);
  expect(onChange).not.toHaveBeenCalled();
  act(() => getInput().blur());
  await waitFor(() => expect(isOpen()).toBe(false));
  expect(onChange.mock.calls).toEqual([[date]]);
  expect(getInput().value).toBe(formatTypedDate(date));
});

test.each([
  ['{ArrowRight}', '07 Mar 2024', 'before a disabled day'],
  ['{ArrowDown}', '14 Mar 2024', 'a week on'],
  ['{ArrowLeft}{ArrowLeft}{ArrowLeft}', '05 Mar 2024', 'to the minimum'],
  ['{ArrowUp}', '07 Mar 2024', 'past the minimum'],
  ['{Backspace}{ArrowLeft}', '06 Mar 2024', 'on from the last date, not from half a text'],
])('%s leads to %s: %s', async (keys, shown) => {
  const { user, press } = open(LIMITED);
  await user.click(getInput());
  await press(keys);
  expect(getInput().value).toBe(shown);
});

test('Escape and another window close it without a word, Enter tells', async () => {
  const { user, press, onChange } = open();
  await user.click(getInput());
  type('05 Mar 2024');
  await press('{Escape}');
  expect(isOpen()).toBe(false);
  fireEvent.focus(getInput());
  expect(isOpen()).toBe(true);
  fireEvent.blur(window);
  expect(isOpen()).toBe(false);
  expect(onChange).not.toHaveBeenCalled();
  type('31/02/2024');
  await press('{Enter}');
  expect(onChange.mock.calls).toEqual([[day(5)]]);
  expect(getInput().value).toBe('05 Mar 2024');
});

test('Escape stays in the field, also once its calendar is closed', async () => {
  const onClose = vi.fn();
  const { user } = renderInKit(
    <Modal isOpen onClose={onClose}>
      <DatePicker value={day(7)} onChange={vi.fn()} />
    </Modal>,
  );
  await user.click(getInput());
  await user.keyboard('{Escape}{Escape}');
  expect(isOpen()).toBe(false);
  expect(onClose).not.toHaveBeenCalled();
});

test('an emptied field is cleared at once, and its keys do no harm', async () => {
  const { user, press, onChange, rerender } = open({ allowClear: true });
  await user.click(getInput());
  type('');
  expect(onChange.mock.calls).toEqual([[null]]);
  await press('{ArrowRight}{Enter}');
  expect(getInput().value).toBe('');
  expect(isOpen()).toBe(false);
  rerender(<DatePicker value={day(9)} onChange={onChange} />);
  expect(getInput().value).toBe('09 Mar 2024');
});

test('what is typed outlives the same day given anew, and gives way to another', async () => {
  const { user, onChange, rerender } = open();
  const show = (value: Date) => rerender(<DatePicker value={value} onChange={onChange} />);
  await user.click(getInput());
  type('10 Ma');
  show(day(7));
  expect(getInput().value).toBe('10 Ma');
  type('10 Mar 2024');
  show(day(20));
  expect(getInput().value).toBe('20 Mar 2024');
  act(() => getInput().blur());
  await waitFor(() => expect(onChange.mock.calls).toEqual([[day(20)]]));
});

test('what stands in the place of the input opens it too', async () => {
  const { user, onChange } = open({ children: <button type="button">Due</button> });
  await user.click(screen.getByRole('button', { name: 'Due' }));
  expect(isOpen()).toBe(true);
  await user.click(document.body);
  await waitFor(() => expect(isOpen()).toBe(false));
  expect(onChange.mock.calls).toEqual([[day(7)]]);
});

/** A range that has to begin before it ends, with January locked. */
const makeRange = () => ({
  state: {
    start: day(10, 2),
    end: day(20, 2),
    startInputValue: '10 Feb 2024',
    endInputValue: '20 Feb 2024',
  },
  props: { lockPeriod: LOCKED },
  setState(part: object) {
    Object.assign(this.state, part);
  },
  format: (date: Date) => `day ${date.getDate()}`,
  hide: vi.fn(),
  hasLockPeriodAccess: (date: Date) => date >= day(1, 2),
});

const bindTo = (host: ReturnType<typeof makeRange>, attr: 'start' | 'end') => {
  const isValid = (changed: string, date: Date) =>
    changed === 'start' ? date <= host.state.end : host.state.start <= date;
  const binding = [attr, `${attr}InputValue`, isValid] as const;
  return {
    typeText: (value: string) => InputHandler(...binding).call(host, { target: { value } }),
    press: (key: string) =>
      KeyHandler(...binding).call(host, { key, nativeEvent: {}, stopPropagation() {} } as never),
  };
};

test.each([
  ['start', '25 Feb 2024', [day(25, 2), day(25, 2)], ['25 Feb 2024', 'day 25']],
  ['end', '05 Feb 2024', [day(5, 2), day(5, 2)], ['day 5', '05 Feb 2024']],
  ['end', '15 Jan 2024', [day(1, 2), day(1, 2)], ['day 1', 'day 1']],
  ['start', '15 Jan 2024', [day(1, 2), day(20, 2)], ['day 1', '20 Feb 2024']],
] as const)(
  "a range's %s typed as %s moves the other end, past locked days",
  (attr, text, dates, texts) => {
    const host = makeRange();
    bindTo(host, attr).typeText(text);
    expect([host.state.start, host.state.end]).toEqual(dates);
    expect([host.state.startInputValue, host.state.endInputValue]).toEqual(texts);
  },
);

test('no arrow key breaks a range; Enter and Escape close its picker', () => {
  const host = makeRange();
  const { press } = bindTo(host, 'start');
  press('ArrowDown');
  expect(host.state.start).toEqual(day(17, 2));
  press('ArrowDown');
  expect(host.state.start).toEqual(day(17, 2));
  press('Enter');
  press('Escape');
  expect(host.hide).toHaveBeenCalledTimes(2);
});
