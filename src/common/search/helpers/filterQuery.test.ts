/*
 * Checks that filters survive being written to a page address and read back, and how odd or
 * outdated addresses are read.
 */
import { expect, test } from 'vitest';
import type { FilterToken } from '@/libs/types/searchTokens';
import { getFiltersFromQueryString, getQueryStringFromFilters } from './filterQuery';

// The comma within "Bob, Jr" is written as %2C, while the one between the two names stays bare;
// that is how the reader tells them apart.
test('an address gives back the filters that were written into it', () => {
  const filters: FilterToken[] = [
    { type: 'project', val: 'Alpha & Beta', operator: '' },
    { type: 'person', val: ['Ann', 'Bob, Jr'], operator: '|' },
    { type: 'projectTag', val: 'Client work 100%', operator: '-' },
  ];
  const query = getQueryStringFromFilters(filters);
  expect(query).toBe(
    'project=Alpha%20%26%20Beta&person=|Ann,Bob%2C%20Jr&projectTag=-Client%20work%20100%25',
  );
  expect(getFiltersFromQueryString(`?${query}`)).toEqual([
    { ...filters[0], key: '0-project-Alpha & Beta' },
    { ...filters[1], key: '1-person-Ann,Bob, Jr' },
    { ...filters[2], key: '2-projectTag-Client work 100%' },
  ]);
});

type Read = [type: string, operator: string, val: string | string[]];

// Some rows guard small details. "??project=A" loses just one question mark, so its key isn't
// known; "A=B" is cut at the second equals sign; "constructor" must not find an inherited
// property; and %FF is no UTF-8, so that pair is dropped while the next one is still read.
test.each<[query: string | undefined, filters: Read[]]>([
  [undefined, []],
  ['?', []],
  ['??project=A', []],
  ['view=12&project=Alpha&timetype', [['project', '', 'Alpha']]],
  ['project=', [['project', '', '']]],
  ['project=A=B', [['project', '', 'A']]],
  ['project=50%', [['project', '', '50%']]],
  ['project=%7C-Alpha', [['project', '|-', 'Alpha']]],
  ['person=+Ann', [['person', '+', 'Ann']]],
  ['person=Ann+Lee', [['person', '', 'Ann+Lee']]],
  [
    'people=Ann&tag=-Client%20work&projectOnwer=Kim',
    [
      ['person', '', 'Ann'],
      ['projectTag', '-', 'Client work'],
      ['projectOwner', '', 'Kim'],
    ],
  ],
  ['me=1&savedSearch=X&person%20tag=X&constructor=X', []],
  ['project=%FF&person=Ann', [['person', '', 'Ann']]],
])('the query %s reads as %j', (query, filters) => {
  const read = getFiltersFromQueryString(query);
  expect(read.map(({ type, operator, val }) => [type, operator, val])).toEqual(filters);
  // Keys start with the position among the filters kept, so a dropped pair leaves no gap. Reading
  // one character is enough for fewer than eleven filters.
  expect(read.map(({ key }) => key?.[0])).toEqual(filters.map((_, index) => `${index}`));
});
