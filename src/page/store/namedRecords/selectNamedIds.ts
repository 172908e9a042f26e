import { createSelector } from 'reselect';
import { createRecordFilter } from '@/common/lib/records/createRecordFilter';
import { getRecords } from '@/common/lib/records/recordMap';
import { isFullTask } from '@/common/reducers/tasks/taskRecords';
import { getLoggedTimesRawMap, isFullLoggedTime } from '@/common/selectors/loggedTimes';
import { getTasksMapRaw } from '@/common/selectors/tasks/getTasksList';
import type { LoggedTime, StoredLoggedTime } from '@/libs/types/loggedTime';
import type { StoredTask, Task } from '@/libs/types/task';
import type { TimerAppState } from '@/page/state/timerAppState';

const selectFilters = createSelector(
  [({ currentUser }: TimerAppState) => currentUser.people_id],
  (ownId) => ({
    pickEntries: createRecordFilter(
      (entry: StoredLoggedTime): entry is LoggedTime =>
        isFullLoggedTime(entry) && entry.people_id === ownId,
    ),
    pickTasks: createRecordFilter(
      (task: StoredTask): task is Task =>
        isFullTask(task) && task.people_ids.some((id) => id === ownId),
    ),
  }),
);

/** The projects and phases that the user's own entries and tasks name. */
export const selectNamedIds = createSelector(
  [
    (state: TimerAppState) => selectFilters(state).pickEntries(getLoggedTimesRawMap(state)),
    (state: TimerAppState) => selectFilters(state).pickTasks(getTasksMapRaw(state)),
  ],
  (entries, tasks) => {
    const records = [...getRecords(entries), ...getRecords(tasks)];
    const collect = (field: 'project_id' | 'phase_id') =>
      // 0 stands for none.
      [...new Set(records.map((record) => Number(record[field] ?? 0)))].filter((id) => id > 0);
    return { projects: collect('project_id'), phases: collect('phase_id') };
  },
);
