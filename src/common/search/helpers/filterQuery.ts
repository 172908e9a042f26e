/*
 * Reads filters from a page address and writes them back. Reading splits the text into pairs,
 * finds the type by its current or older name, then takes off the operator and decodes the values.
 */
import type { FilterToken } from '@/libs/types/searchTokens';
import { OLD_TYPE_TO_TYPE, TYPES } from './constants';
import { getFilterKey } from './getFilterKey';
import { customEncodeString, getValueAndOpFromEncodedStr } from './getValueAndOpFromStr';

const KNOWN_TYPES: ReadonlySet<string> = new Set(TYPES);

const decode = (text: string) => decodeURIComponent(customEncodeString(text));

/** Nothing for a value that can't be decoded. */
const readPair = (type: string, raw: string): FilterToken | undefined => {
  try {
    const { operator, val } = getValueAndOpFromEncodedStr(raw);
    // Split before decoding, so "Ann,Bob%2C%20Jr" gives "Ann" and "Bob, Jr" rather than three
    // names.
    const [first = '', ...others] = val.split(',').map(decode);
    // A single value comes back as plain text, even if it was written from a list of one.
    return { type, val: others.length > 0 ? [first, ...others] : first, operator };
  } catch {
    return undefined;
  }
};

/** The filters of a page address; everything else in it is passed over. */
export const getFiltersFromQueryString = (qs: string | null | undefined): FilterToken[] => {
  const filters: FilterToken[] = [];
  for (const pair of (qs ?? '').replace(/^\?/, '').split('&')) {
    // A pair without "=" leaves raw undefined and is skipped, while "project=" gives a filter with
    // an empty value.
    const [key = '', raw] = pair.split('=');
    const type = KNOWN_TYPES.has(key) ? key : OLD_TYPE_TO_TYPE[key];
    const filter = type && raw !== undefined ? readPair(type, raw) : undefined;
    if (filter) filters.push({ ...filter, key: getFilterKey(filters.length, filter) });
  }
  return filters;
};

export const getQueryStringFromFilters = (filters: readonly FilterToken[]): string =>
  filters
    .map(({ type, operator = '', val }) => {
      // Each value is encoded before the join, so that only separating commas stay bare.
      const values = [val].flat().map(encodeURIComponent);
      return `${type}=${operator}${values.join()}`;
    })
    .join('&');
