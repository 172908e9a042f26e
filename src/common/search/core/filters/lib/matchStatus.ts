/*
 * Decides whether a single task, time off, person or project fits the status or type word of a
 * filter. Words are compared exactly with lower-case ones, so callers have to fold them first. A
 * word that a function doesn't know matches nothing.
 */
import { type Person, PersonType } from '@/libs/types/person';
import { type Project, ProjectStatus } from '@/libs/types/project';
import type { Task } from '@/libs/types/task';
import { type TaskStatus, TaskStatusEnum } from '@/libs/types/taskStatus';
import type { StoredTimeoff } from '@/libs/types/timeoff';
import { TimeoffStatuses } from '@/libs/types/timeoffStatus';
import type { FilterUser } from '../../types';

/** What filters call the statuses of tasks. */
export const TASK_STATUS_WORDS: Readonly<Record<TaskStatus, string>> = {
  [TaskStatusEnum.Draft]: 'draft',
  [TaskStatusEnum.Tentative]: 'tentative',
  [TaskStatusEnum.Scheduled]: 'confirmed',
  [TaskStatusEnum.Complete]: 'completed',
};

/**
 * Billable and non-billable are read from a flag of their own, so they are handled before the
 * table of statuses. That table maps Scheduled to "confirmed", so a scheduled task passes for
 * "confirmed" but not for "scheduled".
 */
export const matchTaskByStatus = (
  { billable, status }: Pick<Task, 'billable' | 'status'>,
  value: string,
): boolean => {
  switch (value) {
    case 'billable':
      return Boolean(billable);
    case 'non-billable':
      return !billable;
    default:
      return TASK_STATUS_WORDS[status] === value;
  }
};

/** Never matches the public holidays of a region, nor what only the search knows of. */
export const matchTimeoffByStatus = (
  timeoff: StoredTimeoff | undefined,
  { timeoff_approvals }: Pick<FilterUser, 'timeoff_approvals'>,
  value: string,
): boolean => {
  if (!timeoff || timeoff.data_type === 'search') return false;
  const { region_holiday_id, status, timeoff_type_id } = timeoff;
  if (!timeoff_type_id || region_holiday_id) return false;
  // The user's timeoff_approvals setting picks which of two words can match: with it on,
  // "confirmed" finds nothing, and with it off, "approved" finds nothing. Declined and tentative
  // don't depend on it.
  switch (value) {
    case 'declined':
      return status === TimeoffStatuses.DECLINED;
    case 'tentative':
      return status === TimeoffStatuses.TENTATIVE;
    case 'approved':
      return status === TimeoffStatuses.APPROVED && timeoff_approvals;
    case 'confirmed':
      return status === TimeoffStatuses.CONFIRMED && !timeoff_approvals;
    default:
      return false;
  }
};

export const matchPersonByType = (
  { employee_type, people_type_id }: Pick<Person, 'employee_type' | 'people_type_id'>,
  value: string,
): boolean => {
  // Placeholders are kept out of the working-time words: one with employee_type 1 passes for
  // "placeholder" but not for "full-time".
  const isPlaceholder = people_type_id === PersonType.PLACEHOLDER;
  switch (value) {
    case 'employee':
      return people_type_id === PersonType.EMPLOYEE;
    case 'contractor':
      return people_type_id === PersonType.CONTRACTOR;
    case 'placeholder':
      return isPlaceholder;
    case 'full-time':
      return !isPlaceholder && employee_type === 1;
    case 'part-time':
      return !isPlaceholder && employee_type === 0;
    default:
      return false;
  }
};

export const matchProjectByStatus = (
  {
    active,
    non_billable,
    project_manager,
    status,
  }: Pick<Project, 'active' | 'non_billable' | 'project_manager' | 'status'>,
  { account_id }: Pick<FilterUser, 'account_id'>,
  value: string,
): boolean => {
  // Here "scheduled" and "confirmed" mean the same status, unlike for tasks. A missing active flag
  // counts as archived, and "mine" compares the project manager with the user's account_id, not
  // the people_id.
  switch (value) {
    case 'billable':
      return !non_billable;
    case 'non-billable':
      return Boolean(non_billable);
    case 'tentative':
      return status === ProjectStatus.Tentative;
    case 'scheduled':
    case 'confirmed':
      return status === ProjectStatus.Confirmed;
    case 'draft':
      return status === ProjectStatus.Draft;
    case 'active':
      return Boolean(active);
    case 'archived':
      return !active;
    case 'mine':
      return project_manager === account_id;
    default:
      return false;
  }
};
