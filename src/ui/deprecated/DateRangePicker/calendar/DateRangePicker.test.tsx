/*
 * Draws the picker in a test kit, drives it with mouse events on the cells or through the methods
 * on its ref, and compares the outcome with plain text and lists. `draw` gathers each call of
 * `onSelect` in `told` as one line, so most picking tests come down to comparing strings. Presses
 * go through `click` and `drag`, which move the pointer first because the picker tells what is
 * highlighted. The other tests read the classes of the cells or the labels of the tables.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { type ComponentProps, createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { formatToTavroDate, parseTavroDate } from '@/libs/dates/dateText';
import { renderInKit } from '@/ui/testing/renderInKit';
import type { DateRange } from './DateRange';
import { DateRangePicker } from './DateRangePicker';

type AllProps = ComponentProps<typeof DateRangePicker>;
/**
 * The picker's own props are a union over what is picked. The members that differ between its
 * branches are taken out and put back loosened, so that one table of cases can mix the modes;
 * `draw` casts the result back.
 */
type Props = Partial<Omit<AllProps, 'value' | 'selectionType' | 'weekSelection' | 'onSelect'>> & {
  value?: Date | DateRange;
  selectionType?: 'single' | 'range';
  weekSelection?: boolean;
};

/**
 * Months count from 0, so the 2 is March. The result is midnight in local time.
 */
const march = (day: number) => new Date(2025, 2, day);
/**
 * With one argument the range begins and ends on the same day.
 */
const range = (start: string, end = start) => ({
  start: parseTavroDate(start),
  end: parseTavroDate(end),
});
const write = (value: Date | DateRange) =>
  value instanceof Date
    ? formatToTavroDate(value)
    : `${formatToTavroDate(value.start)} to ${formatToTavroDate(value.end)}`;

/** The calendar of March 2025, unless the props say otherwise. */
const draw = (props: Props) => {
  // One line for each call, the value first and then the states, as in "2025-03-05 to 2025-03-08
  // __default". A week tells no states, so its line is the date alone.
  const told: string[] = [];
  const ref = createRef<DateRangePicker>();
  const all = {
    initialYear: 2025,
    initialMonth: 2,
    // The test's props are spread after this, so a test that passes its own `onSelect` leaves
    // `told` empty.
    onSelect: (value: Date | DateRange, states?: string[]) =>
      told.push([write(value), ...(states ?? [])].join(' ')),
    ...props,
  } as AllProps;
  const view = renderInKit(<DateRangePicker ref={ref} {...all} />);
  const picker = ref.current;
  if (!picker) throw new Error('nothing was drawn');
  return { ...view, told, picker };
};

/**
 * Days of the neighbouring months are filtered out, which makes the index the day less one: day 5
 * is `cells[4]`. `month` is 0 for the first table and 1 for the second.
 */
const getCell = (day: number, month = 0) => {
  const table = screen.getAllByRole('grid')[month] as HTMLElement;
  const cells = table.querySelectorAll('td:not([class*="--otherMonth"])');
  return cells[day - 1] as HTMLElement;
};
const hover = (day: number) => fireEvent.mouseEnter(getCell(day));
/**
 * The hover has to come first: a single day is told from `highlightedDate` and a range from
 * `highlightedRange`, and both are set by the pointer's move, not by the press.
 */
const click = (day: number) => {
  hover(day);
  fireEvent.mouseDown(getCell(day));
  fireEvent.mouseUp(getCell(day));
};
const getShown = () => screen.getAllByRole('grid').map((table) => table.getAttribute('aria-label'));

/**
 * The leave's first and last day are only half taken. A range may therefore end on the 10th or
 * begin on the 15th, while the 11th to the 14th are closed.
 */
const LEAVE: Props = {
  stateDefinitions: { __default: {}, leave: { selectable: false, color: '#ffd9a8' } },
  dateStates: [{ state: 'leave', range: range('2025-03-10', '2025-03-15') }],
};
/**
 * The three props have to agree on one border: the 9th is the last locked day, and both functions
 * split at the 10th.
 */
const LOCKED: Props = {
  lockPeriod: { latest: '2025-03-09' },
  isDateInLockPeriod: (date) => date < march(10),
  hasLockPeriodAccess: (date) => date >= march(10),
};

