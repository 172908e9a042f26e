import { fireEvent } from '@testing-library/react';
import { expect, it, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { MODES, UNITS } from '../constants';
import { TOOLTIP_MARKUP } from '../createSharedTooltips';
import BarChart, {
  type BarChartProps,
  type DateRecord,
  formatTickDate,
  getTimeoffHours,
} from './BarChart';
import { WEEK } from './testing/WEEK';

const EMPTY: DateRecord = {
  ...WEEK,
  capacity: 0,
  timeoff: 0,
  scheduled: 0,
  billable: 0,
  nonbillable: 0,
  tentative: { billable: 0, nonbillable: 0, timeoff: 0 },
  logged: { total: 0, billable: 0, nonbillable: 0 },
};

const PROPS: BarChartProps = {
  items: [WEEK],
  mode: MODES.SCHEDULED,
  unit: UNITS.WEEK,
  width: 180,
  loggedTimeBoundary: '2024-03-18',
  loggedTimeBoundaryIdx: -1,
};

const repeat = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ ...WEEK, date: new Date(2024, 0, 1 + index) }));

const draw = (props: Partial<BarChartProps>) => {
  const { container, unmount, rerender } = renderInKit(<BarChart {...PROPS} {...props} />);
  const getBars = (kind: string) =>
    [...container.querySelectorAll(`.bar-${kind}`)].map((bar) =>
      ['x', 'y', 'width', 'height'].map((name) => Math.round(Number(bar.getAttribute(name)))),
    );
  const getTexts = (selector: string) =>
    [...container.querySelectorAll(selector)].map(({ textContent }) => textContent);
  return { container, unmount, rerender, getBars, getTexts };
};

test('the texts of dates, and the time off beside logged hours', () => {
  expect(formatTickDate('2024-03-05')).toBe('5 Mar 2024');
  expect(formatTickDate(new Date(2024, 2, 5), true)).toBe('Mar 2024');
  expect(getTimeoffHours(WEEK)).toBe(5);
  expect(getTimeoffHours(WEEK, true)).toBe(3);
  expect(getTimeoffHours({ ...WEEK, timeoff: 1 }, true)).toBe(0);
});

// The top of the scale is 45 hours, so that each takes 5 px. The only band has 88 px, from 6.
test('where the bars of a week stand', () => {
  const { getBars, getTexts } = draw({ mode: MODES.COMPARE });
  expect(getBars('logged-unscheduled')).toEqual([[6, 25, 44, 75]]);
  expect(getBars('logged-billable')).toEqual([[6, 150, 44, 75]]);
  expect(getBars('logged-nonbillable')).toEqual([[6, 100, 44, 50]]);
  expect(getBars('logged-available')).toEqual([[6, 24, 44, 2]]);
  expect(getBars('logged-timeoff')).toEqual([[6, 9, 44, 14]]);
  expect(getBars('logged-handler')).toEqual([[6, 0, 44, 225]]);
  expect(getBars('unscheduled')).toEqual([[55, 25, 42, 50]]);
  expect(getBars('billable')).toEqual([[54, 125, 44, 100]]);
  expect(getBars('nonbillable')).toEqual([[54, 75, 44, 50]]);
  expect(getBars('tentative-billable')).toEqual([[54, 125, 44, 25]]);
  expect(getBars('timeoff-bg')).toEqual([[54, -1, 44, 24]]);
  expect(getTexts('.axis-labels text')).toEqual(['0', '20', '40']);
});

test('hours beyond the capacity leave no free ones, and lift the time off', () => {
  const record = { ...WEEK, capacity: 10, logged: { total: 20, billable: 20, nonbillable: 0 } };
  const { getBars } = draw({ mode: MODES.COMPARE, items: [record, { ...EMPTY, capacity: 35 }] });
  const [logged] = getBars('logged-unscheduled');
  expect(logged?.[3]).toBe(1);
  expect(getBars('unscheduled')[0]?.[3]).toBe(0);
  // 30 scheduled hours and 5 of time off are all that there is.
  expect(getBars('timeoff')[0]?.slice(1, 2)).toEqual([-1]);
  expect(getBars('available').map(([, top]) => top)).toEqual([160, 1]);
});

test('without any hours all bars lie at the foot, and no hours are told', () => {
  const { getBars, getTexts } = draw({ mode: MODES.COMPARE, items: [EMPTY] });
  expect(getBars('available')[0]?.slice(1)).toEqual([223, 44, 2]);
  expect(getBars('logged-unscheduled')[0]?.slice(1)).toEqual([225, 44, 1]);
  expect(getBars('billable')[0]?.slice(1)).toEqual([225, 44, 0]);
  expect(getTexts('.axis-labels text')).toEqual([]);
});

