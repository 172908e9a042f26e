import { describe, expect, test } from 'vitest';
import type { NotesDocument, NotesMention } from './notesDocument';
import { toDbFormat } from './toDbFormat';
import { toUiFormat } from './toUiFormat';

const ann: NotesMention = {
  type: 'mention',
  trigger: '@',
  data: { name: 'Ann\nLee', account_id: 7 },
  children: [{ text: '@Ann\nLee' }],
};

const notes: NotesDocument = [
  {
    type: 'paragraph',
    children: [
      { text: 'Ask ' },
      ann,
      { text: ' about ' },
      { type: 'link', href: 'https://example.com/a', children: [{ text: 'example.com/a' }] },
      { text: '' },
    ],
  },
  { type: 'paragraph', children: [{ text: '' }] },
  { type: 'paragraph', children: [{ text: '' }, ann, { text: '' }] },
];

test('mentions and links come back from storage', () => {
  const stored = toDbFormat(notes);
  expect(stored.notes).toBe('Ask @Ann\nLee about example.com/a\n\n@Ann\nLee');
  expect(toUiFormat(JSON.parse(JSON.stringify(stored)))).toEqual(notes);
});

test('any plain text comes back unchanged, without metadata', () => {
  const pieces = ['\n', '\r\n', '\t', ' ', '\u00a0', '\u2028', '\0', '<b>&amp;</b>', '@Ann', '\\n'];
  pieces.push(
    '{"type":"link"}',
    'https://a.b',
    '👩‍👧',
    '\ud83d',
    'é',
    'e\u0301',
    '\u202e',
    '[x](y)',
    '',
  );
  let seed = 7;
  const next = (limit: number) => {
    seed = (seed * 48271) % 2147483647;
    return seed % limit;
  };
  for (let run = 0; run < 2000; run++) {
    const text = Array.from({ length: next(9) }, () => pieces[next(pieces.length)]).join('');
    expect(toDbFormat(toUiFormat({ notes: text }))).toEqual({ notes: text, notes_meta: null });
  }
});

describe('metadata that does not fit leaves the text as it is', () => {
  const mention = { type: 'mention', start: 3, text: '@Ann', trigger: '@', data: {} };
  test.each([
    ['moved text', [{ ...mention, start: 2 }]],
    ['beyond the end', [{ ...mention, start: 99 }]],
    ['foreign entries', [null, 5, 'text', [], { type: 'mention' }, { ...mention, data: null }]],
  ])('%s', (_, notes_meta) => {
    expect(toUiFormat({ notes: 'Hi @Ann', notes_meta })).toEqual([
      { type: 'paragraph', children: [{ text: 'Hi @Ann' }] },
    ]);
  });

  test('overlapping entries', () => {
    const overlapping = [mention, { ...mention, start: 4, text: 'Ann' }];
    const document = toUiFormat({ notes: 'Hi @Ann', notes_meta: overlapping });
    expect(toDbFormat(document)).toEqual({ notes: 'Hi @Ann', notes_meta: [mention] });
  });
});
