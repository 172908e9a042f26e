import { includesId } from '@/common/lib/acl/ids';
import { selectDatesManager } from '@/common/selectors/currentUser/datesManager';
import { getFullTasksMap } from '@/common/selectors/tasks/tasks';
import type { ReduxState } from '@/common/state/reduxState';
import { forEachEntityDate } from '@/libs/dates/repeatedDates';
import type { DateText } from '@/libs/types/dateText';
import type { TimerEntity } from './toTimerStartRequest';

/**
 * Whether the schedule has the entity's task on the person's day, be it a day off: as soon as time is
 * logged, that is a work day, and has the task's card.
 */
export const isPlannedOn = (
  state: ReduxState,
  { task_id, people_id }: Pick<TimerEntity, 'task_id' | 'people_id'>,
  day: DateText,
): boolean => {
  const task = getFullTasksMap(state)[task_id ?? ''];
  if (!task || !includesId(task.people_ids, people_id)) return false;
  const dates = selectDatesManager(state);
  const days = new Set<number>();
  forEachEntityDate(dates, task, (dayNumber) => days.add(dayNumber));
  return days.has(dates.toNum(day));
};
