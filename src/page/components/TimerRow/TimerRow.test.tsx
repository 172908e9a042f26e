import { act, fireEvent, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { expect, test, vi } from 'vitest';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { logger } from '@/libs/logger/logger';
import type { Timer } from '@/libs/types/timer';
import { noop } from '@/libs/utils/noop';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { Modal } from '@/ui/deprecated/Modal';
import { Snackbar } from '@/ui/deprecated/Snackbar/Snackbar';
import { renderInKit } from '@/ui/testing/renderInKit';
import { TimerRow } from './TimerRow';

const TIMER: Timer = {
  _id: 'a',
  active: false,
  start_timestamp: Date.parse('2024-05-15T09:00Z'),
  end_timestamp: Date.parse('2024-05-15T09:30Z'),
};

const getFields = () =>
  screen.getAllByRole<HTMLInputElement>('textbox').map(({ value, disabled }) => ({
    value,
    disabled,
  }));
const getTexts = () => getFields().map(({ value }) => value);
const isEditing = () => getFields().every(({ disabled }) => !disabled);
const press = (key: string) => act(async () => fireEvent.keyDown(window, { key }));
const type = (field: string, text: string) =>
  fireEvent.change(screen.getByLabelText(field), { target: { value: text } });

const renderRow = (timer = TIMER, state: Partial<ComponentProps<typeof TimerRow>> = {}) => {
  const props = {
    backgroundColor: '#2e5fe8',
    color: '#ffffff',
    onDelete: noop,
    onStartEditing: vi.fn(),
    onStopEditing: vi.fn(),
    saveTimerChanges: vi.fn(async (): Promise<boolean | undefined> => undefined),
  };
  const { rerender, user } = renderInKit(<TimerRow timer={timer} {...props} {...state} />);
  const update = (changes: Partial<Timer>, next: typeof state = {}) =>
    rerender(<TimerRow timer={{ ...timer, ...changes }} {...props} {...next} />);
  return { ...props, update, user };
};

test('an unchanged entry is left without a request; a changed one is sent once', async () => {
  const { user, saveTimerChanges, onStopEditing } = renderRow();
  await user.click(screen.getByLabelText('Edit'));
  await press('Enter');
  expect(isEditing()).toBe(false);
  expect(saveTimerChanges).not.toHaveBeenCalled();

  const saving = promiseWithResolvers<undefined>();
  saveTimerChanges.mockReturnValue(saving.promise);
  await user.click(screen.getByLabelText('Edit'));
  type('Duration', '01:00');
  screen.getByLabelText('Duration').focus();
  for (const key of ['Enter', 'Escape']) fireEvent.keyDown(window, { key, isComposing: true });
  expect(saveTimerChanges).not.toHaveBeenCalled();
  await press('Enter');
  await press('Enter');
  await press('Escape');
  expect(isEditing()).toBe(true);
  await act(async () => saving.resolve(undefined));
  expect(isEditing()).toBe(false);
  expect(saveTimerChanges.mock.calls).toEqual([
    [{ ...TIMER, end_timestamp: Date.parse('2024-05-15T10:00Z') }],
  ]);
  expect(onStopEditing).toHaveBeenCalledTimes(2);
});

test.each([
  ['false', async () => false, []],
  ['a rejection', () => Promise.reject(new Error('offline')), ['offline']],
])('what was typed stays when the save ends with %s', async (_, save, logged) => {
  const logError = vi.spyOn(logger, 'error').mockReturnValue();
  const { user, saveTimerChanges, onStopEditing } = renderRow();
  saveTimerChanges.mockImplementation(save);
  await user.click(screen.getByLabelText('Edit'));
  type('End', '11:00am');
  await user.click(screen.getByLabelText('Save'));
  expect(screen.getByRole('alert').textContent).toMatch(/wasn't saved/);
  expect(logError.mock.calls.map(([message]) => message)).toEqual(logged);
  expect(getTexts()).toEqual(['02:00', '09:00am', '11:00am']);
  expect(document.activeElement).toBe(screen.getByLabelText('Duration'));
  type('End', '11:30am');
  await user.click(document.body);
  expect(getTexts()).toEqual(['02:30', '09:00am', '11:30am']);
  expect(onStopEditing).not.toHaveBeenCalled();

  await press('Escape');
  expect(getTexts()).toEqual(['02:00', '09:00am', '11:00am']);
  await press('Escape');
  expect(getTexts()).toEqual(['00:30', '09:00am', '09:30am']);
});

const REFUSED = {
  start_timestamp: Date.parse('2024-05-15T07:00Z'),
  end_timestamp: Date.parse('2024-05-15T08:00Z'),
};

test.each([
  ['a stored time', 'a', 'on mount', 'Cancel'],
  ['a stored time', 'a', 'later', 'Save'],
  ['a new time', 'new', 'on mount', 'Save'],
  ['a new time', 'new', 'later', 'Cancel'],
])('%s (%s) that was refused %s is nobody’s until somebody presses on "%s"', async (...given) => {
  const [, _id, when, button] = given;
  const refused = { ...TIMER, ...REFUSED, _id };
  const state = when === 'later' ? { isLocked: true } : { refused };
  const { update, user, ...told } = renderRow({ ...TIMER, _id }, state);
  update({}, { refused });
  for (const key of ['Escape', 'Enter']) expect(fireEvent.keyDown(window, { key })).toBe(true);
  await user.click(document.body);
  expect(getTexts()).toEqual(['01:00', '07:00am', '08:00am']);
  expect(screen.getByRole('alert').textContent).toMatch(/wasn't saved/);
  expect(document.activeElement).toBe(document.body);
  update({});
  expect(isEditing()).toBe(false);
  expect(told.onStartEditing).not.toHaveBeenCalled();

  update({}, { refused });
  await user.pointer({ keys: '[MouseLeft>]', target: screen.getByLabelText(button) });
  expect(told.onStartEditing.mock.calls).toEqual([[expect.objectContaining(refused)]]);
  // The list gives them no longer.
  update({});
  expect(getTexts()).toEqual(['01:00', '07:00am', '08:00am']);
  await user.pointer('[/MouseLeft]');
  expect(told.saveTimerChanges.mock.calls).toEqual(button === 'Save' ? [[refused]] : []);
  expect(told.onStopEditing).toHaveBeenCalledTimes(_id === 'a' || button === 'Cancel' ? 1 : 0);
});

test('what is typed after the pencil or a click replaces a whole time; half a one is typed on', async () => {
  const { user } = renderRow();
  await user.click(screen.getByLabelText('Edit'));
  await user.keyboard('1:30');
  const end = screen.getByLabelText<HTMLInputElement>('End');
  await user.click(end);
  await user.keyboard('11:');
  await user.click(screen.getByLabelText('Start'));
  await user.click(end);
  await user.keyboard('30a');
  expect(getTexts()).toEqual(['02:30', '09:00am', '11:30am']);
  // The next click is for a part of it.
  await user.click(end);
  expect(end.selectionStart).toBe(end.selectionEnd);
});

test('times that somebody else gives the entry are shown, but never in place of typed ones', async () => {
  const { user, update } = renderRow();
  await user.click(screen.getByLabelText('Edit'));
  update({ end_timestamp: Date.parse('2024-05-15T11:00Z') });
  expect(getTexts()).toEqual(['02:00', '09:00am', '11:00am']);
  type('End', '10:');
  update({ end_timestamp: Date.parse('2024-05-15T12:00Z') });
  expect(getTexts()).toEqual(['02:00', '09:00am', '10:']);
  await press('Escape');
  expect(getTexts()).toEqual(['03:00', '09:00am', '12:00pm']);
});

test('Escape answers the dialog over the row, and leaves what is typed', async () => {
  const { user } = renderRow();
  await user.click(screen.getByLabelText('Edit'));
  type('End', '11:00am');
  const onClose = vi.fn();
  renderInKit(<Modal isOpen onClose={onClose} />);
  await press('Escape');
  expect(onClose).toHaveBeenCalledOnce();
  expect(getTexts()).toEqual(['02:00', '09:00am', '11:00am']);
});

test('who closes a notice goes on typing', async () => {
  initializeTestConfig();
  const { user } = renderRow();
  await user.click(screen.getByLabelText('Edit'));
  await user.keyboard('1:');
  const notice = { id: 1, index: 0, message: 'Timer didn’t start.', persist: true };
  renderInKit(<Snackbar {...notice} showClose onClose={noop} />);
  await user.click(screen.getByRole('button', { name: 'Close' }));
  await user.keyboard('30');
  expect(getTexts()).toEqual(['01:30', '09:00am', '10:30am']);
});

test('only the first fault is told, until something changes', async () => {
  const { saveTimerChanges } = renderRow({ ...TIMER, _id: 'new' });
  const confirm = async () => {
    await press('Enter');
    return [
      screen.queryByRole('alert')?.textContent,
      document.activeElement?.getAttribute('aria-label'),
    ];
  };
  type('Duration', '0');
  type('End', '1');
  expect(await confirm()).toEqual(['Invalid time entry.', 'Duration']);
  type('Duration', '00:00');
  expect(screen.queryByRole('alert')).toBeNull();
  expect(await confirm()).toEqual(['Please add some time.', 'Duration']);
  type('Duration', '02:00');
  type('Start', '11:00pm');
  expect(await confirm()).toEqual(["The end time can't be next day.", 'End']);
  type('End', '12:00am');
  expect(await confirm()).toEqual([undefined, 'End']);
  expect(saveTimerChanges).toHaveBeenCalledOnce();
});
