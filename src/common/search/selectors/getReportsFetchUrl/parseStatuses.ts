/*
 * Turns names of task and time-off statuses into conditions, for a search filter or for the
 * settings of a report. Both parsers read names through readFilter, where a filter's values
 * replace the settings entirely, and then map them to ids. A condition that wouldn't narrow the
 * result is mostly left out, but task statuses are always asked for, to keep drafts under control.
 */
import type { FilterToken } from '@/libs/types/searchTokens';
import { type TaskStatus, TaskStatusEnum } from '@/libs/types/taskStatus';
import { TimeoffStatuses } from '@/libs/types/timeoffStatus';
import { toArray } from './toArray';
import type { ConditionsByName, ReportQueryCondition } from './types';

/** What is read of a filter; report settings have none. */
export type StatusFilter = Pick<FilterToken, 'val' | 'operator'> | null | undefined;

/**
 * A minus anywhere negates, so "|-" does too; a missing operator means "in".
 */
export const getConditionOperator = (operator = ''): ReportQueryCondition['operator'] =>
  operator.includes('-') ? 'nin' : 'in';

/**
 * Without a filter the names come from the settings and the operator is "in".
 */
const readFilter = (filter: StatusFilter, settingValues: readonly string[]) => {
  const values = toArray(filter?.val ?? []);
  return {
    names: values.length > 0 ? values : settingValues,
    operator: getConditionOperator(filter?.operator),
  };
};

/**
 * "Confirmed" and "Scheduled" are two names for the same status.
 */
const TASK_STATUS_IDS = new Map<string, TaskStatus>([
  ['Draft', TaskStatusEnum.Draft],
  ['Tentative', TaskStatusEnum.Tentative],
  ['Confirmed', TaskStatusEnum.Scheduled],
  ['Scheduled', TaskStatusEnum.Scheduled],
  ['Completed', TaskStatusEnum.Complete],
]);

const BILLABLE = new Map([
  ['Billable', true],
  ['Non-Billable', false],
]);

const ALL_BUT_DRAFTS = [
  TaskStatusEnum.Tentative,
  TaskStatusEnum.Scheduled,
  TaskStatusEnum.Complete,
];

/** Drafts are shown only when no other status is named. */
const getShownStatuses = (named: readonly TaskStatus[]): readonly TaskStatus[] => {
  // "Draft" alone gives [0], "Draft" with "Tentative" gives [1], and naming nothing or all three
  // planned statuses gives [1, 2, 3].
  const planned = named.filter((status) => status !== TaskStatusEnum.Draft);
  if (planned.length === 0 && named.length > 0) return [TaskStatusEnum.Draft];
  return planned.length === 1 || planned.length === 2 ? planned : ALL_BUT_DRAFTS;
};

const getTaskStatusCondition = (
  named: readonly TaskStatus[],
  operator: ReportQueryCondition['operator'],
  isDraftProject: boolean,
): ReportQueryCondition => {
  const field = 'task_status_id';
  // For a draft project the named statuses don't matter.
  if (isDraftProject) return { field, operator, value: [TaskStatusEnum.Draft] };
  // An exclusion keeps its list as named, drafts included: "-" with "Draft" and "Tentative" gives
  // nin [0, 1]. If no status is named, as with "-" and "Non-Billable", the minus belongs to the
  // billable condition alone, and the statuses fall back to "in" [1, 2, 3].
  return operator === 'nin' && named.length > 0
    ? { field, operator, value: named }
    : { field, operator: 'in', value: getShownStatuses(named) };
};

export const parseTaskStatus = (
  filter: StatusFilter,
  settingValues: readonly string[] = [],
  isDraftProject = false,
): ConditionsByName => {
  // A report shows drafts only to a filter, or for a project that is one itself.
  const shownByReport = settingValues.filter((name) => name !== 'Draft');
  // Drafts are removed from the settings only, before the two sources meet. Settings of just
  // "Draft" thus name nothing and lead to all statuses but drafts.
  const { names, operator } = readFilter(filter, shownByReport);
  const statuses = names.flatMap((name) => TASK_STATUS_IDS.get(name) ?? []);
  const [isBillable, ...others] = names.flatMap((name) => BILLABLE.get(name) ?? []);
  const conditions: ConditionsByName = {
    task_status_id: getTaskStatusCondition(statuses, operator, isDraftProject),
  };
  // The check is against undefined because false is a real value here. Naming both kinds fills
  // others and leaves the condition out.
  if (isBillable !== undefined && others.length === 0) {
    conditions.is_task_billable = { field: 'is_task_billable', operator, value: isBillable };
  }
  return conditions;
};

const TIMEOFF_STATUS_IDS = new Map<string, number>([
  ['Declined', TimeoffStatuses.DECLINED],
  ['Tentative', TimeoffStatuses.TENTATIVE],
]);

export const parseTimeOffStatus = (
  filter: StatusFilter,
  settingValues: readonly string[] = [],
  timeoffApprovalsEnabled = false,
): ConditionsByName => {
  const { names, operator } = readFilter(filter, settingValues);
  // Any name outside the table counts as approved, "Confirmed" among them.
  const named = names.map((name) => TIMEOFF_STATUS_IDS.get(name) ?? TimeoffStatuses.APPROVED);
  // Without approvals time off can't be declined, so ["Declined", "Tentative"] shrinks to the
  // tentative status.
  const value = timeoffApprovalsEnabled
    ? named
    : named.filter((status) => status !== TimeoffStatuses.DECLINED);
  // All statuses there are need no condition.
  const mostNamed = timeoffApprovalsEnabled ? 2 : 1;
  // There are three statuses with approvals and two without, so "Confirmed" with "Tentative" makes
  // a condition only when approvals are enabled.
  if (value.length === 0 || value.length > mostNamed) return {};
  return { timeoff_status_id: { field: 'timeoff_status_id', operator, value } };
};
