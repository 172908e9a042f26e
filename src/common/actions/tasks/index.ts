export { cleanUpRepeatState } from '../../lib/scheduled/cleanUpRepeatState';
export * from './actionTypes';
export {
  deleteTask,
  insertTask,
  replaceTask,
  replaceTaskSuccess,
  updateLinkedTasks,
} from './changeSchedule';
export { handleTaskBillableStatusChange } from './handleTaskBillableStatusChange';
export { fetchLinkedEntities, fetchTask, fetchTasks, fetchTasksWithDates } from './loadTasks';
export { splitTask } from './splitTask';
export { formatTaskForCreateRequest, formatTaskForRequest } from './taskRequest';
export {
  startUpdateTask,
  updateTask,
  updateTaskFailure,
  updateTaskSuccess,
} from './updateTask';
