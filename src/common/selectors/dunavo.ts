import { createStructuredSelector } from 'reselect';
import { SCHEDULE_DATA } from '../search/selectors/scheduleData';

export type { ScheduleReduxState } from '../search/selectors/scheduleData';

/** Null until a range of them has been loaded. */
export const getDunavoCellEntities = createStructuredSelector({
  tasks: SCHEDULE_DATA.tasks,
  timeoffs: SCHEDULE_DATA.timeoffs,
});

/** All that the schedule draws on, in one read; the same record until some of it changes. */
export const getDunavoReduxData = createStructuredSelector(SCHEDULE_DATA);
