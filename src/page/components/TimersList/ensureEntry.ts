import { createLoggedTime } from '@/common/actions/loggedTimes';
import type { LoggedTimeEntity, TaskReference } from '@/common/dunavo/types/entities';
import {
  getLoggedTimesRawMap,
  isLoggedTimeDeletePlaceholder,
} from '@/common/selectors/loggedTimes';
import type { AppThunk } from '@/common/state/appThunk';

type Work = LoggedTimeEntity | TaskReference;

/** Makes an entry that somebody else has deleted anew: the service books no time to the old one. */
export const ensureEntry =
  (work: Work): AppThunk<Promise<Work>> =>
  async (dispatch, getState) => {
    const held = getLoggedTimesRawMap(getState())[work.logged_time_id];
    if (!isLoggedTimeDeletePlaceholder(held)) return work;
    const { people_id, project_id, phase_id, task_name, task_meta_id, date } = work;
    const entry = { people_id, project_id, phase_id, task_name, task_meta_id, date };
    // The time that follows brings its own hours.
    const { loggedTime } = await dispatch(createLoggedTime({ ...entry, hours: 0 }));
    const [made] = [loggedTime].flat();
    return made ? { ...work, logged_time_id: made.logged_time_id } : work;
  };
