import { getModelFromActivity } from '@/common/activity-format';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { TimerAppState, TimerAppThunk } from '@/page/state/timerAppState';
import { getActionTypes } from './getActionTypes';
import { liveUpdateDispatchCreator } from './liveUpdateDispatchCreator';

/** Whether the entry's person has yet to join the team of its phase or project. */
const bringsSomebodyNew = (
  { project_id, phase_id, people_id }: RawLoggedTime,
  { projects, phases }: TimerAppState,
) => {
  const team = Number(phase_id) ? phases.phases[phase_id] : projects.projects[project_id];
  return team !== undefined && !team.people_ids.includes(people_id);
};

/**
 * Applies many changes of logged time in one action. Teams look at an action's first entry only, so
 * whoever is new to one gets another.
 */
export const applyManyEntries =
  (records: ActivityRecord[]): TimerAppThunk =>
  (dispatch, getState) => {
    const entries = records.flatMap(getModelFromActivity) as RawLoggedTime[];
    const type = getActionTypes().LOGGED_TIME_UPDATE;
    const liveDispatch = liveUpdateDispatchCreator(dispatch);
    liveDispatch({ type, loggedTime: entries });
    for (const entry of entries) {
      if (bringsSomebodyNew(entry, getState())) liveDispatch({ type, loggedTime: [entry] });
    }
  };
