/*
 * Checks how the search reducer handles filters and the loading of its context, running real
 * actions through it and comparing the states that come out. Where a test uses toBe, the reducer
 * must return the very same state object; a copy with equal content would fail.
 */
import { expect, test } from 'vitest';
import type { FilterToken } from '@/libs/types/searchTokens';
import { SEARCH_CONTEXT_LOAD_START, SEARCH_SET_FILTERS } from '../actions/search/actionTypes';
import {
  addFilters,
  removeAllFilters,
  removeFilter,
  searchServiceReady,
  setFilters,
} from '../actions/search/filters';
import { UNMOUNT_SETTINGS_v2 } from '../actions/settings-legacy/actionTypes';
import { VIEW_APPLIED } from '../actions/views/actionTypes';
import { DEFAULT_STATE, search } from './search';

const alpha: FilterToken = { type: 'project', val: 'Alpha', operator: '' };
const ann: FilterToken = { type: 'person', val: 'Ann', operator: '' };
const acme: FilterToken = { type: 'client', val: ['Acme', 'Bolt'], operator: '-' };

const keysOf = ({ filters }: typeof DEFAULT_STATE) => filters.map(({ key }) => key);
/**
 * Shared by several tests, so it also relies on the reducer leaving the state it gets unmodified.
 */
const withBoth = search(DEFAULT_STATE, addFilters([alpha, ann]));

test('added filters get their keys from their places', () => {
  expect(withBoth.filters).toEqual([
    { ...alpha, key: '0-project-Alpha' },
    { ...ann, key: '1-person-Ann' },
  ]);
  // Numbering goes on from the filters already there: two are held, so the next key starts with 2.
  // Several values are joined by a comma, and the operator has no part in the key.
  const more = search(withBoth, addFilters([acme]));
  expect(keysOf(more)).toEqual(['0-project-Alpha', '1-person-Ann', '2-client-Acme,Bolt']);
  expect(search(withBoth, addFilters([]))).toBe(withBoth);
});

test('an edited filter gives its place to the first new one', () => {
  // Only acme lands, at place 0 and with a key made for that place; alpha, given second, is not
  // expected in the result.
  const edited = search(withBoth, addFilters([acme, alpha], { editingFilterIndex: 0 }));
  expect(keysOf(edited)).toEqual(['0-client-Acme,Bolt', '1-person-Ann']);
  // Place 5 doesn't exist among two filters, so nothing changes.
  expect(search(withBoth, addFilters([acme], { editingFilterIndex: 5 }))).toBe(withBoth);
});

test('a removed filter is known by type, values and operator; the others keep their keys', () => {
  // The list holds four variants of one person. 'Ann' and ['Ann'] count as the same value, so the
  // first two go; the negated one and the one without an operator stay, as a missing operator is
  // not the same as an empty one.
  const negated = { ...ann, operator: '-' };
  const filled = search(
    DEFAULT_STATE,
    addFilters([ann, { ...ann, val: ['Ann'] }, negated, { type: 'person', val: 'Ann' }, alpha]),
  );
  expect(keysOf(search(filled, removeFilter(ann)))).toEqual([
    '2-person-Ann',
    '3-person-Ann',
    '4-project-Alpha',
  ]);
  expect(search(filled, removeFilter(acme))).toBe(filled);
});

test('set filters take the place of all, each key once', () => {
  // The cast tells the compiler that both filters exist. Below, the second comes twice and is kept
  // once, at its first place.
  const [first, second] = withBoth.filters as [FilterToken, FilterToken];
  const removed = [acme];
  const set = search(withBoth, {
    type: SEARCH_SET_FILTERS,
    filters: [second, first, second],
    removedFilters: removed,
  });
  expect(set).toMatchObject({ filters: [second, first], removedFilters: removed });
  // Filters without a key count as sharing one, so only ann remains of the two. With no removed
  // filters given, the earlier ones are cleared.
  const keyless = search(set, setFilters([ann, alpha]));
  expect(keyless).toMatchObject({ filters: [ann], removedFilters: [] });
  // A fresh object with equal content must not count as a change.
  expect(search(keyless, setFilters([{ ...ann }]))).toBe(keyless);
});

test('an applied view empties the filters alone', () => {
  const state = { ...withBoth, removedFilters: [acme] };
  expect(search(state, { type: VIEW_APPLIED })).toEqual({ ...state, filters: [] });
  expect(search(DEFAULT_STATE, removeAllFilters())).toBe(DEFAULT_STATE);
});

test('the context is loaded once, and again after the settings were open', () => {
  // Runs the states in order, since each step starts from the one before; a second ready signal
  // after LOADED must change nothing.
  const loading = search(DEFAULT_STATE, { type: SEARCH_CONTEXT_LOAD_START });
  const loaded = search(loading, searchServiceReady());
  expect([loading, loaded].map(({ contextState }) => contextState)).toEqual(['LOADING', 'LOADED']);
  expect(search(loaded, searchServiceReady())).toBe(loaded);
  expect(search(loaded, { type: UNMOUNT_SETTINGS_v2 }).contextState).toBe('UNLOADED');
});