// Each row holds a name, the props, the days clicked in that order and the lines told. The order
// matters, since the first click is the end that stays: with the leave, 5 then 12 is cut to 5 to
// 10, but 20 then 12 to 15 to 20.
test.each<[string, Props, number[], string[]]>([
  ['two days', {}, [5, 8], ['2025-03-05 to 2025-03-08 __default']],
  ['two days, the later first', {}, [8, 5], ['2025-03-05 to 2025-03-08 __default']],
  ['no range of one day', {}, [5, 5], []],
  ['a range of one day', { singleDateRange: true }, [5, 5], ['2025-03-05 to 2025-03-05 __default']],
  ['up to the leave', LEAVE, [5, 12], ['2025-03-05 to 2025-03-10 __default']],
  ['from the end of the leave', LEAVE, [20, 12], ['2025-03-15 to 2025-03-20 __default']],
  ['nothing that begins on leave', LEAVE, [12, 20], []],
  ['from the half day after the leave', LEAVE, [15, 20], ['2025-03-15 to 2025-03-20 __default']],
  ['no second day that is disabled', { maximumDate: march(9) }, [5, 12], []],
  ['nothing locked, from the later day', LOCKED, [14, 5], ['2025-03-10 to 2025-03-14 __default']],
  ['nothing that begins locked', LOCKED, [5, 14], []],
  [
    'locked days with access',
    { ...LOCKED, hasLockPeriodAccess: () => true },
    [14, 5],
    ['2025-03-05 to 2025-03-14 __default'],
  ],
  [
    'the day of a week, untested',
    { weekSelection: true, maximumDate: march(2) },
    [12],
    ['2025-03-12'],
  ],
  ['a single day', { selectionType: 'single' }, [12], ['2025-03-12 __default']],
  ['no single day on leave', { ...LEAVE, selectionType: 'single' }, [12], []],
  ['no single day that is locked', { ...LOCKED, selectionType: 'single' }, [5], []],
])('picks %s', (_, props, days, expected) => {
  const { told } = draw(props);
  days.forEach(click);
  expect(told).toEqual(expected);
});

// Calls the handler directly, so no pointer move has built a `highlightedRange`; the range has to
// come from the stored start and the pressed date. With 12 and then 5 the two are also swapped.
test('on a touch screen the second press alone ends the range, also before the first', () => {
  const { told, picker } = draw({ isMobile: true });
  for (const day of [12, 5]) act(() => picker.onSelectDate(march(day)));
  expect(told).toEqual(['2025-03-05 to 2025-03-12 __default']);
});

// The 5th passes the tests for a day that can be picked, yet `completeSelection` returns early
// because no `highlightedDate` was set.
test('a single day without a pointer over it tells nothing', () => {
  const { told, picker } = draw({ selectionType: 'single' });
  act(() => picker.onSelectDate(march(5)));
  expect(told).toEqual([]);
});

/**
 * The leave clears the highlighted day but not the chosen start. The hover over `to` must precede
 * the release, which tells the range highlighted by then.
 */
const drag = (from: number, to: number) => {
  hover(from);
  fireEvent.mouseDown(getCell(from));
  fireEvent.mouseLeave(getCell(from));
  hover(to);
  fireEvent.mouseUp(getCell(to));
};

test('a drag picks a range, and what is gone listens no more', () => {
  const { told, unmount } = draw({});
  drag(5, 9);
  expect(told).toEqual(['2025-03-05 to 2025-03-09 __default']);

  // Unmounts with the button still down. The count stays at the one line from the drag above if
  // the release on the document reaches no listener.
  fireEvent.mouseDown(getCell(20));
  unmount();
  fireEvent.mouseUp(document);
  expect(told).toHaveLength(1);
});

// The leave alone would cut 5 to 20 down to 5 to 10; the maximum then shortens it to 5 to 8.
test('a drag ends at the last enabled day, also where the next leave begins later', () => {
  const { told } = draw({ ...LEAVE, maximumDate: march(8) });
  drag(5, 20);
  expect(told).toEqual(['2025-03-05 to 2025-03-08 __default']);
});

test('while a range is chosen, it stands in the place of the value', () => {
  draw({ value: range('2025-03-20', '2025-03-22') });
  // Pairs the day's text with the modifiers in the mark's class name, such as "20" with "start".
  const getMarks = () =>
    [...document.querySelectorAll('.DateRangePicker__CalendarSelection')].map((mark) => [
      mark.closest('td')?.textContent,
      mark.className.split('--').slice(1).join(),
    ]);
  expect(getMarks()).toEqual([
    ['20', 'start'],
    ['21', 'segment'],
    ['22', 'end'],
  ]);
  // The press starts a new range and hides the value's marks on 20 to 22; the hover stretches the
  // new range to the 6th.
  click(5);
  hover(6);
  expect(getMarks().map(([day]) => day)).toEqual(['5', '6']);
  expect(getMarks()[0]?.[1]).toContain('is-pending');
});

