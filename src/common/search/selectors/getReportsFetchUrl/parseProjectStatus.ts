/*
 * Turns a project status into a single condition. Names in the table map to a field of the reports
 * service, and any name left over means archived. "Draft" and "Confirmed" are instead matched
 * against the project records, when these are given, and sent as a list of project ids.
 */
import type { Project } from '@/libs/types/project';
import { normalize } from '../../../lib/normalize';
import { matchProjectByStatus } from '../../core/filters/lib/matchStatus';
import { toArray } from './toArray';
import type { ReportQueryCondition } from './types';

type Operator = ReportQueryCondition['operator'];
type Values = string | readonly string[];
export type ProjectRecords = Readonly<Record<number, Project>>;

/**
 * The key type admits undefined so that the first value of an empty list can be looked up without
 * a check.
 */
const CONDITIONS = new Map<string | undefined, Pick<ReportQueryCondition, 'field' | 'value'>>([
  ['Mine', { field: 'project_creator_id', value: 'me' }],
  ['Non-billable', { field: 'is_project_non_billable', value: true }],
  ['Billable', { field: 'is_project_non_billable', value: false }],
  ['Tentative', { field: 'is_project_tentative', value: true }],
  ['Active', { field: 'is_project_active', value: true }],
]);

const ARCHIVED = { field: 'is_project_active', value: false };

/** Only the first value counts. */
export const parseProjectStatus = (operator: Operator, val: Values): ReportQueryCondition => {
  // "Archived" has no entry of its own and arrives here through the fallback.
  const { field, value } = CONDITIONS.get(toArray(val)[0]) ?? ARCHIVED;
  return { field, operator, value };
};

/** The reports service has no field for these. */
const STATUSES_OF_RECORDS: readonly (string | undefined)[] = ['Draft', 'Confirmed'];

/** As `parseProjectStatus`, with the projects themselves where a status can't be asked for. */
export const parseProjectStatusByRecords = (
  operator: Operator,
  val: Values,
  projects: ProjectRecords | undefined,
): ReportQueryCondition => {
  const [status] = toArray(val);
  if (!projects || !STATUSES_OF_RECORDS.includes(status)) return parseProjectStatus(operator, val);
  const word = normalize(status);
  // With projects 0 to 3 of statuses 0, 1, 2 and 2, "Confirmed" gives [2, 3] and "Draft" gives
  // [0]. If nothing matches, the empty list is still sent.
  const value = Object.values(projects)
    .filter((project) => matchProjectByStatus(project, {}, word))
    .map(({ project_id }) => project_id);
  return { field: 'project_id', operator, value };
};
