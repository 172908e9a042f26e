/*
 * Draws the bar chart into a test document and checks the numbers in its SVG: where bars stand,
 * which dates get labels, where the scale ends, and what the tooltips say. `draw` renders `PROPS`
 * with the changes of a test and returns readers for bars and texts. Most expected figures follow
 * from the hours of `WEEK` and a plot that is 225 px high. The tests that open tooltips run on
 * fake timers, since a tooltip waits 150 ms.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, it, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { MODES, UNITS } from '../constants';
import BarChart, {
  type BarChartProps,
  type DateRecord,
  formatTickDate,
  getTimeoffHours,
} from './BarChart';
import { WEEK } from './testing/WEEK';

/**
 * Keeps the date of `WEEK`, so in a chart with both records they stand at the same x.
 */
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

/**
 * The width leaves 100 px for the plot, as the margins take 80. With an index of -1, past columns
 * are found by comparing dates with the boundary.
 */
const PROPS: BarChartProps = {
  items: [WEEK],
  mode: MODES.SCHEDULED,
  unit: UNITS.WEEK,
  width: 180,
  loggedTimeBoundary: '2024-03-18',
  loggedTimeBoundaryIdx: -1,
};

/**
 * Days from 1 January 2024 on; `Date` carries day 32 over into February. The dates must differ,
 * because a band scale merges equal ones into one band.
 */
const repeat = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ ...WEEK, date: new Date(2024, 0, 1 + index) }));

/**
 * Lays the given props over `PROPS`, so that a test names just what it is about.
 */
const draw = (props: Partial<BarChartProps>) => {
  const { container, unmount, rerender } = renderInKit(<BarChart {...PROPS} {...props} />);
  // Gives [x, y, width, height] for each bar of a kind, in document order and rounded to whole
  // pixels. The selector matches a whole class name, so `billable` doesn't find
  // `bar-logged-billable`.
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
  // 25 of 40 hours are logged, so 15 are free: 15 * 5 = 75 px, from 25 down to 100, where the
  // logged hours begin.
  expect(getBars('logged-unscheduled')).toEqual([[6, 25, 42, 75]]);
  // 15 hours take 75 px and stand on the foot, so the top is at 225 - 75 = 150. The non-billable
  // ones are stacked on them.
  expect(getBars('logged-billable')).toEqual([[6, 150, 42, 75]]);
  expect(getBars('logged-nonbillable')).toEqual([[6, 100, 42, 50]]);
  expect(getBars('logged-available')).toEqual([[6, 24, 42, 2]]);
  // Ends at 9 + 14 = 23, just above the capacity line that starts at 24.
  expect(getBars('logged-timeoff')).toEqual([[6, 9, 42, 14]]);
  expect(getBars('logged-handler')).toEqual([[6, 0, 42, 225]]);
  // A column is 88 / 2.1 = 41.9 px wide, and the scheduled one starts 1.1 of that, 46 px, further
  // right: at 52. This bar is set in by a pixel on both sides, hence 53 and 40.
  expect(getBars('unscheduled')).toEqual([[53, 25, 40, 50]]);
  expect(getBars('billable')).toEqual([[52, 125, 42, 100]]);
  expect(getBars('nonbillable')).toEqual([[52, 75, 42, 50]]);
  // Covers the upper 25 px of the billable bar, as tentative hours are a part of the billable
  // ones.
  expect(getBars('tentative-billable')).toEqual([[52, 125, 42, 25]]);
  expect(getBars('timeoff-bg')).toEqual([[52, -1, 42, 24]]);
  expect(getTexts('.axis-labels text')).toEqual(['0', '20', '40']);
});

