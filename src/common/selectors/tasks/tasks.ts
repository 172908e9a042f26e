import { createSelector } from 'reselect';
import type { StoredTask, Task } from '@/libs/types/task';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import { fastDictionary } from '../../lib/fast-object-spread';
import { filterAndKeyBy } from '../../lib/keyBy';
import type { ReduxState } from '../../store/reduxState';
import { getIsProjectPlanView } from '../appInfo/scheduleView';
import { getProjectsMap } from '../projects/projects';
import { getTasksList } from './getTasksList';

export const getFullTasksList = createSelector([getTasksList], (tasks) =>
  tasks.filter((task): task is Task => task.data_type === 'full'),
);

/** What the schedule works with; drafts only in the project plan. */
export const getFullTasksMap = createSelector(
  [getFullTasksList, getIsProjectPlanView],
  (tasks, withDrafts) =>
    filterAndKeyBy(
      tasks,
      'task_id',
      ({ status }) => withDrafts || Number(status) !== TaskStatusEnum.Draft,
    ),
);

// The projects' selectors read other kinds of records, so theirs is looked up at each call.
const selectProjects = (state: ReduxState) => getProjectsMap(state);

type Projects = ReturnType<typeof selectProjects>;
export type TaskWithProject = StoredTask & { project: Projects[number] | Record<string, never> };

/** Every task with its project, or an empty record in place of an unknown one. */
export const getTasksMap = createSelector([getTasksList, selectProjects], (tasks, projects) => {
  const map = fastDictionary<TaskWithProject>();
  for (const task of tasks) {
    map[task.task_id] = { ...task, project: projects[task.project_id] ?? {} };
  }
  return map;
});

export const getIsScheduleLoading = ({
  oneOffs,
  people,
  search,
  tasks,
  timeoffs,
}: Pick<ReduxState, 'oneOffs' | 'people' | 'search' | 'tasks' | 'timeoffs'>): boolean =>
  search.contextState !== 'LOADED' ||
  people.loadState !== 'LOADED' ||
  tasks.isLoading ||
  timeoffs.isLoading ||
  oneOffs.loadState !== 'LOADED';
