export * from '@/common/actions/tasks';
export { createTask } from './createTask';
export { createTaskAndStartTimer } from './createTaskAndStartTimer';
export { prepareTaskStatusUpdatePayload } from './prepareTaskStatusUpdatePayload';
export { updateTaskStatusForRepeatingTask } from './updateTaskStatus';
