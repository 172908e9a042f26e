/*
 * Decides which records of a kind pass a list of filter tokens and gathers their ids. The tokens
 * become groups of tests, and a record passes when it meets all tests of at least one group. The
 * exported filters are one function, each bound to a kind and to the field that holds its id.
 */
import type { FilterToken } from '@/libs/types/searchTokens';
import { type AppliedFilter, getAppliedFiltersGroups } from './core/getAppliedFiltersGroups';
import { notOperatorAccepted } from './core/notOperatorAccepted';
import type { FilterContext, FilterEntities, FilterKind } from './core/types';
import { isNot } from './helpers/operators';

export type FilterTest<Entity> = (entity: Entity) => boolean;

/** Nothing for a filter that every record passes. */
const toTest = <Kind extends FilterKind>(
  kind: Kind,
  { matcher, operator, type, values }: AppliedFilter<FilterEntities[Kind]>,
): FilterTest<FilterEntities[Kind]> | [] => {
  // The empty array vanishes in the flatMap of createFilterTest, so such a filter leaves no test
  // behind. Only 'me' counts without values.
  if (matcher.forceMatch || (values.length === 0 && type !== 'me')) return [];
  if (!isNot(operator)) return (entity) => matcher.matches(entity);
  // A negated filter turns the match around only for records that notOperatorAccepted admits; the
  // others pass.
  return (entity) => !notOperatorAccepted(type, entity, kind) || !matcher.matches(entity);
};

/** Tells which records pass the filters; what the filters name is looked up at the first record. */
export const createFilterTest = <Kind extends FilterKind>(
  kind: Kind,
  context: FilterContext,
  filters: readonly FilterToken[],
): FilterTest<FilterEntities[Kind]> => {
  const groups = getAppliedFiltersGroups(kind, filters, context).map((group) =>
    group.flatMap((filter) => toTest(kind, filter)),
  );
  // A group whose filters have all dropped out accepts every record, since every() is true for an
  // empty list.
  return (entity) => groups.some((tests) => tests.every((test) => test(entity)));
};

/** The ids of the records that pass, in the order of the records. */
export const getFilteredData = <Kind extends FilterKind, Id>(
  kind: Kind,
  context: FilterContext,
  data: readonly (FilterEntities[Kind] | undefined)[],
  filters: readonly FilterToken[] | undefined,
  getEntityId: (entity: FilterEntities[Kind]) => Id,
): ReadonlySet<Id> => {
  const isMatch = createFilterTest(kind, context, filters ?? []);
  const ids = new Set<Id>();
  for (const entity of data) if (entity && isMatch(entity)) ids.add(getEntityId(entity));
  return ids;
};

export type Filter<Entity, Id> = (
  context: FilterContext,
  data: readonly (Entity | undefined)[],
  filters?: readonly FilterToken[],
) => ReadonlySet<Id>;

const createFilter =
  <Kind extends FilterKind, Id>(
    kind: Kind,
    getEntityId: (entity: FilterEntities[Kind]) => Id,
  ): Filter<FilterEntities[Kind], Id> =>
  (context, data, filters) =>
    getFilteredData(kind, context, data, filters, getEntityId);

export const forPeople = createFilter('people', ({ people_id }) => people_id);
export const forProjects = createFilter('projects', ({ project_id }) => project_id);
export const forTasks = createFilter('tasks', ({ task_id }) => task_id);
/**
 * The set holds strings, so the time off with id 7 is asked for as '7'.
 */
export const forTimeoffs = createFilter('timeoffs', ({ timeoff_id }) => String(timeoff_id));
export const forLoggedTimes = createFilter('loggedTimes', ({ logged_time_id }) => logged_time_id);
