/*
 * Checks the viewport contexts from the reader's side: values and setters are separate, and
 * visible tasks are gathered before they are told. Hooks run inside `ViewportContextProvider`, and
 * the tests compare object identity to see whether readers were given something new.
 */
import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { CellItem } from '@/common/dunavo/types/cell';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import {
  useViewportContext,
  useViewportSettersContext,
  ViewportContextProvider,
} from './ViewportContext';
import { useRegisterVisibleTask, useVisibleTasks } from './VisibleTasksContext';

const makeItem = (entityId: string, type = 'task') => ({ type, entityId }) as CellItem;

test('a new value reaches who reads it, and leaves the setters alone', () => {
  const hook = renderHookForTest(
    () => ({ viewport: useViewportContext(), setters: useViewportSettersContext() }),
    undefined,
    ViewportContextProvider,
  );
  const { viewport, setters } = hook.current;
  // The column is 0 from the start, so setting it again must give readers the same object, as the
  // next line checks.
  act(() => setters.setBoundaryCol(0));
  expect(hook.current.viewport).toBe(viewport);
  act(() => setters.setParentLinkCount((counts) => ({ ...counts, 7: 1 })));
  expect(hook.current.viewport).toMatchObject({ boundaryCol: 0, parentLinkCount: { 7: 1 } });
  // The setters stay the same object, so code that reads nothing else has no cause to render
  // again.
  expect(hook.current.setters).toBe(setters);
});

test('a burst of tasks is told once, 300 ms after it', () => {
  vi.useFakeTimers();
  const hook = renderHookForTest(
    ({ items }) => {
      // Always two items, since the number of hook calls may not change between renders.
      const [first, second] = items;
      useRegisterVisibleTask(first, false);
      useRegisterVisibleTask(second, second.entityId === 'secret');
      return useVisibleTasks();
    },
    { items: [makeItem('1'), makeItem('2')] as const },
    ViewportContextProvider,
  );
  act(() => vi.advanceTimersByTime(299));
  // The change comes at 299 ms and starts the wait anew: nothing is told at 598 ms, and one more
  // millisecond completes the 300. Tasks 1 and 2 are gone by then, and the one registered with
  // `true` is left out.
  hook.rerender({ items: [makeItem('3'), makeItem('secret')] });
  act(() => vi.advanceTimersByTime(299));
  expect(hook.current).toEqual({});
  act(() => vi.advanceTimersByTime(1));
  expect(hook.current).toEqual({ 3: true });

  hook.rerender({ items: [makeItem('4', 'timeoff'), makeItem('5')] });
  act(() => vi.advanceTimersByTime(300));
  // The time off isn't a task and doesn't count, and task 3 is dropped as it is no longer
  // registered.
  expect(hook.current).toEqual({ 5: true });
  // The three are the empty start, task 3 and task 5; renders in between gave back the same
  // object.
  expect(new Set(hook.answers).size).toBe(3);

  hook.unmount();
  // With `window` gone, an update from a timer that outlived the unmount would show up as an
  // error.
  vi.stubGlobal('window', undefined);
  expect(() => vi.advanceTimersByTime(300), 'nobody is told after the end').not.toThrow();
  vi.useRealTimers();
});

test.each([useViewportContext, useViewportSettersContext, useVisibleTasks])(
  'without a provider there is no viewport',
  (useContextValue) => {
    // React also reports the expected error on the console; this keeps it out of the test's
    // output.
    vi.spyOn(console, 'error').mockReturnValue();
    expect(() => renderHookForTest<unknown, unknown>(useContextValue, undefined)).toThrow(
      'context consumer must be used in a context provider',
    );
  },
);
