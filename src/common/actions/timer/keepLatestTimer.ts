import { delay } from '../../lib/promise';
import { emptyOnSignOut } from '../../lib/request/sessionCaches';
import { getOwnRunningTimers, getTimerById } from '../../selectors/timer';
import type { AppThunk } from '../../state/appThunk';
import { changeTimer } from './changeTimer';
import { getOverruns, type Overrun } from './overruns';
import { noteRunning } from './seenRunning';
import { stopping } from './stopping';
import { updating } from './timer';

const FIRST_PAUSE = 5000;
const LAST_PAUSE = 60 * 60_000;

const endTimer =
  ({ timer: { _id, active }, end }: Overrun): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (active && !(await dispatch(changeTimer(stopping(_id))))) return false;
    const isStillOver = () => getOverruns(getState()).some(({ timer }) => timer._id === _id);
    const { start_timestamp } = getTimerById(getState(), _id) ?? {};
    if (!start_timestamp || !isStillOver()) return true;

    const cut = updating({ _id, start_timestamp, end_timestamp: end });
    // By its turn somebody may have typed what the entry is worth.
    const send: typeof cut.send = async (tell) => (isStillOver() ? cut.send(tell) : undefined);
    return dispatch(changeTimer({ ...cut, send }));
  };

let latestLook = 0;
emptyOnSignOut(() => {
  latestLook += 1;
});

/**
 * Of the account's timers only the one that was started last goes on. Tries again, more and more
 * rarely, what can't be ended at once. Never rejects.
 */
export const keepLatestTimer = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  noteRunning(getOwnRunningTimers(getState()));
  latestLook += 1;
  const look = latestLook;
  for (let pause = FIRST_PAUSE; look === latestLook; pause = Math.min(pause * 2, LAST_PAUSE)) {
    const ends = getOverruns(getState()).map((overrun) => dispatch(endTimer(overrun)));
    if (!(await Promise.all(ends)).includes(false)) return;
    await delay(pause);
  }
};
