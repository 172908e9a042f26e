/*
 * Keeps the search names that have no record behind them and turns them into ids by their place in
 * a list. The same lists feed the items that a search offers and the marks that records carry, so
 * the two sides meet on equal ids. The tables at the end lead from stored status values to these
 * names.
 */
import { PersonType } from '@/libs/constants/people';
import { ProjectStatus } from '@/libs/types/project';
import type { RemoteItem } from '@/libs/types/remoteSearch';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import { TimeoffStatuses } from '@/libs/types/timeoffStatus';

/**
 * Order is part of the data: moving a name changes its id.
 */
const names = {
  peopleType: ['Employee', 'Contractor', 'Placeholder', 'Full-time', 'Part-time'],
  projectStatus: [
    'Billable',
    'Non-billable',
    'Active',
    'Archived',
    'Draft',
    'Tentative',
    'Confirmed',
  ],
  taskStatus: ['Billable', 'Non-Billable', 'Draft', 'Tentative', 'Confirmed', 'Completed'],
  timeOffStatus: ['Approved', 'Confirmed', 'Declined', 'Tentative'],
} as const;

type FixedType = keyof typeof names;

/** Kinds that no record stands behind; a name's place is its id. */
export const FIXED_ITEMS: readonly RemoteItem[] = Object.entries(names).flatMap(([type, list]) =>
  list.map((name, index) => ({ id: index + 1, name, type: type as FixedType })),
);

/**
 * The type of `name` keeps out names missing from the list, for which `indexOf` would lead to id
 * 0. 'Completed' in `taskStatus` gives "taskStatus:6".
 */
export const fixedMark = <Type extends FixedType>(
  type: Type,
  name: (typeof names)[Type][number],
): string => `${type}:${(names[type] as readonly string[]).indexOf(name) + 1}`;

export const PERSON_TYPE_NAMES = {
  [PersonType.EMPLOYEE]: 'Employee',
  [PersonType.CONTRACTOR]: 'Contractor',
  [PersonType.PLACEHOLDER]: 'Placeholder',
} as const;

export const PROJECT_STATUS_NAMES = {
  [ProjectStatus.Draft]: 'Draft',
  [ProjectStatus.Tentative]: 'Tentative',
  [ProjectStatus.Confirmed]: 'Confirmed',
} as const;

export const TASK_STATUS_NAMES = {
  [TaskStatusEnum.Draft]: 'Draft',
  [TaskStatusEnum.Tentative]: 'Tentative',
  [TaskStatusEnum.Scheduled]: 'Confirmed',
  [TaskStatusEnum.Complete]: 'Completed',
} as const;

/**
 * Lists, because an approved time off is found under two names.
 */
export const TIMEOFF_STATUS_NAMES = {
  [TimeoffStatuses.DECLINED]: ['Declined'],
  [TimeoffStatuses.TENTATIVE]: ['Tentative'],
  [TimeoffStatuses.APPROVED]: ['Approved', 'Confirmed'],
} as const;
