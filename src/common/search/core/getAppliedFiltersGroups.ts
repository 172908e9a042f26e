/*
 * Turns a flat list of filter tokens into groups, each token with its folded values and a matcher
 * for the given kind of record. When only the user's own records are wanted, filters on people are
 * left out and every group is made to hold a "me" filter.
 */
import type { FilterToken } from '@/libs/types/searchTokens';
import { normalize } from '../../lib/normalize';
import { PERSON_RELATED_TYPES } from '../helpers/constants';
import { isOr } from '../helpers/operators';
import { getFilterMatcher } from './filters';
import type { FilterContext, FilterEntities, FilterKind, FilterUser } from './types';

export type AppliedFilter<Entity> = Omit<FilterToken, 'val'> & {
  /** Folded. */
  values: readonly string[];
  matcher: { readonly forceMatch: boolean; matches: (entity: Entity) => boolean };
};

const getMeFilterValues = ({ people_id }: FilterUser): string[] =>
  people_id ? [String(people_id)] : [];

/**
 * A "me" token takes its value from the user and ignores its own val; without a people_id it has
 * no values.
 */
const getFilterValues = ({ type, val }: FilterToken, user: FilterUser): string[] =>
  type === 'me' ? getMeFilterValues(user) : [val].flat().map(normalize);

/** A record passes that passes all filters of any group. */
export const getAppliedFiltersGroups = <Kind extends FilterKind>(
  kind: Kind,
  filters: readonly FilterToken[],
  context: FilterContext,
): AppliedFilter<FilterEntities[Kind]>[][] => {
  type Group = AppliedFilter<FilterEntities[Kind]>[];
  const { me, user } = context;
  const apply = (token: FilterToken): Group[number] => {
    const values = getFilterValues(token, user);
    return { ...token, values, matcher: getFilterMatcher(kind, context, token.type, values) };
  };

  let group: Group = [];
  // The first group is there even without filters, so that the "me" filter has a group to join.
  const groups = [group];
  for (const token of filters) {
    // Who looks at their own work only has no use for filters of people.
    if (me && PERSON_RELATED_TYPES.includes(token.type)) continue;
    // The first token kept never opens a group, whatever its operator, so no group is left empty
    // between others. A, or B, C gives [A] and [B, C].
    if (group.length > 0 && isOr(token.operator)) {
      group = [];
      groups.push(group);
    }
    group.push(apply(token));
  }
  if (!me) return groups;

  const meFilter = apply({ type: 'me', val: [] });
  // Added to each group, because a single group without it would let other people's records
  // through.
  return groups.map((filters) =>
    filters.some(({ type }) => type === 'me') ? filters : [...filters, meFilter],
  );
};