test('a day tells its states: halves, colours, limits and locks', () => {
  draw({
    ...LEAVE,
    ...LOCKED,
    disableDayFn: (date) => date.getDate() === 3,
    value: range('2025-03-20'),
  });
  // The 10th is shared by the default state and the leave, hence two periods and a colour on the
  // right border alone. The 11th lies wholly inside the leave.
  expect(getCell(10).querySelectorAll('.DateRangePicker__CalendarDatePeriod')).toHaveLength(2);
  expect(getCell(10).style.borderRightColor).toBe('#f5cf9e');
  expect(getCell(10).style.borderLeftColor).toBe('');
  expect(getCell(11).querySelector('.DateRangePicker__FullDateStates')).toBeTruthy();
  // Keeps only the modifiers that begin with "is-", so a class ending in "Date--is-locked" gives
  // "is-locked".
  const getStates = (day: number) =>
    getCell(day)
      .className.split(' ')
      .flatMap((name) => /Date--(is-.*)/.exec(name)?.[1] ?? []);
  expect([getStates(2), getStates(3), getStates(10), getStates(20)]).toEqual([
    ['is-locked', 'is-unselectable'],
    ['is-disabled', 'is-unselectable'],
    [],
    ['is-selected'],
  ]);
  expect(getCell(9).querySelector('svg')).toBeTruthy();
  expect(getCell(20).querySelector('[class*="--single"]')).toBeTruthy();
});

test('paging ends at the months that have enabled days', () => {
  const { picker } = draw({
    minimumDate: new Date(2025, 1, 15),
    maximumDate: new Date(2025, 3, 15),
  });
  // `act` lets React draw the new month before its label is read.
  const page = (move: () => void) => {
    act(move);
    return getShown()[0];
  };
  // The numbers only set how often to page. The second step back stays on February, as no enabled
  // day comes before the 15th of that month.
  expect([1, 2].map(() => page(picker.moveBack))).toEqual(['February 2025', 'February 2025']);
  expect([1, 2, 3].map(() => page(picker.moveForward))).toEqual([
    'March 2025',
    'April 2025',
    'April 2025',
  ]);
});

test('the two months never meet', () => {
  const { picker } = draw({ numberOfCalendars: 2, value: range('2025-03-10', '2025-03-12') });
  expect(getShown()).toEqual(['March 2025', 'April 2025']);
  // March and April are neighbours, so neither may step towards the other.
  expect([picker.canMoveForward(false), picker.canMoveBack(true)]).toEqual([false, false]);
  // February in the second calendar pushes the first back to January. The change of year below
  // moves the first one and takes the second along.
  act(() => picker.changeMonth(1, true));
  expect(getShown()).toEqual(['January 2025', 'February 2025']);
  act(() => picker.changeYear(2026));
  expect(getShown()).toEqual(['January 2026', 'February 2026']);
});

// March 2024 comes before the minimum of 15 June 2024, so June is shown instead, and the owner is
// told once.
test('a year in which the month lies before the first day shows that day', () => {
  const onChangeNativeSelect = vi.fn();
  const { picker } = draw({ minimumDate: new Date(2024, 5, 15), onChangeNativeSelect });
  act(() => picker.changeYear(2024));
  expect(getShown()).toEqual(['June 2024']);
  expect(onChangeNativeSelect).toHaveBeenCalledTimes(1);
});

// The list draws no more of them here.
const FIRST_MONTHS = ['January', 'February', 'March', 'April', 'May', 'June'];

test.each<[string, Props, string[]]>([
  ['a first of March', { minimumDate: march(1) }, ['January']],
  ['a tenth of March', { minimumDate: march(10) }, ['January', 'February']],
  ['a last day in March', { maximumDate: march(15) }, ['April', 'May', 'June']],
  ['a first day in a later year', { minimumDate: new Date(2026, 0, 1) }, FIRST_MONTHS],
])('%s leaves these months out', async (_, props, expected) => {
  const { user } = draw(props);
  // The list has to be opened before its options can be found by role.
  await user.click(screen.getByRole('combobox', { name: 'Month' }));
  const disabled = FIRST_MONTHS.filter(
    (name) => screen.getByRole('option', { name }).getAttribute('aria-disabled') === 'true',
  );
  expect(disabled).toEqual(expected);
});

test('a year before all enabled days has no text', () => {
  draw({ minimumDate: new Date(2026, 0, 1) });
  expect(screen.getByRole('combobox', { name: 'Year' })).toHaveProperty('value', '');
});

test('weeks begin on the day asked for, in the language asked for', () => {
  draw({ firstOfWeek: 1, locale: 'fr' });
  const headings = screen.getAllByRole('columnheader').map(({ textContent }) => textContent);
  // The initials run from lundi to dimanche, as 1 stands for Monday.
  expect(headings.join('')).toBe('lmmjvsd');
  expect(getShown()).toEqual(['mars 2025']);
});
