/*
 * These tests cover the small search helpers: splitting an operator from its value, telling
 * operators apart, spotting a filter on one person alone, removing keys that only open a page, and
 * looking up ids. They run on plain literals and need no store.
 */
import { expect, test } from 'vitest';
import type { FilterToken } from '@/libs/types/searchTokens';
import { getValueAndOpFromStr } from './getValueAndOpFromStr';
import { cleanQueryFromInitialOnly, containsInitialQuery } from './initialQuery';
import { isFilteredBySinglePerson } from './isFilteredBySinglePerson';
import { matchFilteredEntity } from './matchFilteredEntity';
import { isAnd, isNot, isOp, isOr } from './operators';

// At most two leading characters are split off, so "---a" keeps its third dash in the value. The
// dash in "x-ray" isn't at the start and stays.
test.each([
  ['-design', '-', 'design'],
  ['|-design', '|-', 'design'],
  ['---a', '--', '-a'],
  ['x-ray', '', 'x-ray'],
  ['', '', ''],
])('the text "%s" is the operator "%s" and the value "%s"', (text, operator, val) => {
  expect(getValueAndOpFromStr(text)).toEqual({ operator, val });
});

test('operators are told apart by the characters at their start', () => {
  expect([isNot('|-'), isOr('|-'), isAnd('+-')]).toEqual([true, true, true]);
  // In "--|" the bar comes third, and only the first two characters are read as the operator.
  expect([isAnd(''), isNot(undefined), isOp('-', ''), isOr('--|')]).not.toContain(true);
});

const ann: FilterToken = { type: 'person', val: 'Ann' };
const alpha: FilterToken = { type: 'project', val: 'Alpha' };

// A "-" or "|" on any filter gives false, even on the project, because operators are checked
// before the people are picked out. A list of one name counts as one person.
test.each<[expected: boolean, filters: FilterToken[]]>([
  [true, [ann]],
  [true, [{ ...ann, val: ['Ann'], operator: '+' }, alpha]],
  [false, [{ ...ann, val: ['Ann', 'Bob'] }]],
  [false, [ann, { ...ann, val: 'Bob' }]],
  [false, [ann, { ...alpha, operator: '-' }]],
  [false, [{ ...ann, operator: '|' }]],
  [false, [alpha]],
])('one person alone: %s for %j', (expected, filters) => {
  expect(isFilteredBySinglePerson(filters)).toBe(expected);
});

test('what only opens a page can be taken off its query', () => {
  const query = { view: '12', timetype: '', project: 'Alpha' };
  expect(containsInitialQuery(query)).toBe(true);
  expect(cleanQueryFromInitialOnly(query)).toEqual({ project: 'Alpha' });
  expect(containsInitialQuery({ view: '', project: 'Alpha' })).toBe(false);
  expect(query).toHaveProperty('view', '12');
});

test('an entity is found by its id in either form', () => {
  const filtered = { task: new Set(['12']), timeoff: new Set(['null']), loggedTime: new Set('') };
  expect(matchFilteredEntity(filtered, 'task', 12)).toBe(true);
  // The set holds the text "null" to show that a null id is refused before it is turned into text.
  expect(matchFilteredEntity(filtered, 'timeoff', '12')).toBe(false);
  expect(matchFilteredEntity(filtered, 'timeoff', null)).toBe(false);
});
