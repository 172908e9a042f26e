export { getFullTasksList, getFullTasksMap, getIsScheduleLoading, getTasksMap } from './tasks';
