import type { ScheduleChangeResponse } from '@/libs/types/scheduleChangeResponse';
import { type ScheduleChangePath, sendScheduleChange } from '../../api3/scheduleChange';
import { taskChanges } from '../../reducers/tasks';
import { timeoffChanges } from '../../reducers/timeoffs';
import type { ReduxState } from '../../state/reduxState';

/** Asks for an insert or a replace; gives what it changed as far as nothing newer is known. */
export const requestScheduleChange = async (
  path: ScheduleChangePath,
  body: object,
  getState: () => ReduxState,
): Promise<ScheduleChangeResponse> => {
  const tasks = taskChanges.watch(getState);
  const timeoffs = timeoffChanges.watch(getState);
  const response = await sendScheduleChange(path, body);
  const { task, timeoff } = response;
  return {
    ...response,
    ...(task && { task: tasks.getSaved(task) }),
    ...(timeoff && { timeoff: timeoffs.getSaved(timeoff) }),
  };
};
