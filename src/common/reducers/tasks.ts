/*
 * Keeps the task part of the store in step with loads, edits, service answers and changes of
 * related records. Two switches look at each action on their own: changeProgress handles the flags
 * of loading and splitting, changeMap the records themselves. The function reduce joins both
 * results and keeps the old state object where neither changed. The exported reducer then passes
 * the state before, the state after and the records that the action brought to taskChanges, and
 * what that returns is the next state.
 */
import type { RawTask } from '@/libs/types/task';
import { LOGGED_TIME_DELETED } from '../actions/loggedTimes/actionTypes';
import {
  PEOPLE_BULK_DELETED,
  PEOPLE_DELETED,
  PERSON_PROJECTS_UPDATE,
} from '../actions/people/actionTypes';
import { PHASES_DELETED, PHASES_UPDATED } from '../actions/phases/actionTypes';
import {
  PROJECTS_BULK_DELETED,
  PROJECTS_BULK_UPDATED,
  PROJECTS_DELETED,
  PROJECTS_IMPORTED,
  PROJECTS_UPDATED,
} from '../actions/projects/actionTypes';
import { SEARCH_CONTEXT_LOAD_FINISH } from '../actions/search/actionTypes';
import {
  BATCH_DELETE_TASK_SUCCESS,
  BATCH_UPSERT_TASK_SUCCESS,
  CREATE_TASK,
  CREATE_TASK_FAILURE,
  CREATE_TASK_SUCCESS,
  DELETE_TASK_META_SUCCESS,
  DELETE_TASK_SUCCESS,
  FETCH_TASKS,
  FETCH_TASKS_FAILURE,
  FETCH_TASKS_SUCCESS,
  INSERT_TASK_SUCCESS,
  LINKED_TASKS_UPDATE_SUCCESS,
  MERGE_TASK_META_SUCCESS,
  REPLACE_TASK_SUCCESS,
  SPLIT_TASK,
  SPLIT_TASK_DELETE_SUCCESS,
  SPLIT_TASK_FAILURE,
  SPLIT_TASK_START,
  UPDATE_TASK,
  UPDATE_TASK_BATCH,
  UPDATE_TASK_FAILURE,
  UPDATE_TASK_META_SUCCESS,
  UPDATE_TASK_SUCCESS,
} from '../actions/tasks/actionTypes';
import { INSERT_TIMEOFF_SUCCESS, REPLACE_TIMEOFF_SUCCESS } from '../actions/timeoffs/actionTypes';
import { createChangeLog } from '../lib/answers/createChangeLog';
import { patchRecord } from '../lib/answers/followEdit';
import { formatTaskId } from '../lib/formatters';
import { changeRecords } from '../lib/records/recordMap';
import type { TasksMap, TasksState } from '../state/tasks';
import {
  addUnsaved,
  applySplit,
  applyUpdate,
  confirmCreated,
  reconcileUpdate,
} from './tasks/editedTasks';
import { getInheritedFields, toTaskFields } from './tasks/getInheritedFields';
import type { HandledAction } from './tasks/handledActions';
import { addSearchRows, mergeLoaded } from './tasks/loadedTasks';
import {
  applyTaskName,
  patchImportedProjects,
  patchRelatedTasks,
  removePeople,
  removePersonFromProjects,
  removeRelatedTasks,
} from './tasks/relatedTasks';
import { applyScheduleChange, removeCalendarTasks } from './tasks/scheduleChanges';
import { findFullTask, putTasks, removeTasks, toTask } from './tasks/taskRecords';

export { formatTaskFieldsFromOptimisticUpdate } from './tasks/formatOptimisticUpdate';

/**
 * The entries of fetchedRootIds are keyed by root task id, those of splitting by task id. The
 * fields fullyHydrated and taskError are absent until a load has finished or failed.
 */
export const DEFAULT_STATE: TasksState = {
  tasks: {},
  fetchedRootIds: {},
  splitting: {},
  isLoading: false,
};

/**
 * Formats the rows and stores them under their ids, replacing what was there. A missing list
 * counts as empty.
 */
const putRows = (map: TasksMap, rows: readonly RawTask[] = []) =>
  putTasks(
    map,
    rows.map((row) => toTask(map, row)),
  );

/**
 * Gets only the map, not the whole state. An action without a case must get back the very map that
 * came in, because reduce compares the two by identity to see whether tasks changed.
 */
