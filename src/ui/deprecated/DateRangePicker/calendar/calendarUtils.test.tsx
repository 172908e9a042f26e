/*
 * Checks the calendar's small helpers by their results: class names, equality by days, and shifted
 * colours. The legend and the arrow are drawn in the kit and read back from the DOM.
 */
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { bemCx } from './bemCx';
import { Legend } from './Legend';
import { lightenDarkenColor } from './lightenDarkenColor';
import { areMomentRangesEqual } from './momentRanges';
import { PaginationArrow } from './PaginationArrow';
import { shallowEqual } from './shallowEqual';

/**
 * Month 2 is March, in local time; the hour lets two values differ within one day.
 */
const at = (day: number, hour = 0) => new Date(2025, 2, day, hour);

test('an element has a class for each state, each look, and each look in each state', () => {
  // Flags that are false must leave no class behind, neither alone nor combined with a state.
  const looks = { modifiers: { weekend: true, today: false, otherMonth: true } };
  const states = { disabled: true, selected: false };
  expect(bemCx({ block: 'B', element: 'Date', states, ...looks }).split(' ')).toEqual([
    'B__Date',
    'B__Date--is-disabled',
    'B__Date--weekend',
    'B__Date--weekend--is-disabled',
    'B__Date--otherMonth',
    'B__Date--otherMonth--is-disabled',
  ]);
  expect(bemCx({ block: 'B', namespace: 'my' })).toBe('my-B');
});

// The rows with undefined need both checks of shallowEqual: one field against two fails on the
// count, while a against b has equal counts and fails on the key. Null spreads to no fields, so it
// equals an empty record.
test.each<[string, object | null, object | null, boolean]>([
  ['the same day at other hours', { a: at(3, 9) }, { a: at(3, 17) }, true],
  ['another day', { a: at(3) }, { a: at(4) }, false],
  [
    'a new range of the same days',
    { a: { start: at(1), end: at(2) } },
    { a: { start: at(1, 5), end: at(2) } },
    true,
  ],
  ['one more field, without a value', { a: 1 }, { a: 1, b: undefined }, false],
  ['other fields without a value', { a: undefined }, { b: undefined }, false],
  ['none and an empty record', null, {}, true],
  ['none and a record', null, { a: 1 }, false],
])('%s', (_, a, b, expected) => expect(shallowEqual(a, b)).toBe(expected));

// A lone date has no start and end, so it never equals a range, even one of that same day.
test('a day is no range', () => {
  expect(areMomentRangesEqual({ start: at(1), end: at(1) }, at(1))).toBe(false);
});

// Channels stay within 0 and 255: 05 less 10 stops at 00, and ff plus 10 stays ff. The hash is
// kept only where it was given.
test.each([
  ['#3399ff', -10, '#298ff5'],
  ['3399ff', -10, '298ff5'],
  ['#ffffff', 10, '#ffffff'],
  ['#05a0ff', -10, '#0096f5'],
])('%s with %i more is %s', (color, amount, expected) =>
  expect(lightenDarkenColor(color, amount)).toBe(expected),
);

test('the legend names the states that have both a colour and a label', () => {
  const { container } = renderInKit(
    <Legend
      selectedLabel="Yours"
      stateDefinitions={{
        free: {},
        leave: { color: '#ffd9a8', label: 'On leave' },
        quiet: { color: '#c5e5d5' },
        plain: { label: 'Plain' },
      }}
    />,
  );
  expect([...container.querySelectorAll('li')].map((item) => item.textContent)).toEqual([
    'Yours',
    'On leave',
  ]);
});

// A native disabled attribute would swallow the click. The class order is base, state, look, then
// look in that state.
test('a disabled arrow still tells of a press: the calendar refuses it', () => {
  const onClick = vi.fn();
  const { container } = renderInKit(<PaginationArrow left disabled onClick={onClick} />);
  const arrow = container.querySelector('button');
  arrow?.click();
  expect(onClick).toHaveBeenCalledTimes(1);
  expect(arrow?.className).toBe(
    ['', '--is-disabled', '--previous', '--previous--is-disabled']
      .map((end) => `DateRangePicker__PaginationArrow${end}`)
      .join(' '),
  );
});