test('hours beyond the capacity leave no free ones, and lift the time off', () => {
  const record = { ...WEEK, capacity: 10, logged: { total: 20, billable: 20, nonbillable: 0 } };
  // Both records reach 35 hours, the first by 30 + 5 and the second by its capacity, so an hour
  // takes 225 / 35 = 6.43 px.
  const { getBars } = draw({ mode: MODES.COMPARE, items: [record, { ...EMPTY, capacity: 35 }] });
  const [logged] = getBars('logged-unscheduled');
  expect(logged?.[3]).toBe(1);
  expect(getBars('unscheduled')[0]?.[3]).toBe(0);
  // 30 scheduled hours and 5 of time off are all that there is.
  expect(getBars('timeoff')[0]?.slice(1, 2)).toEqual([-1]);
  // A capacity of 10 hours is 64.3 px high, which puts its line at 225 - 64.3 - 1, rounded to 160.
  expect(getBars('available').map(([, top]) => top)).toEqual([160, 1]);
});

// The scale then runs from 0 to 0. Bars must still get finite places, and the hours axis drops its
// ticks.
test('without any hours all bars lie at the foot, and no hours are told', () => {
  const { getBars, getTexts } = draw({ mode: MODES.COMPARE, items: [EMPTY] });
  expect(getBars('available')[0]?.slice(1)).toEqual([223, 42, 2]);
  expect(getBars('logged-unscheduled')[0]?.slice(1)).toEqual([225, 42, 1]);
  expect(getBars('billable')[0]?.slice(1)).toEqual([225, 42, 0]);
  expect(getTexts('.axis-labels text')).toEqual([]);
});

// Two steps thin the labels. The count comes first: 22 / 15 rounds to 1 and keeps all, while 23 /
// 15 rounds to 2 and skips every other day even at 2000 px. Then the room decides: 22 days in 720
// px lose every other label too. In the last row 3 January has no label, so none is marked as
// today.
test.each([
  [10, 800, ['1 Jan', '2 Jan', '3 Jan'], ['3 Jan']],
  [10, 380, ['1 Jan', '3 Jan', '5 Jan'], ['3 Jan']],
  [22, 720, ['1 Jan', '3 Jan', '5 Jan'], ['3 Jan']],
  [22, 1400, ['1 Jan', '2 Jan', '3 Jan'], ['3 Jan']],
  [23, 2000, ['1 Jan', '3 Jan', '5 Jan'], ['3 Jan']],
  [22, 380, ['1 Jan', '6 Jan', '11 Jan'], []],
])('%i days in %i px are told by %j', (count, width, labels, today) => {
  const { getTexts } = draw({ items: repeat(count), width, loggedTimeBoundaryIdx: 2 });
  expect(getTexts('.x.axis text').slice(0, labels.length)).toEqual(labels);
  expect(getTexts('.today-label')).toEqual(today);
});

// Looks at the hover areas of both columns in a band, from one day to a whole leap year. A pixel
// of slack is allowed at either edge, and the columns must span more than 85% of the plot.
test.each([
  [1, 380],
  [10, 380],
  [52, 720],
  [366, 720],
  [366, 380],
])('%i columns in %i px fill the plot, and end within it', (count, width) => {
  const { container } = draw({ items: repeat(count), width, mode: MODES.COMPARE });
  const ends = [...container.querySelectorAll('[class*="handler"]')].map((bar) => {
    const start = Number(bar.getAttribute('x'));
    return [start, start + Number(bar.getAttribute('width'))];
  });
  const plotWidth = width - 80;
  const [left, right] = [Math.min(...ends.flat()), Math.max(...ends.flat())];
  expect(left).toBeGreaterThanOrEqual(-1);
  expect(right).toBeLessThanOrEqual(plotWidth + 1);
  expect(right - left).toBeGreaterThan(0.85 * plotWidth);
});

// 40 hours of capacity and 5 of time off make 45. The top falls to the 30 scheduled hours only
// once the unscheduled ones are hidden too, and to the 25 logged ones in `MODES.LOGGED`.
test.each([
  [{}, 45],
  [{ noTimeoff: true, noCapacity: true }, 45],
  [{ noTimeoff: true, noCapacity: true, noUnscheduled: true }, 30],
  [{ noTimeoff: true, noCapacity: true, noUnscheduled: true, mode: MODES.LOGGED }, 25],
])('with %j the scale ends at %i hours', (flags, top) => {
  const { getBars } = draw({ mode: MODES.SCHEDULED, ...flags });
  const isLogged = 'mode' in flags;
  const [bar] = getBars(isLogged ? 'logged-billable' : 'billable');
  // Turns the top of the scale into a bar height: 20 billable hours of 45 take 225 * 20 / 45 = 100
  // px, and 15 logged ones of 25 take 135 px.
  expect(bar?.[3]).toBe(Math.round((225 * (isLogged ? 15 : 20)) / top));
});

