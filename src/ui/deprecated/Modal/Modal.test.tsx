/*
 * Exercises the modal through real DOM events: presses on the background, Escape and Enter, nested
 * dialogs, and where the focus goes. Most cases depend on how events travel, since a dialog drawn
 * in a portal still passes its React events to its owner in the component tree. Mocks and small
 * stateful helpers stand for the owners that decide whether a dialog closes.
 */
import { fireEvent, screen } from '@testing-library/react';
import { createRef, useContext, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { Checkbox } from '@/ui/components/Checkbox/Checkbox';
import { renderInKit } from '@/ui/testing/renderInKit';
import { DropdownSelect } from '../DropdownSelect/DropdownSelect';
import { Modal } from '.';
import { ModalCloseContext } from './ModalCloseContext';

const getBackground = () => screen.getByTestId('modal-scrolling-container');

// The larger of the two distances counts, by its absolute value: 5 and 5 is still a click, 6 or -6
// on one axis is a drag. `onBgClick` replaces `onClose`, and `shouldCloseOnBgClick: false`
// silences both.
test.each([
  [{}, 5, 5, 'onClose'],
  [{}, 6, 0, undefined],
  [{}, 0, -6, undefined],
  [{ onBgClick: true }, 0, 0, 'onBgClick'],
  [{ onBgClick: true, shouldCloseOnBgClick: false }, 0, 0, undefined],
])(
  '%j: a press in the dialog, released %i, %i px away on the background',
  (given, x, y, called) => {
    const calls: string[] = [];
    // The table holds a flag, which `%j` can print in the test's name; here it turns into a
    // callback or nothing.
    const { onBgClick, ...props } = { onBgClick: false, ...given };
    renderInKit(
      <Modal
        isOpen
        {...props}
        onClose={() => calls.push('onClose')}
        onBgClick={onBgClick ? () => calls.push('onBgClick') : undefined}
      >
        <p>Text</p>
      </Modal>,
    );
    fireEvent.mouseDown(screen.getByText('Text'), { screenX: 100, screenY: 100 });
    // Fired on the background itself, because a release on anything inside it is ignored.
    fireEvent.mouseUp(getBackground(), { screenX: 100 + x, screenY: 100 + y });
    expect(calls).toEqual(called ? [called] : []);
  },
);

/**
 * Reads the context from within the dialog, as content does that has no `onClose` of its own.
 */
const Closer = () => (
  <button type="button" onClick={useContext(ModalCloseContext)}>
    Done
  </button>
);

test('clicks and Escape stay inside; its content can close it', async () => {
  const [onOwnerClick, onPageClick, onClose] = [vi.fn(), vi.fn(), vi.fn()];
  const { user } = renderInKit(
    // biome-ignore lint/a11y: stands for a clickable owner
    <div onClick={onOwnerClick}>
      <Modal isOpen onClose={onClose}>
        <Closer />
        <input />
      </Modal>
    </div>,
  );
  // Listens natively on the document, beyond React's tree, so both ways out of the dialog are
  // watched.
  document.addEventListener('click', onPageClick);
  await user.click(screen.getByText('Done'));
  document.removeEventListener('click', onPageClick);
  expect([onOwnerClick, onPageClick, onClose].map((each) => each.mock.calls.length)).toEqual([
    0, 0, 1,
  ]);
  // The mock owner leaves `isOpen` true, so the dialog is still there to hear Escape: one call
  // came from the button, this is the second.
  await user.type(screen.getByRole('textbox'), 'a{Escape}');
  expect(onClose).toHaveBeenCalledTimes(2);
});

/**
 * Closes itself for real, unlike a mock owner. Its field keeps a key to itself only while Shift is
 * held, which lets one test try both outcomes.
 */
const Question = () => {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <Modal isOpen={isOpen} onClose={() => setIsOpen(false)}>
      <input onKeyDown={(event) => event.shiftKey && event.stopPropagation()} />
    </Modal>
  );
};

test('a field in it hears Escape first; held down, the key closes one dialog', () => {
  const onOuter = vi.fn();
  renderInKit(
    <Modal isOpen onClose={onOuter}>
      <Question />
    </Modal>,
  );
  const getField = () => screen.queryByRole('textbox');
  // The field stops this one, so the inner dialog must stay; the same key without Shift then
  // closes it.
  fireEvent.keyDown(getField() as Element, { key: 'Escape', shiftKey: true });
  expect(getField()).not.toBeNull();
  fireEvent.keyDown(getField() as Element, { key: 'Escape' });
  expect(getField()).toBeNull();
  // `repeat` marks a key still held down from closing the inner dialog. It must not go on to close
  // the outer one; a fresh press does.
  fireEvent.keyDown(document.body, { key: 'Escape', repeat: true });
  expect(onOuter).not.toHaveBeenCalled();
  fireEvent.keyDown(document.body, { key: 'Escape' });
  expect(onOuter).toHaveBeenCalledOnce();
});

