/*
 * Renders the tooltip of a column and compares its header and rows as plain text. `read` flattens
 * the markup into strings, which the tests match against lists put together from shared blocks.
 * The shares in them follow from `DATA`, such as 50 logged hours of a capacity of 40 making 125%.
 */
import { expect, test } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import type { DateRecord } from './BarChartProps';
import BarTooltipContent, { roundNum, roundPerc } from './BarTooltipContent';
import { overtimeValue } from './barTooltip.css';
import { WEEK } from './testing/WEEK';

const DATA: DateRecord = {
  ...WEEK,
  tentative: { billable: 0, nonbillable: 0, timeoff: 2 },
  logged: { total: 50, billable: 40, nonbillable: 10 },
  tooltipEndDate: '10 Mar',
};

/**
 * Joins the cells of a row with spaces. A row without a share ends in a space, and a rule or a gap
 * has no cells and reads as ''. `overtimeValue` may hold several class names, which
 * `getElementsByClassName` accepts together.
 */
const read = (props: Partial<Parameters<typeof BarTooltipContent>[0]>) => {
  const { container } = renderInKit(<BarTooltipContent data={DATA} {...props} />);
  const [header, ...rows] = [...(container.firstElementChild?.children ?? [])];
  return {
    header: header?.textContent,
    rows: rows.map((row) => [...row.children].map(({ textContent }) => textContent).join(' ')),
    overtime: container.getElementsByClassName(overtimeValue),
  };
};

const CAPACITY = ['Capacity 40 ', ''];
const LOGGED = ['Logged 50 125%', 'Billable 40 80%', 'Non-billable 10 20%'];
const SCHEDULED = ['Scheduled 30 75%', 'Billable 20 67%', 'Non-billable 10 33%'];
/**
 * From `future`, though 25% is still of the whole capacity: 10 of 40 hours.
 */
const TO_COME = [
  'Scheduled 10 25%',
  'Billable 6 60%',
  'Non-billable 4 40%',
  'Tentative (Billable) 2 20%',
  'Tentative (Non-billable) 1 10%',
];

// Without tentative time off, 5 - 2 = 3 hours remain.
test.each([
  ['scheduled', {}, [...CAPACITY, ...SCHEDULED, '', 'Time off 5 ']],
  [
    'logged',
    { showLogged: true, noTentativeTimeoff: true },
    [...CAPACITY, ...LOGGED, '', 'Time off 3 '],
  ],
  [
    'logged, then to come',
    { showLogged: true, showCombined: true },
    [...CAPACITY, ...LOGGED, '', ...TO_COME, '', 'Time off 5 '],
  ],
  ['no capacity', { noCapacity: true }, [...SCHEDULED, '', 'Time off 5 ']],
  ['no time off', { noTimeoff: true }, [...CAPACITY, ...SCHEDULED]],
])('%s', (_, props, rows) => {
  expect(read(props).rows).toEqual(rows);
});

test('a day has one date, and hours without capacity are overtime', () => {
  const data = { ...DATA, tooltipEndDate: undefined, capacity: 0, scheduled: 8 };
  const { header, rows, overtime } = read({ data, noCapacity: true });
  expect(header).toBe('4 Mar');
  // Without capacity the share is taken of one hour: 8 / 1 is 800%.
  expect(rows[0]).toBe('Scheduled 8 800%');
  expect(overtime).toHaveLength(1);
  expect(read({}).header).toBe('4 Mar - 10 Mar');
});

test('hours to hundredths, shares to whole percents', () => {
  expect([7.333, 7.5, 8].map(roundNum)).toEqual([7.33, 7.5, 8]);
  // 0 / 0 is NaN, which must not reach the reader.
  expect([0.125, 0 / 0].map(roundPerc)).toEqual(['13%', '0%']);
});
