import type { FilterToken, SearchDerivedContext } from '@/libs/types/searchTokens';
import { uniteIds } from '../../helpers/uniteIds';
import { toArray } from './toArray';

/** A filter that the reports service can be asked for. */
export type ReportFilter = FilterToken & {
  /** Of a person filter that means only some of the people of its names. */
  peopleIds?: readonly number[];
};

const getPeopleOperator = (operator = '') => {
  const or = operator.startsWith('|') ? '|' : '';
  const not = operator.endsWith('-') ? '-' : '';
  return or + not;
};

const convertManagerFilterToPeopleFilter = (
  { val, operator }: FilterToken,
  { accountManagedPeople, managers, people }: SearchDerivedContext,
): ReportFilter => {
  const names = toArray(val);
  const managed = uniteIds(
    managers.filter((manager) => names.includes(manager.val)),
    ({ account_id }) => accountManagedPeople[account_id],
  );
  const tokens = people.filter(({ ids }) => ids.some((id) => managed.has(id)));
  return {
    type: 'person',
    val: tokens.map((token) => token.val),
    operator: getPeopleOperator(operator),
    // Others can have the same names.
    peopleIds: tokens.flatMap(({ ids }) => ids.filter((id) => managed.has(id))),
  };
};

const convertToCompatibleTimeoffFilter = (
  filter: FilterToken,
  { timeoffs }: SearchDerivedContext,
): ReportFilter[] => {
  // Reports show all time off unless told otherwise.
  if (!filter.operator) return [];
  return filter.operator.endsWith('-') && timeoffs.length > 0
    ? [{ ...filter, val: timeoffs.map(({ val }) => val) }]
    : [filter];
};

/** Turns filters that only this program knows into others with the same meaning. */
export const convertToSupportedReportsAPIFilters = (
  filters: readonly FilterToken[],
  context: SearchDerivedContext,
): ReportFilter[] =>
  filters.flatMap((filter): ReportFilter[] => {
    if (filter.type === 'manager') return [convertManagerFilterToPeopleFilter(filter, context)];
    return filter.type === 'timeoff' && toArray(filter.val).includes('*')
      ? convertToCompatibleTimeoffFilter(filter, context)
      : [filter];
  });