test('Enter answers the dialog unless a menu over it or a button in it takes the key', async () => {
  const [onEnter, cancel] = [vi.fn(), vi.fn()];
  const { user } = renderInKit(
    <Modal isOpen onEnter={onEnter}>
      <button type="button" onClick={cancel}>
        Cancel
      </button>
      <DropdownSelect options={[{ value: 1, label: 'Design' }]} />
      <input />
      <Checkbox label="All" />
    </Modal>,
  );
  screen.getByText('Cancel').focus();
  await user.keyboard('{Enter}');
  expect(cancel).toHaveBeenCalledOnce();
  await user.tab();
  // Opens the menu, moves in it and chooses. Neither Enter may reach `onEnter`.
  await user.keyboard('{Enter}{ArrowDown}{Enter}');
  expect(screen.queryByText('Design', { selector: '[tabindex] *' })).toBeNull();
  expect(onEnter).not.toHaveBeenCalled();
  await user.type(screen.getByRole('textbox'), '{Enter}');
  await user.tab();
  await user.keyboard('{Enter}');
  // Once from the text field and once from the checkbox, whose role exempts it from the keys
  // counted as taken.
  expect(onEnter).toHaveBeenCalledTimes(2);
});

// The key also bubbles to the outer dialog's handler, which leaves it alone because the nearest
// dialog around the target isn't its own.
test('Enter answers a dialog that stands in another', async () => {
  const [onOuter, onInner] = [vi.fn(), vi.fn()];
  const { user } = renderInKit(
    <Modal isOpen onEnter={onOuter}>
      <Modal isOpen onEnter={onInner}>
        <input />
      </Modal>
    </Modal>,
  );
  await user.type(screen.getByRole('textbox'), '{Enter}');
  expect([onOuter, onInner].map((each) => each.mock.calls.length)).toEqual([0, 1]);
});

// The second value is both the selector of what gets clicked and the case: the input keeps the
// focus, while the button blurs itself.
test.each([
  ['has the focus', 'input'],
  ['has dropped it', 'button'],
])('what closes under a dialog that %s leaves it there', async (_, pressed) => {
  // The first dialog lies beneath and is the one that closes; the second stays open throughout.
  const draw = (isOpen: boolean) => (
    <>
      <button type="button">Opener</button>
      <Modal isOpen={isOpen} />
      <Modal isOpen>
        <input />
        <button type="button" onClick={({ currentTarget }) => currentTarget.blur()} />
      </Modal>
    </>
  );
  const { rerender, user } = renderInKit(<button type="button">Opener</button>);
  // Focused before any dialog opens, so there is an element outside that the focus could wrongly
  // return to.
  screen.getByText('Opener').focus();
  rerender(draw(true));
  const dialog = screen.getAllByRole('dialog').at(-1);
  const target = dialog?.querySelector(pressed);
  if (target) await user.click(target);
  rerender(draw(false));
  // The focus belongs in the upper dialog either way: in its field, or on its root if nothing
  // inside holds it.
  expect(document.activeElement).toBe(pressed === 'input' ? target : dialog);
});

test('the reference and the body’s mark follow what is open', () => {
  const ref = createRef<HTMLDivElement>();
  const isMarked = () => document.body.classList.contains('modal-open');
  const draw = (isFirst: boolean, isSecond: boolean, isOpen = true) => (
    <>
      {isFirst && <Modal key="first" ref={ref} isOpen={isOpen} />}
      {isSecond && <Modal key="second" isOpen />}
    </>
  );
  const { rerender } = renderInKit(draw(true, true));
  expect(ref.current?.getAttribute('role')).toBe('dialog');
  // One of two dialogs goes; the mark is counted, so it stays for the other.
  rerender(draw(true, false));
  expect(isMarked()).toBe(true);
  // Closed but still mounted: the reference must empty without an unmount.
  rerender(draw(true, false, false));
  expect(ref.current).toBe(null);
  rerender(draw(false, false));
  expect(isMarked()).toBe(false);
});
