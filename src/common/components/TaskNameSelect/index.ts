export { TaskNameLabel } from './TaskNameLabel';
export { type TaskNameChange, TaskNameSelect, type TaskNameSelectHandle } from './TaskNameSelect';
