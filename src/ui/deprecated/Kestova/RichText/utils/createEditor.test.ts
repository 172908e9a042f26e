// @vitest-environment happy-dom
import type { KeyboardEvent } from 'react';
import { type Descendant, Editor, Transforms } from 'slate';
import { describe, expect, test } from 'vitest';
import { nodesToText } from '@/libs/notes/notesDocument';
import { insertMention, linkifyDocument, linkifyOnKeyDown, replaceDocument } from '../commands';
import { createEditor } from './createEditor';
import { getInitialValue } from './getInitialValue';

const tick = () => new Promise((resolve) => setTimeout(resolve));

/** The caret stands at the end. */
const edit = (text: string, maxLength = 10, meta: unknown[] | null = null) => {
  const editor = createEditor({ maxLength });
  replaceDocument(editor, getInitialValue(text, meta, maxLength));
  Transforms.select(editor, Editor.end(editor, []));
  return editor;
};
const textOf = ({ children }: { children: Descendant[] }) => nodesToText(children);
const pasteText = (editor: Editor, text: string) =>
  editor.insertData({ getData: () => text } as unknown as DataTransfer);

describe('the limit', () => {
  test.each([
    ['a letter', '1234567890', ['a'], '1234567890'],
    ['an emoji that fits by half', '123456789', ['👍'], '123456789'],
    ['a composed emoji', '12345678', ['👩‍👧'], '12345678'],
    ['an accent on the last letter', '123456789e', ['\u0301'], '123456789e'],
    ['a long text', '12345', ['abcdefghij'], '12345abcde'],
    ['one key after the other', '12345678', ['a', 'b', 'c'], '12345678ab'],
  ])('takes back what is too much of %s', (_, start, typed, left) => {
    const editor = edit(start);
    for (const text of typed) editor.insertText(text);
    expect(textOf(editor)).toBe(left);
  });

  test('leaves nothing to undo of the keys that it takes back', async () => {
    const editor = edit('12345678');
    for (const key of 'abcd') {
      editor.insertText(key);
      await tick();
    }
    editor.undo();
    expect(textOf(editor)).toBe('12345678');
  });

  test('counts line feeds, and ends lines only where one more fits', () => {
    const editor = edit('12345678');
    editor.insertBreak();
    editor.insertSoftBreak();
    editor.insertBreak();
    editor.insertText('a');
    expect(textOf(editor)).toBe('12345678\n\n');
  });

  test('keeps the beginning of what is pasted, whatever its size', () => {
    const editor = edit('1234');
    pasteText(editor, 'ab\r\ncd👍👍\n'.repeat(100_000));
    expect(textOf(editor)).toBe('1234ab\ncd');
    Transforms.select(editor, Editor.range(editor, []));
    pasteText(editor, '\n'.repeat(100_000));
    expect(textOf(editor)).toBe('\n'.repeat(10));
  });

  test('lets a longer stored text be edited and shortened, not grown', async () => {
    const stored = 'A stored text of some length, example.com';
    const editor = edit(stored, 10, [
      { type: 'mention', start: 0, text: 'A', trigger: '@', data: {} },
    ]);
    await tick();
    editor.insertText('x');
    expect(textOf(editor)).toBe(stored);
    await tick();
    editor.deleteBackward('character');
    editor.deleteBackward('character');
    await tick();
    expect(textOf(editor)).toBe(stored.slice(0, -2));
    editor.insertText('xyz');
    expect(textOf(editor)).toBe(stored.slice(0, -2));
    await tick();
    editor.undo();
    editor.undo();
    expect(textOf(editor)).toBe(stored);
  });
});

test('a mention is left whole, even where its name reads like an address', () => {
  const editor = edit('', 100);
  const ann = { name: 'ann.com', account_id: 7, people_id: 0, email: 'ann@ann.com' };
  expect(insertMention(editor, ann, '@', 'name').data).toEqual({ name: 'ann.com', account_id: 7 });
  editor.insertText(' b.org');
  linkifyDocument(editor);
  expect(editor.children).toMatchObject([
    {
      children: [{ text: '' }, { type: 'mention' }, { text: ' ' }, { type: 'link' }, { text: '' }],
    },
  ]);
  expect(textOf(editor)).toBe('@ann.com b.org');
});

test('undo never brings back the notes of another entry', () => {
  const editor = edit('first', 100);
  editor.insertText(' edited');
  replaceDocument(editor, getInitialValue('second', null, 100));
  editor.undo();
  expect(textOf(editor)).toBe('second');
});

test('every address becomes one link, also when the keys come faster than the links', async () => {
  const editor = edit('', 100);
  for (const key of 'see a.org,(b.org)/a.org now') {
    linkifyOnKeyDown({ key } as KeyboardEvent, editor);
    editor.insertText(key);
  }
  await tick();
  expect(editor.children).toMatchObject([
    {
      children: [
        { text: 'see ' },
        { href: 'https://a.org', children: [{ text: 'a.org' }] },
        { text: ',(' },
        { href: 'https://b.org', children: [{ text: 'b.org' }] },
        { text: ')/' },
        { href: 'https://a.org', children: [{ text: 'a.org' }] },
        { text: ' now' },
      ],
    },
  ]);
});

test('a comma within an address is part of it, one at its end isn’t', async () => {
  const editor = edit('', 100);
  const text = 'see http://a.org/x,y,12, or b.org,then';
  for (const key of text) {
    linkifyOnKeyDown({ key } as KeyboardEvent, editor);
    editor.insertText(key);
    await tick();
  }
  expect(editor.children).toEqual(edit(text, 100).children);
});

test('a link with words of its own stays, also before a comma and an address', () => {
  const plan = { type: 'link', href: 'https://a.org/plan', start: 4, text: 'the plan' };
  const editor = edit('see the plan, and b.org', 100, [plan]);
  const links = Array.from(
    Editor.nodes(editor, { at: [], match: (node) => 'href' in node }),
    ([link]) => link,
  );
  expect(links).toMatchObject([{ href: plan.href }, { href: 'https://b.org' }]);
});

test('text typed over a link, or in the place of a deleted one, leads nowhere', () => {
  const editor = edit('a.org', 100);
  const readLink = () => [...Editor.nodes(editor, { at: [], match: (node) => 'href' in node })];
  expect(readLink()).toHaveLength(1);
  Transforms.select(editor, Editor.range(editor, [0, 1]));
  editor.insertText('call Bob');
  expect([textOf(editor), readLink()]).toEqual(['call Bob', []]);
});
