import { expect, test } from 'vitest';
import { getNodeText, nodesToText } from '@/libs/notes/notesDocument';
import { filter } from './filter';
import { getInitialValue } from './getInitialValue';
import { getLinks } from './getLinks';
import { findMentionBeginning } from './getMentionUnderCaret';
import { getWordUnderCaret } from './getWordUnderCaret';
import { toNodesFrom } from './toNodesFrom';

test.each([
  ['', 0],
  ['a.org', 1],
  ['a.org a.org, and http://a.org/x?y=1.', 3],
  ['𑄇𑅁 a.org 𑄇', 1],
  ['ann@a.org file:///etc javascript:alert(1) mailto:ann@a.org ftp://b.org', 0],
])('%j has %i links, and its fragments give it back', (text, count) => {
  const fragments = toNodesFrom(text);
  expect(fragments.filter((node) => 'href' in node && /^https?:/.test(node.href)).length).toBe(
    count,
  );
  expect(fragments.map(getNodeText).join('')).toBe(text);
  expect(fragments.length).toBeGreaterThan(0);
});

test.each([
  ['“http://a.org/x”, ‘http://a.org/x’ «http://a.org/x.»', 'http://a.org/x'],
  [
    'http://a.org/x… {"url":"http://a.org/x","n":1} <a href="http://a.org/x">a</a>',
    'http://a.org/x',
  ],
  ['「http://a.org/x」を見て。http://a.org/x。', 'http://a.org/x'],
  ['“http://a.org/L’Été–佐々木_(x)?y=1;z:2”', 'http://a.org/L’Été–佐々木_(x)?y=1;z:2'],
])('in %j, all links lead to %s', (text, address) => {
  const links = getLinks(text);
  expect(new Set(links.map(({ href }) => href))).toEqual(new Set([address]));
  for (const { start, end } of links) expect(text.slice(start, end)).toBe(address);
});

test('notes come back to the letter; only plain ones are cut', () => {
  const text = 'a\n b.org \t\r\n@Ann\u2028';
  const meta = [
    { type: 'mention', start: text.indexOf('@'), text: '@Ann', trigger: '@', data: {} },
  ];
  expect(nodesToText(getInitialValue(text, null, 99))).toBe(text);
  expect(nodesToText(getInitialValue(text, meta, 3))).toBe(text);
  expect(nodesToText(getInitialValue(text, [], 3))).toBe(text.slice(0, 3));
  for (const empty of [undefined, null, '', []]) {
    expect(getInitialValue(empty, meta, 3)).toEqual([
      { type: 'paragraph', children: [{ text: '' }] },
    ]);
  }
});

test.each([
  ['@', 1, 1],
  ['@ann', 0, 1],
  ['hi @ann le', 10, 4],
  ['x@ann', 5, 0],
  ['@a x@b', 6, 1],
  ['@a\u00a0@', 4, 4],
  ['hi ann', 6, 0],
])('in %j at %i, a mention begins at %i', (text, offset, start) => {
  expect(findMentionBeginning('@', offset, text)).toBe(start);
});

test('the word before the caret, from both directions', () => {
  const at = (offset: number) => ({ path: [0, 0], offset });
  const text = 'see\u00a0a.org now';
  expect(getWordUnderCaret(text, { anchor: at(9), focus: at(9) })).toEqual(['a.org', 4]);
  expect(getWordUnderCaret(text, { anchor: at(13), focus: at(6) })).toEqual(['a.', 4]);
});

test.each([
  ['', 'Ann Lee,Bea Álvarez,Zoë Annan,'],
  ['ANN', 'Ann Lee,Zoë Annan'],
  ['alv', 'Bea Álvarez'],
  ['ann l', 'Ann Lee'],
  ['nn', ''],
])('"%s" finds %s', (query, names) => {
  const items = [{ name: 'Ann Lee' }, { name: 'Bea Álvarez' }, { name: 'Zoë Annan' }, { id: 4 }];
  const found = filter<{ name?: string }>(items, 'name', query);
  expect(found.map(({ name }) => name).join()).toBe(names);
});
