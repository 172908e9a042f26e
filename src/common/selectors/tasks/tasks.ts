/*
 * Selects the tasks that the schedule shows, joins tasks with their projects and tells whether the
 * schedule is still loading. Full tasks are filtered from the stored records, while the joined map
 * starts from all of them, including those from the search.
 */
import { createSelector } from 'reselect';
import type { StoredTask, Task } from '@/libs/types/task';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import { fastDictionary } from '../../lib/fast-object-spread';
import { createRecordFilter } from '../../lib/records/createRecordFilter';
import { isFullTask } from '../../reducers/tasks/taskRecords';
import type { ReduxState } from '../../state/reduxState';
import { getIsProjectPlanView } from '../appInfo/scheduleView';
import { getProjectsMap } from '../projects/projects';
import { getTasksList, getTasksMapRaw } from './getTasksList';

export const getFullTasksList = createSelector([getTasksList], (tasks) => tasks.filter(isFullTask));

/**
 * A new filter is made when the plan view is entered or left, not when tasks change. Number()
 * makes a status held as text compare correctly with the enum.
 */
const selectTasksFilter = createSelector([getIsProjectPlanView], (withDrafts) =>
  createRecordFilter(
    (task: StoredTask): task is Task =>
      isFullTask(task) && (withDrafts || Number(task.status) !== TaskStatusEnum.Draft),
  ),
);

/** What the schedule works with; drafts only in the project plan. */
export const getFullTasksMap = (state: ReduxState) =>
  selectTasksFilter(state)(getTasksMapRaw(state));

type Projects = ReturnType<typeof getProjectsMap>;
export type TaskWithProject = StoredTask & { project: Projects[number] | Record<string, never> };

/** Every task with its project, or an empty record in place of an unknown one. */
export const getTasksMap = createSelector([getTasksList, getProjectsMap], (tasks, projects) => {
  const map = fastDictionary<TaskWithProject>();
  for (const task of tasks) {
    // Copies the task rather than adding to the stored one. The empty record lets readers take a
    // field of project without checking for undefined first.
    map[task.task_id] = { ...task, project: projects[task.project_id] ?? {} };
  }
  return map;
});

/**
 * Any load state other than 'LOADED' counts as loading, and one unfinished part is enough.
 */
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
