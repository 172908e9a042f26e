/*
 * Passes the status values on and derives their union type from them, so a value added to the
 * constant widens `TaskStatus` too.
 */
import { TaskStatusEnum } from '../constants/tasks';

export { TaskStatusEnum };
export type TaskStatus = (typeof TaskStatusEnum)[keyof typeof TaskStatusEnum];

export const TaskStatusDescription = {
  Confirmed: 'Confirmed',
  Tentative: 'Tentative',
  Completed: 'Completed',
} as const;
export type TaskStatusDescription =
  (typeof TaskStatusDescription)[keyof typeof TaskStatusDescription];
