/*
 * Checks how `splitTags` shares tags between the strip and the hidden rest, from their measured
 * text and a given width alone, with nothing rendered.
 */
import { expect, test } from 'vitest';
import type { TagEntry } from './TagEntry';
import { DEFAULT_WIDTH, splitTags } from './useVisibleTags';

/**
 * Wider than the default strip by itself, so it is either hidden or, when it comes first, cut.
 */
const LONG = { name: 'A name that reaches the end of the strip', color: 'E1F0FF' };

// In the case with 152.8, two tags are left over, so the counter "+2" takes about 34.2 of the 187
// pixels: its text, 12 of padding and 4 of margin. A tag alone has no counter beside it and gets
// the full 60.
test.each<[string, TagEntry[], number, ReturnType<typeof splitTags>]>([
  [
    'four of five fit',
    ['abc', 'abc', 'abc', 'abc', 'abc'],
    DEFAULT_WIDTH,
    { visible: ['abc', 'abc', 'abc', 'abc'], hidden: ['abc'] },
  ],
  [
    'one that reaches the very end is hidden',
    ['abc', 'abc'],
    79.5,
    { visible: ['abc'], hidden: ['abc'] },
  ],
  [
    'a short one after the first that is hidden stays hidden too',
    ['abc', LONG, 'i'],
    DEFAULT_WIDTH,
    { visible: ['abc'], hidden: [LONG, 'i'] },
  ],
  [
    'the first is cut to what the counter leaves',
    [LONG, 'abc', 'i'],
    DEFAULT_WIDTH,
    { visible: [{ ...LONG, maxWidth: expect.closeTo(152.8, 1) }], hidden: ['abc', 'i'] },
  ],
  [
    'one alone is cut to the strip',
    ['A text that is too long for so little room'],
    60,
    {
      visible: [{ label: 'A text that is too long for so little room', maxWidth: 60 }],
      hidden: [],
    },
  ],
  ['a strip that is not displayed shows none', ['abc'], 0, { visible: [], hidden: ['abc'] }],
  ['no tags', [], DEFAULT_WIDTH, { visible: [], hidden: [] }],
])('%s', (_, tags, width, parts) => {
  expect(splitTags(tags, width)).toEqual(parts);
});

// Both calls share one object, so this would fail if cutting wrote `maxWidth` into the tag instead
// of a copy.
test('what is cut once is whole again in a wider strip', () => {
  expect(splitTags([LONG], 40).visible).not.toEqual([LONG]);
  expect(splitTags([LONG], 2000).visible).toEqual([LONG]);
});
