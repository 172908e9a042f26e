/*
 * Runs the contexts through their real providers: switching the colour theme, printing, and the
 * shared query cache. Printing is driven by hand, as print and the idle callbacks are replaced
 * before each test, so a test can look at the page between the request and the print. The query
 * test relies on a cache at module level, which outlives single providers.
 */
import { useQuery } from '@tanstack/react-query';
import { act, type ReactNode } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { darkThemeClass, lightThemeClass } from '@/libs/theme/themeClasses';
import { emptySessionCaches } from '../lib/request/sessionCaches';
import { UIContextProviders } from '.';
import { ColorTheme, useColorThemeContext } from './ColorThemeContext';
import { usePrintContext } from './PrintContext';
import { QueryProvider } from './QueryProvider';

const print = vi.fn();
/**
 * Callbacks by id; running one doesn't remove it, that is left to the cancel call in the hook's
 * cleanup.
 */
const idleCallbacks = new Map<number, () => void>();
const becomeIdle = () =>
  act(() => {
    for (const callback of idleCallbacks.values()) callback();
  });

beforeEach(() => {
  print.mockReset();
  idleCallbacks.clear();
  vi.stubGlobal('print', print);
  vi.stubGlobal('requestIdleCallback', (callback: () => void) => {
    idleCallbacks.set(idleCallbacks.size + 1, callback);
    // Equals the id just used, since size has grown by one.
    return idleCallbacks.size;
  });
  vi.stubGlobal('cancelIdleCallback', (id: number) => idleCallbacks.delete(id));
});

/**
 * Sent from the body, so the event passes the document on its way down; it must be cancelable for
 * defaultPrevented to change.
 */
const press = (init: KeyboardEventInit) => {
  const event = new KeyboardEvent('keydown', { bubbles: true, cancelable: true, ...init });
  act(() => document.body.dispatchEvent(event));
  return event;
};

test('the colour theme goes to and fro between light and dark, its class with it', () => {
  const hook = renderHookForTest(useColorThemeContext, undefined, UIContextProviders);
  const seen = () => [hook.current.activeColorTheme, hook.current.activeColorThemeClass];
  expect(seen()).toEqual(['Light', lightThemeClass]);
  act(() => hook.current.toggleActiveColorTheme());
  expect(seen()).toEqual(['Dark', darkThemeClass]);
  act(() => hook.current.toggleActiveColorTheme());
  expect(seen()).toEqual(['Light', lightThemeClass]);
});

/**
 * Kept outside the component so that its identity stays the same between renders.
 */
const overrides = { colorThemeContext: { activeColorTheme: ColorTheme.Dark } };
const DarkProviders = ({ children }: { children: ReactNode }) => (
  <UIContextProviders overrides={overrides}>{children}</UIContextProviders>
);

test('an override holds against later changes', () => {
  const hook = renderHookForTest(useColorThemeContext, undefined, DarkProviders);
  expect(hook.current).toMatchObject({
    activeColorTheme: 'Dark',
    activeColorThemeClass: darkThemeClass,
  });
  act(() => hook.current.setActiveColorTheme(ColorTheme.Light));
  expect(hook.current.activeColorTheme).toBe('Dark');
});

test('the print shortcut lays out the page, then prints when it is idle', () => {
  const hook = renderHookForTest(usePrintContext, undefined, UIContextProviders);
  const otherListener = vi.fn();
  // The hook listens on the document in the capture phase and so comes before this one.
  document.body.addEventListener('keydown', otherListener);

  // With Shift the key is 'P', which isn't the shortcut's 'p'.
  expect(press({ key: 'P', ctrlKey: true, shiftKey: true }).defaultPrevented).toBe(false);
  expect(press({ key: 'p' }).defaultPrevented).toBe(false);
  expect(hook.current.isPrinting).toBe(false);
  otherListener.mockClear();

  expect(press({ key: 'p', metaKey: true }).defaultPrevented).toBe(true);
  expect(otherListener).not.toHaveBeenCalled();
  expect(hook.current.isPrinting).toBe(true);
  expect(print).not.toHaveBeenCalled();

  becomeIdle();
  expect(print).toHaveBeenCalledOnce();
  expect(hook.current.isPrinting).toBe(false);
});

test('the page has its print layout before the browser takes its picture', () => {
  const hook = renderHookForTest(usePrintContext, undefined, UIContextProviders);
  // React then accepts updates outside act, as the browser's own events would cause them.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', false);
  const layouts: boolean[] = [];
  print.mockImplementation(() => {
    window.dispatchEvent(new Event('beforeprint'));
    // True only if the beforeprint listener has rendered at once, before dispatchEvent returns.
    layouts.push(hook.current.isPrinting);
    window.dispatchEvent(new Event('afterprint'));
  });
  // As if printed from the browser's menu, with no requestPrint before.
  print();
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // Here isPrinting is set back just before print() and beforeprint must turn it on again.
  act(() => hook.current.requestPrint());
  becomeIdle();
  expect(layouts).toEqual([true, true]);
  expect(hook.current.isPrinting).toBe(false);
});

test('a provider that goes away prints nothing any more', () => {
  const hook = renderHookForTest(usePrintContext, undefined, UIContextProviders);
  act(() => hook.current.requestPrint());
  hook.unmount();
  // Unmounting cancels the idle callback that requestPrint had led to.
  expect(idleCallbacks.size).toBe(0);
});

const loadHours = vi.fn(async () => 8);
const useHours = () => useQuery({ queryKey: ['hours'], queryFn: loadHours }).data;

test('query providers share what was loaded, until the user signs out', async () => {
  const first = renderHookForTest(useHours, undefined, QueryProvider);
  await vi.waitFor(() => act(async () => expect(first.current).toBe(8)));
  const second = renderHookForTest(useHours, undefined, QueryProvider);
  // The cached 8 is there in the first render, with no undefined before it.
  expect(second.answers).toEqual([8]);
  expect(loadHours).toHaveBeenCalledOnce();

  first.unmount();
  second.unmount();
  emptySessionCaches();
  // Differs from 8, so a leftover in the cache would show.
  loadHours.mockResolvedValue(6);
  const nextUser = renderHookForTest(useHours, undefined, QueryProvider);
  expect(nextUser.current).toBeUndefined();
  await vi.waitFor(() => act(async () => expect(nextUser.current).toBe(6)));
});
