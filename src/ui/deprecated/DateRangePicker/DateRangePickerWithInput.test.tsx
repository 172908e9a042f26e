import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { type ComponentProps, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { DateRangePickerWithInput } from './DateRangePickerWithInput';
import { getNextPrevRange } from './getNextPrevRange';
import { rangeOpts } from './rangeOpts';
import { formatTypedDate, parseTypedDate } from './typedDates';

const day = (text: string) => {
  const date = parseTypedDate(text);
  if (!date) throw new Error(text);
  return date;
};
const range = (start: string, end = start) => ({ start: day(start), end: day(end) });
const format = (...dates: Date[]) => dates.map(formatTypedDate).join(' to ');

// Today is Wednesday, 15 May 2024.
test.each([
  ['0', '12 May 2024 to 03 Aug 2024', '04 Aug 2024 to 26 Oct 2024', '18 Feb 2024 to 11 May 2024'],
  ['1', '12 May 2024 to 18 May 2024', '19 May 2024 to 25 May 2024', '05 May 2024 to 11 May 2024'],
  ['2', '01 May 2024 to 31 May 2024', '01 Jun 2024 to 30 Jun 2024', '01 Apr 2024 to 30 Apr 2024'],
  ['3', '01 Apr 2024 to 30 Jun 2024', '01 Jul 2024 to 30 Sep 2024', '01 Jan 2024 to 31 Mar 2024'],
  ['4', '01 Jan 2024 to 31 Dec 2024', '01 Jan 2025 to 31 Dec 2025', '01 Jan 2023 to 31 Dec 2023'],
  ['8', '01 Jan 2023 to 31 Dec 2023', '01 Jan 2024 to 31 Dec 2024', '01 Jan 2022 to 31 Dec 2022'],
])('preset %s spans %s; then come %s, before it %s', (value, span, next, previous) => {
  const preset = rangeOpts.find((option) => option.value === value);
  if (!preset) throw new Error('no such preset');
  const shown = { start: preset.start(), end: preset.end(), rangeMode: value };
  const step = (direction: 'forward' | 'backward') => {
    const { newStart, newEnd } = getNextPrevRange(direction, shown);
    return format(newStart, newEnd);
  };
  expect([format(shown.start, shown.end), step('forward'), step('backward')]).toEqual([
    span,
    next,
    previous,
  ]);
});

test.each([
  ['a month', range('01 Mar 2025', '31 Mar 2025'), '01 Apr 2025 to 30 Apr 2025'],
  ['a week', range('02 Mar 2025', '08 Mar 2025'), '09 Mar 2025 to 15 Mar 2025'],
  ['a quarter, by its days', range('01 Jan 2025', '31 Mar 2025'), '01 Apr 2025 to 29 Jun 2025'],
  ['ten days', range('05 Mar 2025', '14 Mar 2025'), '15 Mar 2025 to 24 Mar 2025'],
  ['a day', range('28 Feb 2025'), '01 Mar 2025 to 01 Mar 2025'],
])('without a preset, after %s comes one as long', (_, shown, expected) => {
  const { newStart, newEnd } = getNextPrevRange('forward', shown);
  expect(format(newStart, newEnd)).toBe(expected);
});

test.each([
  ['01 Jan 1972', true],
  ['31 dec 2098', true],
  ['01 Jan 1971', false],
  ['01 Jan 2099', false],
  ['31 Feb 2025', false],
  ['5 Mar 2025', false],
  ['05 Mar 202', false],
  ['05/03/2025', false],
])('"%s" is a date: %s', (text, isDate) => expect(!!parseTypedDate(text)).toBe(isDate));

type FieldProps = Partial<ComponentProps<typeof DateRangePickerWithInput>>;

const Owner = ({ onTold, ...props }: FieldProps & { onTold: (change: string) => void }) => {
  const [value, setValue] = useState(props.value ?? range('10 Mar 2025', '11 Mar 2025'));
  const [rangeMode, setRangeMode] = useState(props.rangeMode);
  return (
    <DateRangePickerWithInput
      rangeOpts={rangeOpts}
      {...props}
      value={value}
      rangeMode={rangeMode}
      onChange={(start, end, mode) => {
        onTold(`${mode}: ${format(start, end)}`);
        setValue({ start, end });
        setRangeMode(mode);
      }}
    />
  );
};

const draw = (props: FieldProps) => {
  const onChange = vi.fn();
  return { ...renderInKit(<Owner {...props} onTold={onChange} />), onChange };
};

const getInput = (name: string) => screen.getByRole<HTMLInputElement>('textbox', { name });
const type = (name: string, text: string) =>
  fireEvent.change(getInput(name), { target: { value: text } });

test('a start typed after the end makes a range of one day; the end keeps the rule as well', async () => {
  const { onChange } = draw({ value: range('01 Dec 2024', '05 Dec 2024') });
  type('Start', '31 Dec 2024');
  expect(getInput('End').value).toBe('31 Dec 2024');
  type('End', '30 Dec 2024');
  expect(getInput('Start').value).toBe('30 Dec 2024');
  fireEvent.keyDown(getInput('Start'), { key: 'Escape' });
  expect(onChange.mock.calls).toEqual([['custom: 30 Dec 2024 to 30 Dec 2024']]);
  await waitFor(() => expect(screen.queryByRole('textbox', { name: 'End' })).toBeNull());
});

test('what is typed outlives the same days given anew, and gives way to others', () => {
  const onChange = vi.fn();
  const show = (start: Date, end = day('19 Mar 2025')) => (
    <DateRangePickerWithInput rangeOpts={rangeOpts} value={{ start, end }} onChange={onChange} />
  );
  const { rerender } = renderInKit(show(day('10 Mar 2025')));
  type('Start', '12 Ma');
  rerender(show(new Date(2025, 2, 10, 8)));
  expect(getInput('Start').value).toBe('12 Ma');
  type('Start', '12 Mar 2025');
  rerender(show(day('11 Mar 2025'), day('21 Mar 2025')));
  expect([getInput('Start').value, getInput('End').value]).toEqual(['11 Mar 2025', '21 Mar 2025']);
  fireEvent.keyDown(getInput('Start'), { key: 'Escape' });
  expect(onChange).not.toHaveBeenCalled();
});

test('arrow keys never make the ends meet, nor leave the days that are allowed', () => {
  draw({
    minimumDate: new Date(2025, 2, 9, 15),
    disableDayFn: (date) => date.getTime() === day('13 Mar 2025').getTime(),
  });
  for (const [name, key, expected] of [
    ['Start', 'ArrowRight', '10 Mar 2025'],
    ['Start', 'ArrowUp', '10 Mar 2025'],
    ['Start', 'ArrowLeft', '09 Mar 2025'],
    ['End', 'ArrowRight', '12 Mar 2025'],
    ['End', 'ArrowRight', '12 Mar 2025'],
    ['End', 'ArrowDown', '19 Mar 2025'],
  ] as const) {
    fireEvent.keyDown(getInput(name), { key });
    expect(getInput(name).value).toBe(expected);
  }
});

test('steps are told at once, with the preset that they reach', async () => {
  const { user, onChange, unmount } = draw({ value: range('12 May 2024', '18 May 2024') });
  await user.click(screen.getByRole('button', { name: 'Previous' }));
  await waitFor(() => expect(onChange.mock.calls).toEqual([['5: 05 May 2024 to 11 May 2024']]));
  expect(screen.getByText(/^Last week:/)).toBeTruthy();

  // Also when the field goes right after the press.
  fireEvent.click(screen.getByRole('button', { name: 'Next' }));
  unmount();
  expect(onChange).toHaveBeenLastCalledWith('1: 12 May 2024 to 18 May 2024');
});

test('a preset is told once, and takes "Custom" off the list', async () => {
  const { user, onChange } = draw({});
  const openPresets = async (name: string) => {
    await user.click(getInput('Start'));
    await user.click(screen.getByRole('button', { name }));
    const options = within(screen.getByRole('listbox')).getAllByRole('option');
    return options.map(({ textContent }) => textContent);
  };
  expect(await openPresets('Custom')).toHaveLength(10);
  await user.click(screen.getByRole('option', { name: 'Last month' }));
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  expect(onChange.mock.calls).toEqual([['6: 01 Apr 2024 to 30 Apr 2024']]);

  expect(await openPresets('Last month')).toEqual(rangeOpts.map(({ label }) => label));
  await user.click(screen.getByRole('option', { name: 'Last month' }));
  expect(screen.getByRole('dialog')).toBeTruthy();
  expect(onChange).toHaveBeenCalledTimes(1);
});

test('the second day lies within `maximumDays` of the first', async () => {
  const { user } = draw({ value: range('10 Jun 2025'), maximumDays: 7 });
  await user.click(getInput('Start'));
  const [june] = screen.getAllByRole('grid');
  const days = [...(june?.querySelectorAll('td:not([class*="otherMonth"])') ?? [])];
  await user.click(days[9] as Element);
  const enabled = days.filter((each) => !each.className.includes('is-disabled'));
  expect([enabled[0], enabled.at(-1)].map((each) => each?.textContent)).toEqual(['3', '17']);
});
