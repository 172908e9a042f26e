/*
 * Turns saved searches, keyed by name, into tokens that carry their own filters. A search stored
 * as a list is copied token by token; one stored as a record of values by type is split by
 * operator and normalized. Malformed parts drop out instead of throwing, and a missing collection
 * gives an empty list.
 */
import type { SavedSearches } from '@/libs/types/savedSearches';
import type { SavedFilterToken, SavedSearchFilterToken } from '@/libs/types/searchTokens';
import { normalize } from '../../lib/normalize';
import { OLD_TYPE_TO_TYPE } from './constants';
import { getValueAndOpFromStr } from './getValueAndOpFromStr';

type SavedSearch = SavedSearches[string];

const isText = (value: unknown) => typeof value === 'string';

/** Plain values are alternatives of one condition; each value with an operator is one of its own. */
const parsePreKestovaSavedSearchToFilters = (
  val: string | string[],
  oldType: string,
): SavedFilterToken[] => {
  const texts = [val].flat();
  // One value that isn't text discards the whole condition, since the rest would mean something
  // else without it.
  if (!texts.every(isText)) return [];

  const type = OLD_TYPE_TO_TYPE[oldType];
  const values = texts.map(getValueAndOpFromStr);
  // For ["Alpha", "-Gamma"] this yields only Gamma with "-"; Alpha is handled below and goes first
  // in the result.
  const filters = values
    .filter(({ operator }) => operator)
    .map(
      ({ operator, val: value }): SavedFilterToken => ({
        type,
        val: value,
        normalizedVal: normalize(value),
        operator: operator === '+' ? '' : operator,
      }),
    );

  const [first, ...others] = values.filter(({ operator }) => !operator).map((value) => value.val);
  if (first === undefined) return filters;
  // A single plain value stays a text; only two or more become a list, and normalizedVal takes the
  // same form.
  const plain = others.length > 0 ? [first, ...others] : first;
  const normalizedVal = Array.isArray(plain) ? plain.map(normalize) : normalize(plain);
  return [{ type, val: plain, normalizedVal, operator: '' }, ...filters];
};

/** Reads what the service keeps as text, so that one unsound entry doesn't hide the others. */
const toFilters = (savedSearch: SavedSearch | null): SavedFilterToken[] => {
  if (Array.isArray(savedSearch)) {
    // The truthiness check is needed because typeof null is "object" too, and destructuring null
    // would throw.
    return savedSearch
      .filter((filter) => filter && typeof filter === 'object')
      .map(({ type, val, operator = '' }) => ({ type, val, operator }));
  }
  return Object.entries(savedSearch ?? {}).flatMap(([oldType, val]) =>
    parsePreKestovaSavedSearchToFilters(val, oldType),
  );
};

export const savedSearchesToFilters = (
  savedSearches: SavedSearches | null | undefined,
): SavedSearchFilterToken[] =>
  Object.entries(savedSearches ?? {}).map(([name, savedSearch]) => ({
    type: 'savedSearch',
    val: name,
    normalizedVal: normalize(name),
    filters: toFilters(savedSearch),
  }));
