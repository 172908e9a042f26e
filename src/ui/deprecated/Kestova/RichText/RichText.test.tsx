import { act, fireEvent, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Provider } from 'react-redux';
import { Editor, Transforms } from 'slate';
import { expect, test, vi } from 'vitest';
import { createReduxStore } from '@/common/store/createReduxStore';
import { nodesToText } from '@/libs/notes/notesDocument';
import { renderInKit } from '@/ui/testing/renderInKit';
import RichText, { type RichTextHandle, type RichTextProps } from './RichText';

const store = createReduxStore({ currentUser: () => ({ cid: 1, admin_id: 2 }) });

const renderNotes = (first: RichTextProps) => {
  const handle = createRef<RichTextHandle>();
  const draw = (props: RichTextProps) => (
    <Provider store={store as never}>
      <RichText ref={handle} label="Notes" {...props} />
    </Provider>
  );
  const { rerender, container } = renderInKit(draw(first));
  const getEditor = () => {
    if (!handle.current) throw new Error('No editor');
    return handle.current.editor;
  };
  return {
    container,
    show: (props: RichTextProps) => rerender(draw(props)),
    read: () => nodesToText(getEditor().children),
    type: (text: string) =>
      act(async () => {
        Transforms.select(getEditor(), Editor.end(getEditor(), []));
        getEditor().insertText(text);
      }),
    typeOn: (text: string) => act(async () => getEditor().insertText(text)),
    moveBack: (distance: number) =>
      act(async () => Transforms.move(getEditor(), { distance, reverse: true })),
    undo: () => act(async () => getEditor().undo()),
  };
};
const getSurface = () => screen.getByRole('textbox', { name: 'Notes' });

test.each([null, undefined, ''])('notes of %j take the place of the ones before', async (value) => {
  const notes = renderNotes({ value: 'first' });
  notes.show({ value });
  expect(notes.read()).toBe('');
  await notes.undo();
  expect(notes.read()).toBe('');
});

test('the owner’s notes are followed while nobody types, and nothing is reported', async () => {
  const onChange = vi.fn();
  const notes = renderNotes({ value: 'first', onChange });
  await act(async () => notes.show({ value: 'see a.org', onChange }));
  expect(notes.read()).toBe('see a.org');
  expect(screen.getByRole('link').getAttribute('href')).toBe('https://a.org');
  expect(onChange).not.toHaveBeenCalled();

  fireEvent.focus(getSurface());
  notes.show({ value: 'of a colleague', onChange });
  expect(notes.read()).toBe('see a.org');
  await notes.type(' and b.org');
  expect(onChange).toHaveBeenLastCalledWith(
    expect.objectContaining({ text: 'see a.org and b.org' }),
  );
});

test.each([
  ['call Ann', 'call Ann, then Bob', 0, 'call Ann, then Bob!'],
  ['call Ann', 'call Ann, then Bob', 4, 'call! Ann, then Bob'],
  ['call Ann', 'please call Ann\nor Bob', 8, '!please call Ann\nor Bob'],
  ['or call Ann', 'please call Ann', 4, 'please call! Ann'],
  ['call Ann', 'no', 0, 'no!'],
])(
  'in %j that become %j, the caret of who hasn’t written yet stays',
  async (value, newer, distance, written) => {
    const notes = renderNotes({ value, isUntouched: true });
    await act(async () => getSurface().focus());
    await notes.type('');
    await notes.moveBack(distance);
    await act(async () => notes.show({ value: newer, isUntouched: true }));
    await notes.typeOn('!');
    expect(notes.read()).toBe(written);
  },
);

