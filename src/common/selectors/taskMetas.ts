import { deepEqual } from 'fast-equals';
import { createSelector } from 'reselect';
import type { TaskMeta } from '@/libs/types/taskMeta';
import { stringCompare } from '@/libs/utils/stringCompare';
import { isTaskMetaUserCreated } from '../lib/scheduleUtils';
import type { ReduxState } from '../state/reduxState';

type State = Pick<ReduxState, 'taskMetas'>;
type TaskMetasMap = State['taskMetas']['taskMetas'];
type Id = number | string | null | undefined;

const NO_TASK_METAS: readonly TaskMeta[] = [];

export const toMetaOption = (meta: TaskMeta) => ({
  billable: meta.billable,
  budget: meta.budget,
  max_integration_status: meta.max_integration_status,
  min_integration_status: meta.min_integration_status,
  count_logged_time: meta.count_logged_time,
  count_tasks: meta.count_tasks,
  phase_id: meta.phase_id,
  project_id: meta.project_id,
  task_meta_id: meta.task_meta_id,
  task_name: meta.task_name ?? '',
});

export type TaskMetaOption = ReturnType<typeof toMetaOption>;

const getSortKey = ({ task_name }: TaskMetaOption) => task_name.toLowerCase();

/**
 * The names to offer for a project's phase, or for the project itself. One that a calendar
 * integration made is offered only to the record that has it.
 */
export const getTaskMetasOptions = createSelector(
  [
    (taskMetas: TaskMetasMap, projectId: Id) => taskMetas[Number(projectId)] ?? NO_TASK_METAS,
    (_taskMetas: TaskMetasMap, _projectId: Id, phaseId?: Id) => Number(phaseId || 0),
    (_taskMetas: TaskMetasMap, _projectId: Id, _phaseId?: Id, originalName?: string | null) =>
      originalName,
  ],
  (taskMetas, phaseId, originalName): TaskMetaOption[] =>
    taskMetas
      .filter(({ phase_id }) => Number(phase_id) === phaseId)
      .filter((meta) => isTaskMetaUserCreated(meta) || meta.task_name === originalName)
      .map(toMetaOption)
      .sort((a, b) => stringCompare(getSortKey(a), getSortKey(b))),
  // A field loads its names each time it opens, and mostly gets the same ones.
  { memoizeOptions: { resultEqualityCheck: deepEqual } },
);

/** Nothing for a project that was never loaded. */
export const getProjectTaskMetas = (
  { taskMetas }: State,
  projectId: Id,
): readonly TaskMeta[] | undefined =>
  Number(projectId) ? taskMetas.taskMetas[Number(projectId)] : NO_TASK_METAS;

export const getTaskMetasLoadStateByProject = ({ taskMetas }: State, projectId: Id) =>
  taskMetas.loadState[Number(projectId)];
