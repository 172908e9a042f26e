/*
 * Drives `withConfirm` through a component that draws nothing itself, so the question is what the
 * tests look at on the screen. `renderAsker` catches the injected operations and hands out `ask`
 * and `close`, which the tests mix with simulated clicks and key presses. What counts is which
 * callbacks run and whether the dialog is still there afterwards.
 */
import { screen } from '@testing-library/react';
import { act } from 'react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { type ConfirmOperations, withConfirm } from './withConfirm';

const renderAsker = () => {
  const operations = {} as ConfirmOperations;
  const Asker = withConfirm((props: ConfirmOperations) => {
    // Runs at each render, so `operations` is filled once `renderInKit` returns; `act` below
    // flushes the state changes before a test looks at the screen.
    Object.assign(operations, props);
    return null;
  });
  const { user } = renderInKit(<Asker />);
  const ask: ConfirmOperations['confirm'] = (options) => act(() => operations.confirm(options));
  return { user, ask, close: () => act(() => operations.confirmClose()) };
};

test('without options it asks the standard question, ready to be confirmed', async () => {
  const { ask } = renderAsker();
  ask();
  expect(screen.queryByRole('heading')).toBe(null);
  expect(screen.getByRole('dialog').textContent).toBe('Are you sure you want to do this?OKCancel');
  expect(document.activeElement?.textContent).toBe('OK');
});

test('a question asked while the first one loads can be confirmed; only its own asker hears', async () => {
  const { user, ask, close } = renderAsker();
  const [first, second, cancelled] = [vi.fn(), vi.fn(), vi.fn()];
  ask({ message: 'First?', showLoaderOnConfirm: true, onConfirm: first, onCancel: cancelled });
  await user.click(screen.getByText('OK'));
  // The loader is on by now, so this second click must not call `first` again.
  await user.click(screen.getByText('OK'));
  expect(first).toHaveBeenCalledTimes(1);

  // Replaces the first question while that one still loads; the loader has to go, or Enter could
  // not confirm the new one.
  ask({ message: 'Second?', showLoaderOnConfirm: true, onConfirm: second });
  await user.keyboard('{Enter}');
  expect(second).toHaveBeenCalledTimes(1);
  close();
  expect(screen.queryByRole('dialog')).toBe(null);
  expect([first, cancelled].map((each) => each.mock.calls.length)).toEqual([1, 0]);
});

test('Escape refuses, also while it loads', async () => {
  const { user, ask } = renderAsker();
  const onCancel = vi.fn();
  ask({ message: '', showLoaderOnConfirm: true, onCancel });
  await user.click(screen.getByText('OK'));
  await user.keyboard('{Escape}');
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(screen.queryByRole('dialog')).toBe(null);
});
