import { deepEqual } from 'fast-equals';
import type { FilterToken } from '@/libs/types/searchTokens';
import type { SearchAddFiltersAction } from '../../actions/search/actionRecords';
import { getFilterKey } from '../../search/helpers/getFilterKey';

type Filters = readonly FilterToken[];

/** Of the tokens with one key, the first; those without a key count as having the same. */
export const withoutRepeatedKeys = (filters: Filters): FilterToken[] => {
  const keys = new Set<string | undefined>();
  return filters.filter(({ key }) => !keys.has(key) && keys.add(key));
};

export const addFilters = (
  filters: Filters,
  { filters: added = [], editingFilterIndex }: SearchAddFiltersAction,
): FilterToken[] => {
  const changed =
    editingFilterIndex === undefined
      ? [...filters, ...added]
      : filters.map((filter, index) => (index === editingFilterIndex && added[0]) || filter);
  return changed.map((filter, index) => {
    const { type, val, operator } = filter;
    return { type, val, operator, key: getFilterKey(index, filter) };
  });
};

const isSameFilter = (a: FilterToken, b: FilterToken) =>
  a.type === b.type && a.operator === b.operator && deepEqual([a.val].flat(), [b.val].flat());

/** The others keep their keys, so that the search bar knows them again. */
export const removeFilter = (filters: Filters, removed: FilterToken): FilterToken[] =>
  withoutRepeatedKeys(filters.filter((filter) => !isSameFilter(filter, removed)));
