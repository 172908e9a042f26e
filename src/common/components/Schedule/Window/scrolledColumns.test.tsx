/*
 * Checks two hooks that depend on how far the grid is scrolled sideways: one tells which dates are
 * in sight, the other adds week columns near the ends and keeps the days in place. Both run
 * against a bare element whose width is set by hand and whose scroll events are sent by hand. The
 * setters of the sizer are spies, so its columns change only when a test renders it again with
 * other inputs.
 */
import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { ScheduleContext, type ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import { datesCreator } from '@/libs/dates/datesCreator';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { useInfiniteSizerEffect } from './useInfiniteSizerEffect';
import { useVisibleDateRangeOnSchedule } from './useVisibleDateRangeOnSchedule';

const dates = datesCreator({ mondayStart: false, leftHiddenDays: 0, rightHiddenDays: 0 });
const [baseColOffset] = dates.toDescriptor('2024-05-05');

const createGrid = (clientWidth: number) => {
  const grid = document.createElement('div');
  // The element has no layout and `clientWidth` can't be assigned, so a property of its own stands
  // in front of the inherited one.
  Object.defineProperty(grid, 'clientWidth', { value: clientWidth });
  const scrollTo = (left: number) => {
    grid.scrollLeft = left;
    act(() => void grid.dispatchEvent(new Event('scroll')));
  };
  return { grid, scrollTo };
};

const renderDateRange = (grid: HTMLElement, dayWidth: number, disabled = false) => {
  const scrollWrapperRef = { current: grid };
  const context: Partial<ScheduleContextValue> = {
    ...{ baseColOffset, dates, dayWidth, numDays: 7, scrollWrapperRef },
  };
  const today = new Date(2020, 0, 2);
  return renderHookForTest(
    (isOff: boolean) => useVisibleDateRangeOnSchedule({ margin: 80, today, disabled: isOff }),
    disabled,
    ({ children }) => (
      <ScheduleContext value={context as ScheduleContextValue}>{children}</ScheduleContext>
    ),
  );
};

// Left of 0 pixels begins Sunday, 2024-05-05. At 90 pixels a day the margin is 90 / 2 - 10 = 35,
// inwards: 305 is still the 8th, and 650 - 35 = 615 falls on the 11th. At 245 it is -112.5,
// outwards, so the second pair is the wider one.
test.each([
  // Three days are no exact part of a week.
  [90, 270, ['2024-05-08', '2024-05-12', '2024-05-08', '2024-05-11']],
  [245, 245, ['2024-05-06', '2024-05-07', '2024-05-05', '2024-05-08']],
])('days of %i pixels, scrolled by %i, show %j', (dayWidth, left, expected) => {
  // The heads cover 260 pixels, which leaves 380 for days.
  const { grid, scrollTo } = createGrid(260 + 380);
  const hook = renderDateRange(grid, dayWidth);
  expect(new Set(Object.values(hook.current))).toEqual(new Set(['2020-01-02']));
  scrollTo(left);
  const { firstVisibleDate, lastVisibleDate, ...withMargin } = hook.current;
  expect([firstVisibleDate, lastVisibleDate, ...Object.values(withMargin)]).toEqual(expected);
});

test('dates that are needed from now on are those in sight', () => {
  const { grid, scrollTo } = createGrid(260 + 380);
  const hook = renderDateRange(grid, 90, true);
  scrollTo(270);
  expect(hook.current.firstVisibleDate).toBe('2020-01-02');
  // No scroll event follows; the effect itself reads the place, because `scrollLeft` isn't 0.
  hook.rerender(false);
  expect(hook.current.firstVisibleDate).toBe('2024-05-08');
});

const renderSizer = (view: Partial<ScheduleContextValue> = {}) => {
  const { grid, scrollTo } = createGrid(900);
  const inputs = {
    scrollWrapperRef: { current: grid },
    containerWidth: 900,
    colWidth: 700,
    numCols: 100,
    baseColOffset: 30,
    logMyTimeView: false,
    dates,
    dayWidth: 100,
    numDays: 7,
    ...view,
    setNumCols: vi.fn(),
    setBaseColOffset: vi.fn(),
  };
  const hook = renderHookForTest(useInfiniteSizerEffect, inputs);
  return { ...inputs, grid, scrollTo, rerender: hook.rerender, inputs };
};

test('near its ends the grid grows, and the days in sight stay in their place', () => {
  const { grid, scrollTo, rerender, inputs, setNumCols, setBaseColOffset } = renderSizer();
  // The first layout moves the grid by 50 columns and one pixel.
  expect(grid.scrollLeft).toBe(50 * 700 + 1);
  scrollTo(98 * 700 - 900);
  expect(setNumCols).not.toHaveBeenCalled();
  // The right edge is now one pixel less than two columns from the end, 100 * 700, and a whole
  // batch of 50 is added; at exactly two columns nothing happens.
  scrollTo(98 * 700 - 899);
  expect(setNumCols).toHaveBeenCalledWith(150);
  // A time range far after the last column leads there.
  scrollTo(210 * 700);
  // (147000 + 900) / 700 + 2 - 100 is about 113.3 missing columns, rounded up to 150. They are
  // added to 100, as the spy left `numCols` unchanged.
  expect(setNumCols).toHaveBeenCalledWith(250);
  scrollTo(1399);
  // 30 - 50 is cut off at 0, so only 30 columns come in at the left, and the place moves by those
  // 30.
  expect(setBaseColOffset).toHaveBeenCalledWith(0);
  rerender({ ...inputs, baseColOffset: 0 });
  expect(grid.scrollLeft).toBe(1399 + 30 * 700 + 1);
});

test.each([
  ['a Wednesday stays', 3, 2],
  ['a Saturday gives way to the Monday after it', 6, 5],
])('when weekends are hidden, %s at the edge', (_, daysBefore, daysBeforeThen) => {
  const { grid, rerender, inputs } = renderSizer();
  // The 20 pixels of the day that are out of sight have to survive the change. Saturday has no
  // column afterwards, so day 5 of a week of five is the Monday of the next.
  grid.scrollLeft = 90 * 700 + daysBefore * 100 + 20;
  const workDays = datesCreator({ mondayStart: false, leftHiddenDays: 1, rightHiddenDays: 1 });
  rerender({ ...inputs, dates: workDays, numDays: 5, colWidth: 500 });
  expect(grid.scrollLeft).toBe(90 * 500 + daysBeforeThen * 100 + 20);
});

test('a thumb that is held at the left end adds columns once it is released', () => {
  const { grid, scrollTo, setBaseColOffset } = renderSizer();
  // A press this low counts as one on the horizontal scrollbar.
  const press = { clientY: window.innerHeight, bubbles: true };
  grid.dispatchEvent(new MouseEvent('mousedown', press));
  scrollTo(10);
  scrollTo(0);
  expect(setBaseColOffset).not.toHaveBeenCalled();
  grid.dispatchEvent(new MouseEvent('mouseup', press));
  // Both scrolls set the same flag, so the release adds one batch.
  expect(setBaseColOffset).toHaveBeenCalledOnce();
});

test('the view of the own time never grows', () => {
  const { grid, scrollTo, setNumCols, setBaseColOffset } = renderSizer({ logMyTimeView: true });
  // In other views this place would add columns at the left; here no listener is attached, nor is
  // the grid moved at first.
  scrollTo(0);
  scrollTo(9900);
  expect([grid.scrollLeft, setNumCols.mock.calls, setBaseColOffset.mock.calls]).toEqual([
    9900,
    [],
    [],
  ]);
});
