/*
 * These tests convert saved searches of both stored forms, lists of tokens and records of values
 * by type, and then malformed ones. The expected arrays also fix the order of the filters.
 */
import { expect, test } from 'vitest';
import type { SavedSearches } from '@/libs/types/savedSearches';
import { savedSearchesToFilters } from './savedSearchesToFilters';

test('saved searches of both forms become filters', () => {
  const saved: SavedSearches = {
    'Désign team': [
      { type: 'department', val: 'Design' },
      { type: 'projectStatus', val: 'Confirmed', operator: '-' },
    ],
    Launch: { project: ['Alpha', 'Béta', '-Gamma'], people: '+Ann', 'task status': '|Draft' },
  };
  // Tokens of the list form only gain a missing operator. In the record form "people" becomes
  // "person", "+Ann" loses its plus, and "-Gamma" leaves the project list to become a condition of
  // its own after the plain values.
  expect(savedSearchesToFilters(saved)).toEqual([
    {
      type: 'savedSearch',
      val: 'Désign team',
      normalizedVal: 'design team',
      filters: [
        { type: 'department', val: 'Design', operator: '' },
        { type: 'projectStatus', val: 'Confirmed', operator: '-' },
      ],
    },
    {
      type: 'savedSearch',
      val: 'Launch',
      normalizedVal: 'launch',
      filters: [
        { type: 'project', val: ['Alpha', 'Béta'], normalizedVal: ['alpha', 'beta'], operator: '' },
        { type: 'project', val: 'Gamma', normalizedVal: 'gamma', operator: '-' },
        { type: 'person', val: 'Ann', normalizedVal: 'ann', operator: '' },
        { type: 'taskStatus', val: 'Draft', normalizedVal: 'draft', operator: '|' },
      ],
    },
  ]);
});

test('what is unsound in a saved search hides nothing else', () => {
  // In "b" only the null is skipped, but in "c" the 7 drops the whole task condition, "Copy"
  // included, while the client beside it stays.
  const text =
    '{"a": null, "b": [null, {"type": "task", "val": "Copy"}], "c": {"task": ["Copy", 7], "client": "Acme"}}';
  expect(savedSearchesToFilters(JSON.parse(text)).map(({ filters }) => filters)).toEqual([
    [],
    [{ type: 'task', val: 'Copy', operator: '' }],
    [{ type: 'client', val: 'Acme', normalizedVal: 'acme', operator: '' }],
  ]);
  expect(savedSearchesToFilters(null)).toEqual([]);
});
