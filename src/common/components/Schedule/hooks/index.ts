export { getPriority } from './getPriority';
export { getStatus } from './getStatus';
export { sortSuggestions } from './sortSuggestions';
export { useLogAllTasksInTimeRange } from './useLogAllTasksInTimeRange';
export { useProjectColor } from './useProjectColor';
