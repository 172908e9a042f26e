export * from '@/common/actions/tasks';
export { createTask } from './createTask';
