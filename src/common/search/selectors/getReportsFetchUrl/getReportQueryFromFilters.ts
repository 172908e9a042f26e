/*
 * Translates search filters into the parameters of a report request. Filters are first unfolded
 * into supported ones, then each yields conditions that gather in blocks. Conditions within a
 * block must all hold, while the blocks are alternatives. The report's settings join last because
 * they give way to what the filters already ask.
 */
import type { FilterToken, SearchDerivedContext } from '@/libs/types/searchTokens';
import { normalize } from '../../../lib/normalize';
import { addGlobalFilters } from './addGlobalFilters';
import { parsePersonType } from './parsePersonType';
import { type ProjectRecords, parseProjectStatusByRecords } from './parseProjectStatus';
import { getConditionOperator, parseTaskStatus, parseTimeOffStatus } from './parseStatuses';
import { getAsQuerystringTuple } from './reportsUrl';
import { toArray } from './toArray';
import type {
  ConditionsByName,
  QueryPair,
  ReportQuery,
  ReportQueryCondition,
  ReportSettings,
} from './types';
import { convertToSupportedReportsAPIFilters, type ReportFilter } from './unfoldFilters';

type Sources = {
  context: SearchDerivedContext;
  settings: ReportSettings;
  projects: ProjectRecords | undefined;
};

/** Stands for the lack of a record. */
const NO_ID = -1;

/**
 * The names only serve to merge and compare conditions; the query itself needs just the values.
 */
const listConditions = (conditions: ConditionsByName) =>
  Object.values(conditions).filter((condition) => condition !== undefined);

const getConditions = (
  filter: ReportFilter,
  { context, settings, projects }: Sources,
): ReportQueryCondition[] => {
  const values = toArray(filter.val);
  const operator = getConditionOperator(filter.operator);
  const condition = (field: string, value: ReportQueryCondition['value']) => [
    { field, operator, value },
  ];
  // Compares exactly, so "acme" doesn't find "Acme". The resulting empty list is still sent as a
  // condition rather than dropped.
  const isNamed = ({ val }: { val: string }) => values.includes(val);

  switch (filter.type) {
    // A department token without an id, such as "None", becomes -1: "Web" with id 4 and "None"
    // give [4, -1].
    case 'department':
      return condition(
        'department_id',
        context.departments.filter(isNamed).map(({ id }) => id ?? NO_ID),
      );
    case 'client':
      return condition(
        'client_id',
        context.clients.filter(isNamed).map(({ id }) => id),
      );
    // An unfolded manager filter brings its own ids, which must win over the names because other
    // people can share them. Even an empty list of ids counts as given.
    case 'person':
      return condition(
        'people_id',
        filter.peopleIds ?? context.people.filter(isNamed).flatMap(({ ids }) => ids),
      );
    case 'projectOwner':
      return condition(
        'project_creator_id',
        context.projectOwners.filter(isNamed).flatMap(({ accountIds }) => accountIds),
      );
    // Project names are compared in normalized form, so "SITE" finds "Site". A token without ids
    // stands for having no project: "Site" with ids 10 and 11 plus "None" give [10, 11, -1].
    case 'project': {
      const names = new Set(values.map(normalize));
      const tokens = context.projects.filter(({ normalizedVal }) => names.has(normalizedVal));
      return condition(
        'project_id',
        tokens.flatMap(({ ids }) => (ids.length > 0 ? ids : [NO_ID])),
      );
    }
    case 'phase':
      return condition(
        'phase_id',
        context.phases.filter(isNamed).flatMap(({ ids }) => ids),
      );
    // "None" in first place asks for a missing role by id; otherwise job titles are matched by
    // their text.
    case 'jobTitle':
      return values[0] === 'None' ? condition('role_id', [NO_ID]) : condition('job_title', values);
    // Only the filter is passed here; status settings join later, in addGlobalFilters.
    case 'taskStatus':
      return listConditions(parseTaskStatus(filter));
    case 'timeoffStatus':
      return listConditions(
        parseTimeOffStatus(filter, undefined, settings.timeoffApprovalsEnabled),
      );
    case 'personType':
      return listConditions(parsePersonType(filter));
    case 'projectStatus':
      return [parseProjectStatusByRecords(operator, values, projects)];
    case 'task':
      return condition('task_meta_name', values);
    case 'projectTag':
      return condition('project_tag_name', values);
    case 'personTag':
      return condition('people_tag_name', values);
    case 'timeoff':
      return condition('timeoff_type_name', values);
    // Types unknown here, such as "contains", add no condition.
    default:
      return [];
  }
};

/** The parameters that ask the reports service for what the filters and the report show. */
export const getReportQueryFromFilters = (
  searchFilters: readonly FilterToken[],
  searchContext: SearchDerivedContext,
  settings: ReportSettings,
  meFilter: boolean,
  projects?: ProjectRecords,
): QueryPair[] => {
  const sources = { context: searchContext, settings, projects };
  const blocks: ReportQuery = [[]];
  for (const filter of convertToSupportedReportsAPIFilters(searchFilters, searchContext)) {
    // The new block opens before the filter's own conditions are added, so they land in it. A
    // filter that yields no conditions still splits the query, and a leading "|" leaves the first
    // block empty.
    if (filter.operator?.includes('|')) blocks.push([]);
    blocks.at(-1)?.push(...getConditions(filter, sources));
  }
  // Empty blocks must go before the settings join. Otherwise one would end up holding settings
  // alone and, as an alternative, let through everything the report shows, whatever the other
  // blocks ask.
  const queries = blocks.filter((block) => block.length > 0);
  addGlobalFilters(queries, settings, meFilter);
  return getAsQuerystringTuple(queries, settings);
};
