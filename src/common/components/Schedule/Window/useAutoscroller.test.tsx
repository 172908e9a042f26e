/*
 * Drives the autoscroller with fake timers and pointer events on the window, and reads from a bare
 * element how far each step scrolls. A drag has to be switched on before the pointer moves, since
 * the hook listens only while a direction is on. The expected steps follow from the window's size
 * and the corner's width set here.
 */
import { act, type ReactNode } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ScheduleContext, type ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { useAutoscroller } from './useAutoscroller';

const CORNER_WIDTH = 260;
/** Longer than the wait and the frame of a step, shorter than those of two. */
const STEP_MS = 34;

beforeEach(() => {
  vi.useFakeTimers();
  Object.assign(window, { innerWidth: 1200, innerHeight: 800 });
});
afterEach(() => vi.useRealTimers());

const renderAutoscroller = () => {
  const grid = document.createElement('div');
  // Away from 0, so that steps to the left and up have room.
  Object.assign(grid, { scrollLeft: 1000, scrollTop: 1000 });
  const context = { baseColOffset: 700, scrollWrapperRef: { current: grid } };
  const hook = renderHookForTest(
    () => useAutoscroller({ cornerWidth: CORNER_WIDTH }),
    undefined,
    ({ children }: { children?: ReactNode }) => (
      <ScheduleContext value={context as Partial<ScheduleContextValue> as ScheduleContextValue}>
        {children}
      </ScheduleContext>
    ),
  );
  const moveTo = (clientX: number, clientY: number) =>
    window.dispatchEvent(new PointerEvent('pointermove', { clientX, clientY }));
  /** How far a step scrolls. */
  const step = () => {
    const { scrollLeft, scrollTop } = grid;
    vi.advanceTimersByTime(STEP_MS);
    return [grid.scrollLeft - scrollLeft, grid.scrollTop - scrollTop];
  };
  return { autoscroller: hook.current, moveTo, step };
};

// Speed is the depth in a zone divided by 5. The right zone begins at 1200 - 80 = 1120, so the
// edge gives 80 / 5 = 16. At 0 the depth of 260 would give 52, which is capped at 50.
test.each([
  ['in the middle', 600, 400, [0, 0]],
  ['where the right zone begins', 1120, 400, [0, 0]],
  ['at the right edge', 1200, 400, [16, 0]],
  ['at the left edge, as fast as it goes', 0, 400, [-50, 0]],
  ['at the foot', 600, 800, [0, 20]],
  ['in the corner', 210, 50, [-10, -10]],
])('a pointer %s', (_where, x, y, expected) => {
  const { autoscroller, moveTo, step } = renderAutoscroller();
  act(autoscroller.enable);
  moveTo(x, y);
  expect(step()).toEqual(expected);
});

test('the grid moves on under a resting pointer until it leaves the zone or the drag ends', () => {
  const { autoscroller, moveTo, step } = renderAutoscroller();
  // Nothing listens yet, so this move is lost, and switching on later doesn't recall it.
  moveTo(1200, 400);
  expect(step()).toEqual([0, 0]);
  act(autoscroller.enableHorizontal);
  moveTo(1200, 800);
  // Two steps after a single move: the timer goes on without further events.
  expect([step(), step()]).toEqual([
    [16, 0],
    [16, 0],
  ]);
  moveTo(600, 800);
  expect(step()).toEqual([0, 0]);
  moveTo(1200, 800);
  act(autoscroller.disableHorizontal);
  expect(step()).toEqual([0, 0]);
});

test('who drags a row hears of every step', () => {
  const { autoscroller, moveTo, step } = renderAutoscroller();
  const onStep = vi.fn();
  act(() => autoscroller.enableVertical(onStep));
  moveTo(1200, 800);
  expect(step()).toEqual([0, 20]);
  expect(onStep).toHaveBeenCalledOnce();
  // This also drops the callback, which is why `enable` below scrolls down without calling it.
  act(autoscroller.disableVertical);
  act(autoscroller.enable);
  // Switching starts again from speed 0, so the pointer has to move once more.
  moveTo(1200, 800);
  expect(step()).toEqual([16, 20]);
  expect(onStep).toHaveBeenCalledOnce();
});
