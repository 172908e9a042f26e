import { reloadEntry } from '@/common/actions/loggedTimes/loadLoggedTimes';
import { reloadTimers } from '@/common/actions/timer/reloadTimers';
import { isDateInLockPeriod } from '@/common/dunavo/util/isDateInLockPeriod';
import { getLockPeriodDates } from '@/common/selectors/lockLoggedTime';
import { getLoggedTime } from '@/common/selectors/loggedTimes';
import type { AppThunk } from '@/common/state/appThunk';
import type { ReduxState } from '@/common/state/reduxState';
import { formatToTavroDate } from '@/libs/dates/dateText';
import type { DateText } from '@/libs/types/dateText';
import { findTimer, isEntryGone } from './isSettled';
import { isNotes, isTime, type UnsavedWork } from './unsavedWork';
import type { WorkEntry } from './workEntry';

/** What it was done on: as it is by now, else as it was. */
const getEntry = (state: ReduxState, unsaved: UnsavedWork): Partial<WorkEntry> => {
  const timer = isTime(unsaved) ? findTimer(state, unsaved.request._id) : undefined;
  const id = unsaved.entry?.logged_time_id ?? timer?.external_meta?.id ?? '';
  return getLoggedTime(state, id) ?? unsaved.entry ?? {};
};

/** The day that it counts for: its moments may be those of another one. */
export const getDay = (state: ReduxState, unsaved: UnsavedWork): DateText => {
  const moment = isTime(unsaved) ? unsaved.request.start_timestamp : Date.now();
  return getEntry(state, unsaved).date ?? formatToTavroDate(new Date(moment));
};

export const getName = (state: ReduxState, unsaved: UnsavedWork): string | undefined => {
  const { task_name, task_id, project_id } = getEntry(state, unsaved);
  const task = state.tasks.tasks[String(task_id)];
  return task_name || task?.name || state.projects.projects[Number(project_id)]?.project_name;
};

/** Why it can't be saved any more. */
export const getObstacle = (state: ReduxState, unsaved: UnsavedWork): string | undefined => {
  const { latest } = getLockPeriodDates(state);
  if (isDateInLockPeriod(getDay(state, unsaved), latest)) return 'This day is locked.';
  const isLost = isNotes(unsaved) && isEntryGone(state, unsaved.work);
  return isLost ? 'Its entry isn’t there any more.' : undefined;
};

/** Brings all to the store that settles the work or names it; resolves with whether it could. */
export const lookForUnsaved =
  (unsaved: UnsavedWork): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(reloadTimers()))) return false;
    const state = getState();
    const { logged_time_id = '', people_id = state.currentUser.people_id } = getEntry(
      state,
      unsaved,
    );
    const date = getDay(state, unsaved);
    return !people_id || dispatch(reloadEntry({ logged_time_id, people_id, date }));
  };
