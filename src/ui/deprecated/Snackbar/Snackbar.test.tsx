/*
 * Runs the snackbars on a fake clock inside a provider. `Reader` hands the operations to the
 * tests, `show` and `wait` wrap their work in `act`, and `getBars` reads each bar's text and
 * offset. The waits spell out the timing: a bar that doesn't persist closes after `autoCloseMs`,
 * or else 3000 ms, and is gone 125 ms later.
 */
import { fireEvent, screen } from '@testing-library/react';
import { act } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { renderInKit } from '@/ui/testing/renderInKit';
import { SnackbarProvider, useSnackbar, withSnackbar } from '.';
import type { SnackbarOperations } from './createSnackbarQueue';
import type { WithSnackbarProps } from './withSnackbar';

let snackbar: SnackbarOperations;
let drawings: number;
const Reader = () => {
  snackbar = useSnackbar();
  // Counts renders: showing and closing bars must not redraw a component that only uses the
  // operations.
  drawings += 1;
  return null;
};

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(config, 'isNativeTimerApp', 'get').mockReturnValue(true);
  drawings = 0;
  renderInKit(
    <SnackbarProvider>
      <Reader />
    </SnackbarProvider>,
  );
});

/** What stands there, with its distance from the bottom. */
const getBars = () =>
  screen.queryAllByRole('status').map((bar) => `${bar.textContent} ${bar.style.bottom}`);
const wait = (ms: number) => act(() => vi.advanceTimersByTime(ms));
const show = (...args: Parameters<typeof snackbar.showSnackbar>) => {
  let id: ReturnType<typeof snackbar.showSnackbar>;
  act(() => {
    // `act` doesn't return what its callback returns, so the id leaves through a variable.
    id = snackbar.showSnackbar(...args);
  });
  return id;
};

test('bars stack up, move down when one goes, and wait anew then', () => {
  show('one', { autoCloseMs: 1000 });
  show('');
  show('three');
  // The second bar draws nothing but keeps its place, so the third has index 2: 40 + 2 × 44 = 128.
  // Once the first is gone it has index 1, thus 84.
  expect(getBars()).toEqual(['one 40px', 'three 128px']);
  wait(1124);
  expect(getBars()).toHaveLength(2);
  wait(1);
  expect(getBars()).toEqual(['three 84px']);
  wait(2999);
  expect(getBars()).toHaveLength(1);
  wait(126);
  expect(getBars()).toEqual([]);
  expect(drawings).toBe(1);
});

test('one id is one bar, which closes in its time', () => {
  expect(show('a', { id: 'llt' })).toBe('llt');
  wait(2000);
  expect(show('b', { id: 'llt' })).toBe(undefined);
  act(() => snackbar.updateSnackbar('c', { id: 'other' }));
  expect(getBars()).toEqual(['b 40px']);
  // 2000 + 1125 = 3000 + 125: the change of text didn't restart the time.
  wait(1125);
  expect(getBars()).toEqual([]);
});

test('closed twice, a bar takes none of its successors with it', () => {
  show('Loading', { id: 'work', persist: true, showClose: true });
  wait(60_000);
  act(() => snackbar.closeSnackbar('work'));
  wait(100);
  // This second close comes 100 ms into the first; if it removed by id in its own time, it would
  // take the bar that reuses the id.
  fireEvent.click(screen.getByRole('button'));
  wait(25);
  expect(getBars()).toEqual([]);
  show('Loading again', { id: 'work', persist: true });
  wait(60_000);
  expect(getBars()).toEqual(['Loading again 40px']);
});

test('two that are shown at the same moment have ids of their own', () => {
  // The fake clock stands still between the two, so the time alone can't tell them apart.
  expect(show('a')).not.toBe(show('b'));
  expect(getBars()).toHaveLength(2);
});

test('an action may leave the bar where it is', () => {
  const onLinkClick = vi.fn();
  show('Moved', { persist: true, linkText: 'Undo', onLinkClick, closeOnLinkClick: false });
  fireEvent.click(screen.getByText('Undo'));
  wait(1000);
  show('Moved', { persist: true, linkText: 'Undo all', onLinkClick });
  fireEvent.click(screen.getByText('Undo all'));
  wait(125);
  expect(onLinkClick).toHaveBeenCalledTimes(2);
  expect(getBars()).toEqual(['MovedUndo 40px']);
});

test('the wrapper gives its operations and hands on the rest', () => {
  const Photo = withSnackbar(({ name, showError }: WithSnackbarProps & { name: string }) => (
    <button type="button" onClick={() => showError(`${name} isn’t saved`, { showClose: false })}>
      Save
    </button>
  ));
  renderInKit(
    <SnackbarProvider>
      <Photo name="Photo" />
    </SnackbarProvider>,
  );
  fireEvent.click(screen.getByText('Save'));
  expect(screen.getByRole('status').className).toMatch(/\berror\b/);
  expect(screen.getByRole('status').querySelector('button')).toBe(null);
});

test('outside a provider the hook says so', () => {
  // React reports the error on the console too.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => renderInKit(<Reader />)).toThrow('useSnackbar must be used in a SnackbarProvider');
});
