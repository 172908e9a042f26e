import { createSelector } from 'reselect';
import type { Task } from '@/libs/types/task';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import { filterAndKeyBy } from '../../../lib/keyBy';
import { getIsProjectPlanView } from '../../../selectors/appInfo/scheduleView';
import { selectDatesManager } from '../../../selectors/currentUser/datesManager';
import type { ScheduleReduxState } from '../../../selectors/dunavo';
import { getFullTasksList } from '../../../selectors/tasks/tasks';
import { EMPTY_OBJECT } from './emptyObject';
import { isSpanVisible, selectVisibleDataWindow } from './visibleDataWindow';

/** The tasks of the visible rows and weeks, and all linked ones; nothing until a range is loaded. */
export const selectVisibleTasks = createSelector(
  [
    selectVisibleDataWindow,
    selectDatesManager,
    getFullTasksList,
    ({ tasks }: ScheduleReduxState) => tasks.fullyHydrated,
    getIsProjectPlanView,
  ],
  (window, dates, tasks, areTasksLoaded, withDrafts) => {
    if (!areTasksLoaded) return undefined;
    if (!window) return EMPTY_OBJECT;

    const getLastDay = ({ start_date, end_date, repeat_end_date }: Task) =>
      repeat_end_date
        ? dates.addDays(repeat_end_date, dates.diffDays(start_date, end_date))
        : end_date;

    return filterAndKeyBy(tasks, 'task_id', (task) => {
      if (Number(task.status) === TaskStatusEnum.Draft && !withDrafts) return false;
      if (task.root_task_id) return true;
      return (
        task.people_ids.some((id) => window.peopleIds.has(id)) &&
        isSpanVisible(window, dates, task.start_date, getLastDay(task))
      );
    });
  },
);
