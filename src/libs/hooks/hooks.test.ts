// @vitest-environment happy-dom
import { act, createContext, createRef } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { renderHookForTest } from './renderHookForTest';
import { useAnchor } from './useAnchor';
import { useCallbackRef } from './useCallbackRef';
import { useCombinedRefs } from './useCombinedRefs';
import { useControllableState } from './useControllableState';
import { useEventListenerOnElement } from './useEventListenerOnElement';
import { useResizeObserver } from './useResizeObserver';
import { useSafeContext } from './useSafeContext';
import { useWindowSize } from './useWindowSize';

// Time moves only when a test advances it, which the tests of debounced and throttled hooks depend
// on.
beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

test('useCallbackRef keeps its identity and calls the latest callback', () => {
  const hook = renderHookForTest(useCallbackRef<[number], number>, (value) => value + 1);
  const first = hook.current;
  // Only the callback changes. `first` comes from the first render, yet 3 gives 30 and not 4, so
  // it reaches the new callback.
  hook.rerender((value) => value * 10);
  expect(hook.current).toBe(first);
  expect(first(3)).toBe(30);
});

test('useCombinedRefs hands the element to every reference, and empties them', () => {
  const own = createRef<Element>();
  const given = vi.fn();
  const { current } = renderHookForTest(useCombinedRefs<Element>, [given, own]);
  const element = document.createElement('p');
  // Called by hand, the way React calls a callback ref; the returned function stands for the
  // element's removal.
  const detach = current(element);
  expect(own.current).toBe(element);
  detach();
  expect(own.current).toBeNull();
  // The mock returns no clean-up of its own, so it is told of the removal by a call with null.
  expect(given.mock.calls).toEqual([[element], [null]]);
});

test('useControllableState leaves a controlled value to its owner', () => {
  const onChange = vi.fn();
  const hook = renderHookForTest(useControllableState<number>, { prop: 1, onChange });
  // The updater gets the prop, 1, and asks for 2. The owner does not pass a new prop, so the value
  // stays 1.
  act(() => hook.current[1]((previous) => (previous ?? 0) + 1));
  // Equal to the prop, so `onChange` is not called a second time.
  act(() => hook.current[1](1));
  expect(hook.current[0]).toBe(1);
  expect(onChange.mock.calls).toEqual([[2]]);
});

test('useControllableState tells of changes to its own value, not of the first one', () => {
  const onChange = vi.fn();
  const hook = renderHookForTest(useControllableState<number>, { defaultProp: 1, onChange });
  // The effect has run by now, but found the value the hook started with.
  expect(onChange).not.toHaveBeenCalled();
  act(() => hook.current[1](5));
  expect(hook.current[0]).toBe(5);
  expect(onChange.mock.calls).toEqual([[5]]);
});

test('useSafeContext refuses only null', () => {
  // Zero is falsy, so a check for truth instead of null would fail here.
  const zero = createContext<number | null>(0);
  expect(renderHookForTest(() => useSafeContext(zero), null).current).toBe(0);

  const missing = createContext<number | null>(null);
  expect(() => renderHookForTest(() => useSafeContext(missing, 'PrintContext'), null)).toThrow(
    'Attempted to access a context, "PrintContext", that has not been fully initialized',
  );
});

test('useWindowSize follows the window until its component leaves', () => {
  window.innerWidth = 320;
  const hook = renderHookForTest(() => useWindowSize(true, 100), null);
  // The first render comes before the effect that measures; the next answer has the width.
  expect(hook.answers[0]).toEqual({});
  expect(hook.current.width).toBe(320);

  window.innerWidth = 500;
  window.dispatchEvent(new Event('resize'));
  // The 100 ms have not passed, so the old width still stands.
  expect(hook.current.width).toBe(320);
  act(() => vi.advanceTimersByTime(100));
  expect(hook.current.width).toBe(500);

  // Leaves a debounce timer pending, so that the count of 0 below proves the clean-up cancels it.
  window.dispatchEvent(new Event('resize'));
  hook.unmount();
  expect(vi.getTimerCount()).toBe(0);
});

test('useAnchor frames the first listed anchor that the page shows', () => {
  document.body.innerHTML = '<p data-product-tour-id="timer-start"></p>';
  const element = document.querySelector('p');
  vi.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockReturnValue(
    DOMRect.fromRect({ x: 100, y: 50, width: 20, height: 10 }),
  );
  const config = { padding: [10, 5] as [number, number], offset: { x: 1 } };
  // 'absent' matches nothing. 'timer' matches "timer-start" because part of the attribute is
  // enough, and it wins over the exact id listed after it.
  const data = { anchors: [{ id: 'absent' }, { id: 'timer', config }, { id: 'timer-start' }] };

  const { current } = renderHookForTest(useAnchor, data);
  // top 50 - 5 = 45, left 100 - 10 + 1 = 91, width 20 + 2 * 10 = 40, height 10 + 2 * 5 = 20.
  const rect = { top: 45, left: 91, width: 40, height: 20 };
  expect(current).toEqual({ id: 'timer', rect, config, element });
});

test('useEventListenerOnElement listens only while enabled and shown', () => {
  const elementRef = { current: document.createElement('p') };
  const listener = vi.fn();
  const click = () => elementRef.current.dispatchEvent(new Event('click'));
  const hook = renderHookForTest(
    (options: { disabled: boolean }) =>
      useEventListenerOnElement(elementRef, 'click', listener, undefined, options),
    { disabled: true },
  );
  // Of the three clicks, this one comes while disabled and the last one after unmounting, so one
  // is heard.
  click();
  expect(listener).not.toHaveBeenCalled();
  hook.rerender({ disabled: false });
  click();
  hook.unmount();
  click();
  expect(listener).toHaveBeenCalledOnce();
});

test('useResizeObserver passes on bounded notices, and none after its component left', () => {
  let notify: (entries: { id: number }[]) => void = () => {};
  vi.stubGlobal(
    'ResizeObserver',
    class {
      constructor(callback: typeof notify) {
        // Keeps the hook's callback, so the test can play the browser and send notices itself.
        notify = callback;
      }
      observe = vi.fn();
      disconnect = vi.fn();
    },
  );
  const handler = vi.fn();
  const elementRef = { current: document.createElement('p') };
  const hook = renderHookForTest(() => useResizeObserver(elementRef, handler), null);

  // Three notices in a row: the first gets through, 2 is replaced by 3 while the throttle waits,
  // and 3 follows when the wait is over.
  for (const id of [1, 2, 3]) notify([{ id }]);
  vi.advanceTimersByTime(1000);
  expect(handler.mock.calls).toEqual([[{ id: 1 }], [{ id: 3 }]]);

  // This notice is still on its way when the component leaves, and the clean-up has to drop it.
  notify([{ id: 4 }]);
  hook.unmount();
  vi.advanceTimersByTime(1000);
  expect(handler).toHaveBeenCalledTimes(2);
});
