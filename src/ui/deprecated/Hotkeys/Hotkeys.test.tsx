/*
 * Checks how a key press becomes a shortcut name and which of the mounted listeners answers it.
 * The first table calls getShortcutName by itself; the other tests render Hotkeys and fire keydown
 * events at the document. getAnswers plays a script of mounts and unmounts and notes after each
 * step who heard Escape, so the cases of precedence are plain tables of names.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { getShortcutName } from './getShortcutName';
import Hotkeys, { type HotkeysProps } from './Hotkeys';

const press = { key: '', altKey: false, ctrlKey: false, metaKey: false, shiftKey: false };

// Shift is named only together with z: Shift and "A" give plain "a", while Shift and "Z" give
// "shift+z".
test.each([
  [{ key: 'z', ctrlKey: true }, 'cmd+z'],
  [{ key: 'Z', metaKey: true, shiftKey: true }, 'cmd+shift+z'],
  [{ key: 'Z', shiftKey: true }, 'shift+z'],
  [{ key: 'A', shiftKey: true }, 'a'],
  [{ key: 'Backspace', ctrlKey: true }, 'cmd+delete'],
  [{ key: 'Delete' }, 'delete'],
  [{ key: 'Shift', shiftKey: true }, 'Shift'],
  [{ key: 'z', altKey: true }, undefined],
  [{ key: 'Control', ctrlKey: true }, undefined],
  [{ key: '' }, undefined],
])('%j is %s', (keys, name) => expect(getShortcutName({ ...press, ...keys })).toBe(name));

/** Who answers Escape, with the listeners mounted in the order of the steps. */
const getAnswers = (steps: Record<string, HotkeysProps | null>[]) => {
  const answers: string[][] = [];
  let heard: string[] = [];
  const mounted: Record<string, HotkeysProps> = {};
  // The name is the React key, so a listener that stays through a step keeps its instance and its
  // place in the order. Mounted anew, it would join again as the newest.
  const draw = () =>
    Object.entries(mounted).map(([name, props]) => (
      <Hotkeys key={name} {...props} keyMap={{ Escape: () => heard.push(name) }} />
    ));
  const { rerender } = renderInKit(<div>{draw()}</div>);
  for (const step of steps) {
    for (const [name, props] of Object.entries(step)) {
      if (props) mounted[name] = props;
      else delete mounted[name];
    }
    rerender(<div>{draw()}</div>);
    // A fresh array, not an emptied one, because the last step's is already kept in `answers`. The
    // handlers read the variable when they run, so they push into the new one.
    heard = [];
    fireEvent.keyDown(document.body, { key: 'Escape' });
    answers.push(heard);
  }
  return answers;
};

// A menu with noOverride is tied to the listener that was newest when it mounted. In the third
// case that is modal: the menu falls silent under second, answers again once second is gone, and
// stays silent after modal leaves, when page is the newest. Mounted alone, it is tied to nobody
// and answers while no ranked listener exists.
test.each<[string, Record<string, HotkeysProps | null>[], string[][]]>([
  [
    'the newest answers',
    [{ page: {} }, { modal: {} }, { modal: null }],
    [['page'], ['modal'], ['page']],
  ],
  [
    'the newest still answers once an older one is gone',
    [{ page: {}, first: {} }, { second: {} }, { first: null }, { third: {} }, { third: null }],
    [['first'], ['second'], ['second'], ['third'], ['second']],
  ],
  [
    'a menu shares the keys of the dialog under it, and nobody else’s',
    [
      { page: {}, modal: {} },
      { menu: { noOverride: true } },
      { second: {} },
      { second: null },
      { modal: null },
      { third: {} },
    ],
    [['modal'], ['modal', 'menu'], ['second'], ['modal', 'menu'], ['page'], ['third']],
  ],
  [
    'a menu alone answers until there is a dialog',
    [{ menu: { noOverride: true } }, { modal: {} }, { modal: null }],
    [['menu'], ['modal'], ['menu']],
  ],
  [
    'one that ignores the order silences the others all the same',
    [{ page: {}, always: { ignorePriority: true } }, { modal: {} }],
    [['always'], ['always', 'modal']],
  ],
])('%s', (_, steps, answers) => expect(getAnswers(steps)).toEqual(answers));

test.each([
  [false, ['button', 'select']],
  [true, ['button', 'select', 'input', 'textarea', 'notes']],
])(
  'what is typed into a field is left to it, unless allowInput is %s',
  async (allowInput, heard) => {
    const run = vi.fn();
    renderInKit(
      <>
        <Hotkeys allowInput={allowInput} keyMap={{ a: run }} />
        <button type="button" data-testid="button" />
        <select data-testid="select" />
        <input data-testid="input" />
        <textarea data-testid="textarea" />
        <div contentEditable={false} data-testid="notes" />
      </>,
    );
    // The div counts as a field though its contenteditable is "false", since only the attribute's
    // presence is looked at.
    const answering = ['button', 'select', 'input', 'textarea', 'notes'].filter(
      // An event whose default is prevented gives false.
      (name) => !fireEvent.keyDown(screen.getByTestId(name), { key: 'a' }),
    );
    expect(answering).toEqual(heard);
    expect(run).toHaveBeenCalledTimes(heard.length);
  },
);

// Enter is mapped and fields are allowed, so only the isComposing flag can keep the function from
// running.
test('the Enter that ends a composed letter runs nothing', () => {
  const run = vi.fn();
  renderInKit(<Hotkeys allowInput keyMap={{ Enter: run }} />);
  fireEvent.keyDown(document.body, { key: 'Enter', isComposing: true });
  expect(run).not.toHaveBeenCalled();
});
