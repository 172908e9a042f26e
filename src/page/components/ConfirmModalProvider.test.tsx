import { screen, within } from '@testing-library/react';
import { act } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { delay } from '@/common/lib/promise';
import { Button } from '@/ui/deprecated/Button/Button';
import Hotkeys from '@/ui/deprecated/Hotkeys/Hotkeys';
import { renderInKit } from '@/ui/testing/renderInKit';
import { untilNobodyIsBusy } from '../lib/untilNobodyIsBusy';
import { ConfirmModalProvider, useConfirmModal } from './ConfirmModalProvider';

type ConfirmModal = ReturnType<typeof useConfirmModal>;
type InTurn = Parameters<ConfirmModal['showInTurn']>;

beforeEach(() => {
  vi.stubGlobal('api', { send: vi.fn() });
});

const hideDrawer = vi.fn();

let confirmModal: ConfirmModal;
const Asker = () => {
  confirmModal = useConfirmModal();
  return null;
};

const renderAsker = () => {
  const { user } = renderInKit(
    <ConfirmModalProvider>
      <Asker />
      <Hotkeys keyMap={{ Escape: hideDrawer }} />
      <input />
      <Button>Opener</Button>
    </ConfirmModalProvider>,
  );
  const answers: unknown[] = [];
  const follow = (title: string | undefined, ask: () => Promise<boolean>) =>
    act(async () => {
      void ask().then((answer) => answers.push([title, answer, confirmModal.isOpened]));
    });
  const show = (...question: Parameters<ConfirmModal['show']>) =>
    follow(question[0], () => confirmModal.show(...question));
  const showInTurn = (title: string, more: Partial<InTurn[0]> = {}, signal?: InTurn[1]) =>
    follow(title, () =>
      confirmModal.showInTurn({ title, message: 'Text', submitLabel: 'OK', ...more }, signal),
    );
  return { user, show, showInTurn, answers };
};

test('what is asked shows at once, what comes by itself in turn, and each has its own answer', async () => {
  const { user, show, showInTurn, answers } = renderAsker();
  await user.click(screen.getByText('Opener'));
  await showInTurn('First');
  await showInTurn('Later');
  await show('Pressed', 'Text', 'OK');
  for (const [title, answer] of [
    ['Pressed', 'OK'],
    ['First', 'Cancel'],
    ['Later', 'OK'],
  ] as const) {
    const question = within(await screen.findByRole('dialog', { name: title }));
    expect(screen.getAllByRole('dialog')).toHaveLength(1);
    await user.click(question.getByText(answer));
    expect(answers.at(-1)).toEqual([title, answer === 'OK', false]);
  }
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(document.activeElement).toBe(screen.getByText('Opener').closest('button'));
});

test('what comes by itself takes neither half a click nor the keys of whoever types', async () => {
  const { user, showInTurn, answers } = renderAsker();
  const opener = screen.getByText('Opener');
  const onClick = vi.fn();
  opener.addEventListener('click', onClick);
  const taken = new AbortController();

  await user.click(screen.getByRole('textbox'));
  await showInTurn('Taken back', {}, taken.signal);
  await showInTurn('First');
  await showInTurn('Second');
  await showInTurn('Too late', {}, AbortSignal.abort());
  await act(async () => taken.abort());
  await user.pointer({ keys: '[MouseLeft>]', target: opener });
  await act(() => delay(200));
  expect(screen.queryByRole('dialog')).toBeNull();
  await user.pointer('[/MouseLeft]');
  expect(onClick).toHaveBeenCalledOnce();

  for (const name of ['First', 'Second']) {
    const question = await screen.findByRole('dialog', { name });
    await user.click(within(question).getByText('OK'));
  }
  expect(answers).toEqual([
    ['Too late', false, false],
    ['Taken back', false, false],
    ['First', true, false],
    ['Second', true, false],
  ]);
});

test('of what waits in different places for a free moment, only one comes in it', async () => {
  const comeToo = vi.fn();
  const first = untilNobodyIsBusy();
  void untilNobodyIsBusy().then(comeToo);
  await first;
  await delay(100);
  expect(comeToo).not.toHaveBeenCalled();
  await vi.waitFor(() => expect(comeToo).toHaveBeenCalled());
});

test('a choice that comes by itself is answered by its buttons alone, and not by keys meant for the one before', async () => {
  const { user, showInTurn, answers } = renderAsker();
  const cancelLabel = "Don't save";
  await showInTurn('Unsaved', { cancelLabel, isByButtons: true });
  await showInTurn('Next');
  await screen.findByRole('dialog');
  await user.click(screen.getByTestId('modal-scrolling-container'));
  await user.keyboard('{Escape}');
  expect(answers).toEqual([]);
  expect(hideDrawer).not.toHaveBeenCalled();
  await user.dblClick(screen.getByText(cancelLabel));
  await user.keyboard('{Enter}');
  expect(answers).toEqual([['Unsaved', false, false]]);
});

test('the answer comes when the dialog has gone, and the focus is back', async () => {
  const { user, show, answers } = renderAsker();
  await show('Submitted', 'Text', 'Delete', 'danger');
  await user.click(screen.getByText('Delete'));
  await user.click(screen.getByRole('textbox'));
  await show('Cancelled', 'Text', 'Delete');
  await user.click(screen.getByText('Cancel'));
  expect(document.activeElement).toBe(screen.getByRole('textbox'));
  await user.click(screen.getByText('Opener'));
  await show('Left', 'Text', 'OK', 'primary', true);
  expect(within(screen.getByRole('dialog')).getAllByRole('button')).toHaveLength(1);
  await user.keyboard('{Escape}');
  expect(document.activeElement).toBe(screen.getByRole('button'));
  expect(answers).toEqual([
    ['Submitted', true, false],
    ['Cancelled', false, false],
    ['Left', false, false],
  ]);
});

test('only a submit opens the link, and only one for the browser', async () => {
  const { user, show } = renderAsker();
  const link = 'https://example.org/projects';
  await show('Left', 'Text', 'Open', 'primary', false, link, true);
  await user.click(screen.getByText('Cancel'));
  await show('Inside', 'Text', 'Open', 'primary', false, link);
  await user.click(screen.getByText('Open'));
  expect(globalThis.api.send).not.toHaveBeenCalled();
  await show('Outside', 'Text', 'Open', 'primary', false, link, true);
  await user.click(screen.getByText('Open'));
  expect(vi.mocked(globalThis.api.send).mock.calls).toEqual([['external-navigation', link]]);
});
