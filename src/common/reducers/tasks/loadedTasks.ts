/*
 * Brings loaded tasks and search results into the map without overwriting better knowledge. Full
 * rows replace search rows, but search rows only fill ids that are still free.
 */
import type { TaskSearchGroup } from '@/libs/types/searchContext';
import type { RawTask, TaskSearchRow } from '@/libs/types/task';
import type { TasksLoadedAction } from '../../actions/tasks/actionRecords';
import { withOnlyRecords, withRecords } from '../../lib/records/recordMap';
import type { TasksMap } from '../../state/tasks';
import { isFullTask, putTasks, toTask } from './taskRecords';

const NO_TASKS: TasksMap = {};

/** Rows of the service fill gaps and don't bring back what an edit has changed meanwhile. */
export const mergeLoaded = (stored: TasksMap, action: TasksLoadedAction): TasksMap => {
  if (action.skipFormatting) {
    // These items are in the store's form already and go in as they are, past the check for full
    // records below.
    return (action.shouldRefresh ? withOnlyRecords : withRecords)(stored, action.items);
  }
  const map = action.shouldRefresh ? NO_TASKS : stored;
  // After a refresh the map is empty, so all rows are wanted.
  const isWanted = ({ task_id }: RawTask) => action.rebuild || !isFullTask(map[task_id]);
  return putTasks(
    map,
    action.items.filter(isWanted).map((row) => toTask(map, row)),
  );
};

/**
 * An id that appears in two groups takes its name from the later one.
 */
export const addSearchRows = (map: TasksMap, groups: readonly TaskSearchGroup[]): TasksMap =>
  putTasks(
    map,
    groups.flatMap(({ val, ids }) =>
      Object.entries(ids)
        .filter(([id]) => !map[id])
        .map(
          ([id, { personIds, projectId, phaseId, billable, status }]): TaskSearchRow => ({
            data_type: 'search',
            task_id: id,
            name: val,
            people_ids: personIds ?? [],
            project_id: projectId,
            phase_id: phaseId,
            billable,
            status,
          }),
        ),
    ),
  );
