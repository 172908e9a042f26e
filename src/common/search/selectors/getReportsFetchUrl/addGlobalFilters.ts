/*
 * Turns a report's settings into conditions and appends them, in place, to each block of the
 * query. Conditions are keyed by name, and one that a block already has as a field is left out
 * there, so search filters win over settings.
 */
import { ProjectStatus } from '@/libs/types/project';
import { parsePersonType } from './parsePersonType';
import { parseTaskStatus, parseTimeOffStatus } from './parseStatuses';
import type { ConditionsByName, ReportQuery, ReportQueryCondition, ReportSettings } from './types';

const parseGlobalQueries = (settings: ReportSettings, meFilter: boolean): ConditionsByName => {
  // The parsers get null for the filter, so they read the setting values and use the operator
  // "in". A missing or empty list spreads undefined or 0, which adds nothing.
  const { activeMode, activeTeamModes, project, taskStatus, timeOffStatus } = settings;
  return {
    ...(taskStatus?.length &&
      parseTaskStatus(null, taskStatus, project?.status === ProjectStatus.Draft)),
    ...(timeOffStatus?.length &&
      parseTimeOffStatus(null, timeOffStatus, settings.timeoffApprovalsEnabled)),
    ...(activeTeamModes?.length && parsePersonType(null, activeTeamModes)),
    ...((activeMode === 0 || activeMode === 1) && {
      is_people_active: { field: 'is_people_active', operator: 'in', value: activeMode === 1 },
    }),
    // Its name is no field's, so that it joins a block that names people already.
    ...(meFilter && { people_ids: { field: 'people_id', operator: 'in', value: ['me'] } }),
  };
};

/** Adds to each block what the report asks for and the block doesn't settle itself. */
export const addGlobalFilters = (
  queries: ReportQuery,
  settings: ReportSettings,
  meFilter: boolean,
): void => {
  const conditions = Object.entries(parseGlobalQueries(settings, meFilter)) as [
    string,
    ReportQueryCondition,
  ][];
  // A report without filters still needs one block to carry its settings.
  if (queries.length === 0) queries.push([]);
  for (const block of queries) {
    // Settling goes field by field: a block with its own task_status_id can still receive
    // is_task_billable from the settings.
    const settled = new Set(block.map(({ field }) => field));
    block.push(
      ...conditions.filter(([name]) => !settled.has(name)).map(([, condition]) => condition),
    );
  }
};
