import { act, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { createReduxStore } from '../../store/createReduxStore';
import useRecentMentions from '../use-recent-mentions';
import useContainerSize from '../useContainerSize';
import { useDebouncedCallback } from '../useDebouncedCallback';
import useMedia from '../useMedia';
import { useFocusTrap } from './useFocusTrap';
import { usePrevious } from './usePrevious';
import { useStateCallback } from './useStateCallback';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

test('useFocusTrap turns round at both ends, and only while enabled', () => {
  document.body.innerHTML = `<p>
    <button>A</button><button>B</button><input value="08:30">
    <button disabled>C</button><button tabindex="-1">D</button>
  </p>`;
  const parentRef = { current: document.querySelector('p') };
  const [first, second, last] = document.querySelectorAll<HTMLElement>('button, input');
  const pressTab = (from: HTMLElement | undefined, shiftKey = false) => {
    from?.focus();
    const event = new KeyboardEvent('keydown', {
      key: 'Tab',
      shiftKey,
      bubbles: true,
      cancelable: true,
    });
    from?.dispatchEvent(event);
    return event.defaultPrevented;
  };

  const hook = renderHookForTest(
    ({ enabled }) => useFocusTrap(parentRef, 'input, button', enabled),
    { enabled: false },
  );
  expect(pressTab(last)).toBe(false);
  hook.rerender({ enabled: true });
  expect(pressTab(last)).toBe(true);
  expect(document.activeElement).toBe(first);
  expect(pressTab(second)).toBe(false);
  expect(pressTab(first, true)).toBe(true);
  expect(document.activeElement).toBe(last);
  expect((last as HTMLInputElement).selectionEnd).toBe(5);
  hook.unmount();
  expect(pressTab(last)).toBe(false);
});

test('usePrevious gives the value before', () => {
  const hook = renderHookForTest<number, number | undefined>(usePrevious, 1);
  hook.rerender(1);
  hook.rerender(2);
  expect(hook.answers).toEqual([undefined, 1, 1]);
});

test('useStateCallback follows up once, after a change', () => {
  const followUp = vi.fn();
  const hook = renderHookForTest(useStateCallback<number>, 1);
  const [, setState] = hook.current;
  act(() => setState(1, followUp));
  expect(followUp).not.toHaveBeenCalled();
  act(() => setState(5, followUp));
  act(() => setState(6));
  expect(followUp.mock.calls).toEqual([[5]]);
  expect(hook.current).toEqual([6, setState]);
});

test('useDebouncedCallback runs the last call of a burst, also after its component left', () => {
  const callback = vi.fn();
  const hook = renderHookForTest(
    ({ id }: { id: number }) =>
      useDebouncedCallback((call: string) => callback(id, call), 300, [id]),
    { id: 1 },
  );
  hook.current('a');
  vi.advanceTimersByTime(200);
  hook.rerender({ id: 2 });
  hook.current('b');
  hook.unmount();
  vi.advanceTimersByTime(299);
  expect(callback).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(callback.mock.calls).toEqual([[2, 'b']]);
});

test('useMedia follows the breakpoint that the style sheet names', () => {
  document.body.style.setProperty('--current-breakpoint', "'small'");
  const hook = renderHookForTest(useMedia, undefined);
  expect(hook.current).toBe('small');

  document.body.style.setProperty('--current-breakpoint', "'large'");
  window.innerWidth = 1200;
  act(() => window.dispatchEvent(new Event('resize')));
  expect(hook.current).toBe('large');
});

test('useContainerSize measures an element once it is there', () => {
  vi.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockReturnValue(
    DOMRect.fromRect({ x: 10, y: 20, width: 300, height: 200 }),
  );
  const elementRef: { current: HTMLElement | null } = { current: null };
  const hook = renderHookForTest(() => useContainerSize(elementRef), undefined);
  expect(hook.current).toEqual([0, 0, 0, 0]);
  elementRef.current = document.createElement('p');
  hook.rerender(undefined);
  expect(hook.current).toEqual([300, 200, 20, 10]);
});

const store = createReduxStore({ currentUser: () => ({ cid: 3, admin_id: 12 }) });
const StoreProvider = ({ children }: { children: ReactNode }) => (
  <Provider store={store as never}>{children}</Provider>
);

test('useRecentMentions keeps the six people mentioned last', () => {
  const KEY = '3::12::@::mentions';
  localStorage.setItem(KEY, '[{"a":99},null]');
  const people = [1, 2, 3, 4, 5, 6, 7, 8].map((account_id) => ({ account_id }));
  const render = (trigger: string) =>
    renderHookForTest(() => useRecentMentions(people, trigger), undefined, StoreProvider);

  const hook = render('@');
  expect(hook.current[0]).toEqual([]);
  for (const account_id of [1, 2, 3, 4, 5, 6, 7, 5]) {
    act(() => hook.current[1]?.({ account_id }));
  }
  const recent = [5, 7, 6, 4, 3, 2];
  expect(hook.current[0]).toEqual(recent.map((account_id) => ({ account_id })));
  expect(JSON.parse(localStorage.getItem(KEY) ?? '')).toEqual(recent.map((a) => ({ a })));

  expect(render('#').current).toEqual([]);
  localStorage.setItem(KEY, '{"a":');
  expect(render('@').current[0]).toEqual([]);
});
