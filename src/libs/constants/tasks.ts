/**
 * Fixed codes for the state, allocation and editing of schedule entries. `Draft` and `Hours` are
 * 0, so a check for a missing value must not rely on truthiness.
 */
export const TaskStatusEnum = {
  Draft: 0,
  Tentative: 1,
  Scheduled: 2,
  Complete: 3,
} as const;

export enum AllocationType {
  Hours = 0,
  HoursWithFixedDuration = 1,
}

/** The kinds of schedule entry that share one editor. */
export const TaskMode = {
  Task: 'task',
  Timeoff: 'timeoff',
  Status: 'status',
} as const;
/**
 * A union of the texts themselves, so a plain 'task' is accepted where an enum would demand its
 * member.
 */
export type TaskMode = (typeof TaskMode)[keyof typeof TaskMode];

export const TaskEditMode = {
  ADD_EDIT: 'addEdit',
  INSERT: 'insert',
  SPLIT: 'split',
  REPLACE: 'replace',
  COMPLETE: 'complete',
  DELETE: 'delete',
  LINK: 'link',
  LOG_TIME: 'log_time',
} as const;
export type TaskEditMode = (typeof TaskEditMode)[keyof typeof TaskEditMode];
