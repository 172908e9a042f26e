/*
 * Checks the text helpers on plain input and at their edges, such as invisible blanks and an emoji
 * as an initial.
 */
import { expect, test } from 'vitest';
import { capitalize } from './string';
import { ellipsis, getInitials, toDash, toDashCase, trimName } from './strings';

// `ellipsis` cuts the 12 characters of "twelve units" to 10 - 3 = 7, the space included, and adds
// the full stops. `getInitials` splits at spaces only, so "ann\tlee" is one word.
test.each([
  [capitalize('élan'), 'Élan'],
  [capitalize(undefined), undefined],
  [toDash('timeoffTypes'), 'timeoff-types'],
  [toDash('ABC'), '-a-b-c'],
  [toDashCase(' a \t b'), '-a-b'],
  [ellipsis('twelve units', 10), 'twelve ...'],
  [ellipsis('ten  units', 10), 'ten  units'],
  [ellipsis('word', 2), '...'],
  [getInitials('  ann  lee smith '), 'AL'],
  [getInitials('ann\tlee'), 'A'],
  [getInitials('   '), ''],
  [getInitials('🦊 fox'), '🦊F'],
  [trimName('\u200b Two\u00a0words ❤️\u00a0\ufeff'), 'Two\u00a0words ❤️'],
  [trimName(' \u00a0\u200b\u2060'), ''],
])('case %#: %s', (result, expected) => {
  expect(result).toBe(expected);
});