const changeMap = (map: TasksMap, action: HandledAction): TasksMap => {
  switch (action.type) {
    case FETCH_TASKS_SUCCESS:
      return mergeLoaded(map, action);
    case SEARCH_CONTEXT_LOAD_FINISH:
      // A rebuild starts from an empty map, so full records go as well; otherwise rows are added
      // just for ids that the map lacks.
      return addSearchRows(action.rebuild ? {} : map, action.context.tasks);

    case CREATE_TASK:
      return addUnsaved(map, action.item);
    case CREATE_TASK_SUCCESS:
      return confirmCreated(map, action.item);
    case CREATE_TASK_FAILURE:
      // Until it is confirmed, a new task is stored under its createdTs, so that is the key to
      // remove.
      return removeTasks(map, [action.item.createdTs]);
    case UPDATE_TASK:
      return applyUpdate(map, action);
    case UPDATE_TASK_SUCCESS:
      return reconcileUpdate(map, action);
    case UPDATE_TASK_FAILURE:
      // Undoes the local edit by putting the earlier record back whole. If there was none,
      // previous is undefined, which removes the entry.
      return changeRecords(map, new Map([[formatTaskId(action.item), action.previous]]));
    case UPDATE_TASK_BATCH:
      return putRows(map, action.tasks);
    case SPLIT_TASK:
      return applySplit(map, action);
    case DELETE_TASK_SUCCESS:
    case SPLIT_TASK_DELETE_SUCCESS:
      return removeTasks(map, [formatTaskId(action.item)]);

    case INSERT_TASK_SUCCESS:
    case REPLACE_TASK_SUCCESS:
    case INSERT_TIMEOFF_SUCCESS:
    case REPLACE_TIMEOFF_SUCCESS:
      // The temporaryId marks the returned tasks as successors of an unsaved item; without an item
      // they get no such mark.
      return applyScheduleChange(map, action.response, action.item?.temporaryId);
    case LINKED_TASKS_UPDATE_SUCCESS:
    case BATCH_UPSERT_TASK_SUCCESS:
      return putRows(map, action.item?.tasks);
    case BATCH_DELETE_TASK_SUCCESS:
      return removeCalendarTasks(map, action.item.delete);

    case UPDATE_TASK_META_SUCCESS:
      return applyTaskName(map, action.item, [action.item?.task_meta_id]);
    case MERGE_TASK_META_SUCCESS:
      // Here the ids are those of the merged names, while the item is the name that remains. With
      // ids 5 and 6 and an item 9, tasks of 5 or 6 get the name and the id of 9.
      return applyTaskName(map, action.item, Object.values(action.ids ?? {}));
    case DELETE_TASK_META_SUCCESS:
      return removeRelatedTasks(map, 'task_meta_id', action.ids);

    case PROJECTS_UPDATED: {
      const { project, prevProject } = action;
      if (!project?.project_id) return map;
      // Without a prevProject no field counts as changed, and the tasks stay as they are.
      const fields = getInheritedFields(project, prevProject);
      return patchRelatedTasks(map, 'project_id', [project.project_id], fields);
    }
    case PROJECTS_BULK_UPDATED:
      // There is no earlier record to compare with here, so each field that is given applies to
      // the tasks of all these projects.
      return patchRelatedTasks(
        map,
        'project_id',
        action.ids ?? [],
        toTaskFields(action.fields ?? {}),
      );
    case PROJECTS_IMPORTED:
      return patchImportedProjects(map, action.result ?? []);
    case PROJECTS_DELETED:
      return removeRelatedTasks(map, 'project_id', [action.projectId]);
    case PROJECTS_BULK_DELETED:
      return removeRelatedTasks(map, 'project_id', action.ids ?? []);
    case PHASES_UPDATED: {
      const [phase] = action.phases;
      if (!phase) return map;
      // The first phase is compared with the first of prevPhases, so both must be the same phase.
      const fields = getInheritedFields(phase, action.prevPhases?.[0]);
      return patchRelatedTasks(map, 'phase_id', [phase.phase_id], fields);
    }
    case PHASES_DELETED:
      return removeRelatedTasks(map, 'phase_id', action.phaseIds);

    case PEOPLE_DELETED:
      return action.person ? removePeople(map, [action.person.people_id]) : map;
    case PEOPLE_BULK_DELETED:
      return removePeople(map, action.ids ?? []);
    case PERSON_PROJECTS_UPDATE:
      // The list in update.del holds the projects that the person leaves; tasks of other projects
      // keep the person.
      return removePersonFromProjects(map, action.personId, action.update.del);

    case LOGGED_TIME_DELETED: {
      // As a new record, so that the schedule offers the task's hours for logging again.
      const task = action.task_id ? map[action.task_id] : undefined;
      return task ? putTasks(map, [patchRecord(task, {})]) : map;
    }
    default:
      return map;
  }
};

