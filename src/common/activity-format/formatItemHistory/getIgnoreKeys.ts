import type { ActivityRecord } from '@/libs/types/activityRecord';
import type { ActivityFormatOptions, ActivityUser } from '../types';
import {
  ignorableKeys,
  ignorablePeopleKeys,
  ignorableProjectKeys,
  ignorableTaskKeys,
  peopleBudgetKeys,
  projectBudgetKeys,
} from './ignorableKeys';

/** Older records spell the names in one word: "taskMetaId" for "task_meta_id". */
const inBothForms = (keys: string[]) =>
  keys.flatMap((key) => [key, key.replaceAll('_', '').toLowerCase()]);

const BASE = inBothForms(ignorableKeys);
const PROJECT = inBothForms(ignorableProjectKeys);
const PEOPLE = inBothForms(ignorablePeopleKeys);
const TASK = inBothForms(ignorableTaskKeys);
const PROJECT_BUDGET = inBothForms(projectBudgetKeys);
const PEOPLE_BUDGET = inBothForms(peopleBudgetKeys);

/** The fields whose changes an item's own history tells, but no feed. */
export const getHistoryIgnoreKeys = (
  type: string,
  user: ActivityUser | null | undefined,
): string[] => (type === 'timeoff' && user?.timeoff_approvals ? ['status'] : []);

/** The fields, in lower case, whose changes aren't shown. */
export const getIgnoreKeys = (
  type: string,
  user: ActivityUser | null | undefined,
  options: ActivityFormatOptions,
  beforeData: ActivityRecord['before_data'],
): string[] => {
  const seesBudgets = Boolean(user?.budget_rights);
  switch (type) {
    case 'project':
    case 'phase':
      return [
        ...PROJECT,
        ...(seesBudgets ? [] : PROJECT_BUDGET),
        // The status says it already.
        ...(beforeData && 'status' in beforeData ? ['tentative'] : []),
      ];
    case 'people':
      return seesBudgets ? PEOPLE : [...PEOPLE, ...PEOPLE_BUDGET];
    case 'task':
      return TASK;
    case 'timeoff':
      return options.skipIgnoredHistoryItems
        ? [...getHistoryIgnoreKeys(type, user), ...BASE]
        : BASE;
    default:
      return BASE;
  }
};