test.each([
  ['er', 1, 'https://a.org/olerd'],
  [', ', 2, 'https://a.org/o'],
  ['/new', 0, 'https://a.org/old/new'],
])('an address corrected by %j leads to its new page once the notes are left', async (...given) => {
  const [typed, distance, address] = given;
  const onChange = vi.fn();
  const notes = renderNotes({ value: 'see a.org/old', onChange });
  const readAddress = () => screen.getByRole('link').getAttribute('href');
  await act(async () => getSurface().focus());
  await notes.type('');
  await notes.moveBack(distance);
  await notes.typeOn(typed);
  expect(readAddress()).toBe('https://a.org/old');
  await act(async () => getSurface().blur());
  expect(readAddress()).toBe(address);
  expect(JSON.stringify(onChange.mock.lastCall)).toContain(`"${address}"`);
});

test('leaving reports the final text once, after the owner heard of it, and keeps undo', async () => {
  const calls: unknown[] = [];
  const owner: RichTextProps = {
    onBlur: (...given: unknown[]) => calls.push(given),
    onChange: ({ text }) => calls.push(text),
  };
  const notes = renderNotes({ ...owner, value: 'a' });
  fireEvent.focus(getSurface());
  await notes.type('b');
  calls.length = 0;
  fireEvent.blur(getSurface());
  expect(calls).toEqual([[], 'ab']);
  notes.show({ ...owner, value: 'ab' });
  await notes.undo();
  expect(notes.read()).toBe('a');
});

test('back in the window, the caret stands where it was, unless the notes are others', async () => {
  const notes = renderNotes({ value: 'hello world' });
  const leaveWindowAndReturn = async (meanwhile = () => {}) => {
    await act(async () => fireEvent.blur(getSurface()));
    meanwhile();
    await act(async () => fireEvent.focus(getSurface()));
    await act(() => new Promise((resolve) => setTimeout(resolve)));
  };
  await act(async () => getSurface().focus());
  await notes.type('!');
  await notes.moveBack(7);
  // An address that becomes a link meanwhile.
  for (const typed of [' b.or', 'g']) await notes.typeOn(typed);
  await leaveWindowAndReturn();
  await notes.typeOn('/big');
  expect(notes.read()).toBe('hello b.org/big world!');
  await leaveWindowAndReturn(() => notes.show({ value: 'a' }));
  await notes.typeOn('b');
  expect(notes.read()).toBe('ab');
});

test('new metadata alone clears nothing that was typed', async () => {
  const notes = renderNotes({});
  await notes.type('typed');
  notes.show({ valueMeta: [{}] });
  expect(notes.read()).toBe('typed');
});

test('only web addresses are opened, and a stored link to any other stays in the notes', async () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  const onChange = vi.fn();
  const valueMeta = [
    { type: 'link', start: 0, text: 'run', href: 'javascript:alert(1)' },
    { type: 'link', start: 4, text: 'read', href: 'https://a.org' },
  ];
  renderNotes({ value: 'run read', valueMeta, onChange });
  const link = screen.getByRole('link');
  for (const element of [screen.getByText('run'), link]) {
    fireEvent.mouseDown(element);
    expect(fireEvent.click(element, { detail: 1 })).toBe(element !== link);
  }
  expect(open.mock.calls).toEqual([['https://a.org', '_blank']]);
  await act(async () => fireEvent.blur(getSurface()));
  expect(JSON.stringify(onChange.mock.lastCall)).toContain('javascript:alert(1)');
});

test('Enter takes the marked person also when others have left the list meanwhile', async () => {
  const people = ['Ann', 'Anna', 'Anton'].map((name, id) => ({ name, account_id: id + 1 }));
  const notes = renderNotes({ mentionsEnabled: true, mentionsData: people });
  fireEvent.focus(getSurface());
  await notes.type('ask @an');
  for (const _ of [1, 2]) fireEvent.keyDown(getSurface(), { key: 'ArrowDown', keyCode: 40 });
  notes.show({ mentionsEnabled: true, mentionsData: people.slice(0, 1) });
  await act(async () => fireEvent.keyDown(getSurface(), { key: 'Enter', keyCode: 13 }));
  expect(notes.read()).toBe('ask @Ann');
});