const COMBINED = { mode: MODES.COMBINED, width: 800, items: repeat(3) };
/**
 * A bar that doesn't apply is still in the document, with a width of 0, so width tells what is
 * shown.
 */
const isWide = ([, , width = 0]: number[]) => width > 0;

// Each letter stands for one of three columns, `t` where the bar has a width. In the first two
// rows the column at the boundary shows both logged and scheduled hours. The last two leave the
// index at -1 and go by date; 1 January is not before itself, so with that boundary no column is
// past.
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
  vi.useFakeTimers();
  const overbooked = { ...WEEK, logged: { total: 80, billable: 80, nonbillable: 0 } };
  const { getBars, container } = draw({
    mode: MODES.COMBINED,
    items: [overbooked],
    loggedTimeBoundaryIdx: 0,
  });
  // 90 hours in all, so that each takes 2.5 px.
  expect(getBars('logged-billable')[0]?.slice(1, 2)).toEqual([25]);
  // 6 billable hours to come take 15 px and rest on the logged bar, whose top is at 25. The 4
  // non-billable ones take 10 px and reach the very top.
  expect(getBars('billable')[0]).toEqual([6, 10, 88, 15]);
  expect(getBars('nonbillable')[0]).toEqual([6, 0, 88, 10]);
  expect(getBars('tentative-billable')[0]).toEqual([6, 10, 88, 5]);
  for (const column of container.querySelectorAll('.bar-handler')) fireEvent.pointerEnter(column);
  vi.advanceTimersByTime(150);
  expect(screen.getByRole('tooltip').textContent).toMatch(/Logged.*80.*Scheduled.*10/);
});

it('draws once, tells where the columns stand, and takes its open tooltip along', () => {
  vi.useFakeTimers();
  const setScale = vi.fn();
  // The markup must appear as plain text: were it parsed, the tags would be gone from
  // `textContent`.
  const name = '<b>Opening</b>';
  const highlights = [{ milestone_id: 1, name, project_id: 1 }];
  const items = [{ ...WEEK, highlights, tooltipStartDate: name }];
  const { container, unmount, rerender } = draw({ setScale, items });
  expect(setScale.mock.lastCall?.[0].domain()).toEqual(['4 Mar 2024']);
  // New props after the first drawing change nothing: the empty `items` leave the column in place,
  // and `setScale` isn't called again.
  rerender(<BarChart {...PROPS} items={[]} setScale={setScale} />);
  expect(container.querySelectorAll('.bar-handler')).toHaveLength(1);
  expect(setScale).toHaveBeenCalledOnce();

  const getTooltip = () => document.querySelector('[role="tooltip"]')?.textContent;
  for (const selector of ['.bar-handler', '.marker-content']) {
    const target = container.querySelector(selector);
    if (!target) throw new Error(`There is no ${selector}.`);
    fireEvent.pointerEnter(target);
    // One millisecond short of the delay, so the next step shows that the tooltip opens at exactly
    // 150 ms.
    vi.advanceTimersByTime(149);
    expect(getTooltip()).toBeUndefined();
    vi.advanceTimersByTime(1);
    expect(getTooltip()).toContain(name);
    // Only the column's tooltip is closed by leaving. The marker's stays open, so that unmounting
    // has one to take away.
    if (selector === '.bar-handler') {
      fireEvent.pointerLeave(target);
      vi.advanceTimersByTime(150);
      expect(getTooltip()).toBeUndefined();
    }
  }
  unmount();
  expect(getTooltip()).toBeUndefined();
});