/**
 * A finished split stays in the record as false instead of being taken out, so readers have to
 * test the value and not the presence of the key.
 */
const withSplitting = (state: TasksState, taskId: string, isSplitting: boolean): TasksState => ({
  ...state,
  splitting: { ...state.splitting, [taskId]: isSplitting },
});

/**
 * Leaves the tasks field alone, which is the business of changeMap.
 */
const changeProgress = (state: TasksState, action: HandledAction): TasksState => {
  switch (action.type) {
    case FETCH_TASKS:
      return { ...state, isLoading: true };
    case FETCH_TASKS_FAILURE:
      return { ...state, taskError: action.error, isLoading: false };
    case FETCH_TASKS_SUCCESS: {
      const { rootTaskId, shouldRefresh } = action;
      const loaded = { ...state, isLoading: false, fullyHydrated: true };
      // A refresh also drops the stored tasks, so the roots fetched earlier no longer count. This
      // has to come before the new root is added: a refresh for root 7 ends with 7 alone. The
      // assignment is harmless to the old state because loaded is a fresh copy.
      if (shouldRefresh) loaded.fetchedRootIds = {};
      if (!rootTaskId) return loaded;
      return { ...loaded, fetchedRootIds: { ...loaded.fetchedRootIds, [rootTaskId]: true } };
    }
    case SPLIT_TASK_START:
      return withSplitting(state, action.taskId, true);
    case SPLIT_TASK_FAILURE:
      return withSplitting(state, action.taskId, false);
    case SPLIT_TASK:
      // Clears the flag only if updatedTaskId is the id under which the start of the split set it.
      return withSplitting(state, action.updatedTaskId, false);
    default:
      return state;
  }
};

/**
 * Both helpers see the state from before the action, so neither can depend on what the other did.
 * An action that changes nothing returns the same state object, which spares subscribers an
 * update.
 */
const reduce = (state: TasksState, action: HandledAction): TasksState => {
  const changed = changeProgress(state, action);
  const tasks = changeMap(state.tasks, action);
  return tasks === state.tasks ? changed : { ...changed, tasks };
};

/**
 * Names the tasks that an action itself carries, for the change log. Loads, failures and effects
 * of changed projects, phases or people fall to the default and bring none.
 */
const getBrought = (action: HandledAction): readonly { task_id: number | string }[] => {
  switch (action.type) {
    case CREATE_TASK_SUCCESS:
    case UPDATE_TASK:
    case DELETE_TASK_SUCCESS:
    case SPLIT_TASK_DELETE_SUCCESS:
      return action.item ? [action.item] : [];
    case UPDATE_TASK_BATCH:
      return action.tasks;
    case LINKED_TASKS_UPDATE_SUCCESS:
    case BATCH_UPSERT_TASK_SUCCESS:
      return action.item?.tasks ?? [];
    case SPLIT_TASK: {
      const { updatedTaskId: task_id, newTask, otherAffectedTasks = [] } = action;
      // The edited task is given by its id alone, since its record may be absent. A split of 5
      // that creates 9 and affects 12 yields 5, 9 and 12.
      return [{ task_id }, ...(newTask ? [newTask] : []), ...otherAffectedTasks];
    }
    case INSERT_TASK_SUCCESS:
    case REPLACE_TASK_SUCCESS:
    case INSERT_TIMEOFF_SUCCESS:
    case REPLACE_TIMEOFF_SUCCESS:
      // Deleted tasks count as brought too, next to the new or changed ones.
      return [...(action.response?.task ?? []), ...(action.response?.delete?.task ?? [])];
    default:
      return [];
  }
};

/**
 * The ids must be formed as the keys of the map are, hence formatTaskId. A task that is known only
 * from the search counts as not stored.
 */
export const taskChanges = createChangeLog('tasks', {
  getId: formatTaskId,
  getStored: ({ tasks }, id): RawTask | undefined => findFullTask(tasks, id),
});

/**
 * The reduction runs first, because the log needs the state on both sides of the action.
 */
const tasks = (state: TasksState = DEFAULT_STATE, action: HandledAction): TasksState =>
  taskChanges.follow(state, reduce(state, action), action, getBrought(action));

export default tasks;