test.each([
  [15, ['1 Jan', '2 Jan', '3 Jan']],
  [23, ['1 Jan', '', '3 Jan']],
  [38, ['1 Jan', '', '', '4 Jan']],
])('of %i days, the first labels are %j', (count, labels) => {
  const { getTexts } = draw({ items: repeat(count), width: 800, loggedTimeBoundaryIdx: 2 });
  expect(getTexts('.x.axis text').slice(0, labels.length)).toEqual(labels);
  expect(getTexts('.today-label')).toEqual([labels[2]]);
});

test.each([
  [{}, 45],
  [{ noTimeoff: true, noCapacity: true }, 45],
  [{ noTimeoff: true, noCapacity: true, noUnscheduled: true }, 30],
  [{ noTimeoff: true, noCapacity: true, noUnscheduled: true, mode: MODES.LOGGED }, 25],
])('with %j the scale ends at %i hours', (flags, top) => {
  const { getBars } = draw({ mode: MODES.SCHEDULED, ...flags });
  const isLogged = 'mode' in flags;
  const [bar] = getBars(isLogged ? 'logged-billable' : 'billable');
  expect(bar?.[3]).toBe(Math.round((225 * (isLogged ? 15 : 20)) / top));
});

const COMBINED = { mode: MODES.COMBINED, width: 800, items: repeat(3) };
const isWide = ([, , width = 0]: number[]) => width > 0;

test.each([
  ['a week half over', { unit: UNITS.WEEK, loggedTimeBoundaryIdx: 1 }, 'ttf', 'ftt', 'tff'],
  ['a day', { unit: UNITS.DAY, loggedTimeBoundaryIdx: 1 }, 'ttf', 'ftt', 'tff'],
  ['all past', { loggedTimeBoundary: '2024-02-01' }, 'ttt', 'fff', 'ttt'],
  ['all to come', { loggedTimeBoundary: new Date(2024, 0, 1) }, 'fff', 'ttt', 'fff'],
])('past and future, with %s', (_, boundary, logged, scheduled, free) => {
  const { getBars, container } = draw({ ...COMBINED, ...boundary });
  const getShown = (kind: string) =>
    getBars(kind)
      .map((bar) => (isWide(bar) ? 't' : 'f'))
      .join('');
  expect(getShown('logged-billable')).toBe(logged);
  expect(getShown('billable')).toBe(scheduled);
  expect(getShown('logged-unscheduled')).toBe(free);
  expect(getShown('handler')).toBe('ttt');
  expect(container.querySelector('.bar-logged-handler')).toBeNull();
});

test('what is to come of a week stands on what was logged, within the drawing', () => {
  const overbooked = { ...WEEK, logged: { total: 80, billable: 80, nonbillable: 0 } };
  const { getBars, container } = draw({
    mode: MODES.COMBINED,
    items: [overbooked],
    loggedTimeBoundaryIdx: 0,
  });
  // 90 hours in all, so that each takes 2.5 px.
  expect(getBars('logged-billable')[0]?.slice(1, 2)).toEqual([25]);
  expect(getBars('billable')[0]).toEqual([6, 10, 88, 15]);
  expect(getBars('nonbillable')[0]).toEqual([6, 0, 88, 10]);
  expect(getBars('tentative-billable')[0]).toEqual([6, 10, 88, 5]);
  const tooltip = container.querySelector('.bar-handler')?.getAttribute(TOOLTIP_MARKUP);
  expect(tooltip).toMatch(/Logged.*80.*Scheduled.*10/);
});

it('draws once, tells where the columns stand, and takes its open tooltip along', () => {
  vi.useFakeTimers();
  const setScale = vi.fn();
  const name = '<b>Opening</b>';
  const highlights = [{ milestone_id: 1, name, project_id: 1 }];
  const items = [{ ...WEEK, highlights, tooltipStartDate: name }];
  const { container, unmount, rerender } = draw({ setScale, items });
  expect(setScale.mock.lastCall?.[0].domain()).toEqual(['4 Mar 2024']);
  rerender(<BarChart {...PROPS} items={[]} setScale={setScale} />);
  expect(container.querySelectorAll('.bar-handler')).toHaveLength(1);
  expect(setScale).toHaveBeenCalledOnce();

  const getTooltip = () => document.querySelector('[role="tooltip"]')?.textContent;
  for (const selector of ['.bar-handler', '.marker-content']) {
    const target = container.querySelector(selector);
    if (!target) throw new Error(`There is no ${selector}.`);
    fireEvent.pointerEnter(target);
    vi.advanceTimersByTime(149);
    expect(getTooltip()).toBeUndefined();
    vi.advanceTimersByTime(1);
    expect(getTooltip()).toContain(name);
    if (selector === '.bar-handler') {
      fireEvent.pointerLeave(target);
      vi.advanceTimersByTime(150);
      expect(getTooltip()).toBeUndefined();
    }
  }
  unmount();
  expect(getTooltip()).toBeUndefined();
});
