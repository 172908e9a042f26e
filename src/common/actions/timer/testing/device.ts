import { vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { TimerStartRequest } from '@/libs/types/timerStartRequest';
import { liveUpdateSession } from '../../../lib/request/liveUpdateSession';
import { emptySessionCaches } from '../../../lib/request/sessionCaches';
import { initializeTestConfig } from '../../../lib/request/testing/initializeTestConfig';
import { getFullLoggedTimesList } from '../../../selectors/loggedTimes';
import { getOwnRunningTimers } from '../../../selectors/timer';
import { createSignedInStore } from '../../../store/testing/createSignedInStore';
import { SAM, TODAY } from '../../../store/testing/testInAnyOrder';
import { fetchLoggedTime } from '../../loggedTimes/loadLoggedTimes';
import { createLoggedTime } from '../../loggedTimes/loggedTimes';
import { ensureTimerLoaded } from '../loadTimers';
import { startTimer } from '../startTimer';
import { stopTimer } from '../stopTimer';
import { applyLiveUpdate } from './applyLiveUpdate';
import { getRows, loadAll } from './timerStore';

initializeTestConfig();

/** The same for all live connections of the machine. */
const UUID = crypto.randomUUID();
let connections = 0;

/** The program on one of Sam's machines. For another machine, import all modules anew. */
export const createDevice = () => {
  emptySessionCaches();
  Object.assign(liveUpdateSession, { uuid: UUID, isOpen: false });
  vi.spyOn(logger, 'error').mockReturnValue();
  const store = createSignedInStore({ currentUser: SAM });
  const { dispatch, getState } = store;
  let liveUpdates: object[] = [];

  const reload = () =>
    Promise.all([
      dispatch(ensureTimerLoaded(true)),
      dispatch(fetchLoggedTime(SAM.people_id, TODAY, TODAY, true)),
    ]);

  return {
    load: () => loadAll(store),
    reload,
    getRows: () => getRows(store),
    getRunningTimers: () => getOwnRunningTimers(getState()),
    start: (request: TimerStartRequest) => dispatch(startTimer(request)),
    stop: (timerId: string) => dispatch(stopTimer(timerId)),
    getEntries: () =>
      getFullLoggedTimesList(getState()).filter(({ people_id }) => people_id === SAM.people_id),
    /** Resolves with whether the person is told that the entry is saved. */
    save: (...[entry, previous]: Parameters<typeof createLoggedTime>) =>
      dispatch(createLoggedTime({ ...entry }, previous)).then(
        () => true,
        () => false,
      ),

    breakLiveUpdates: () => {
      liveUpdateSession.isOpen = false;
      liveUpdates = [];
    },
    openLiveUpdates: () => {
      if (liveUpdateSession.isOpen) return undefined;
      connections += 1;
      Object.assign(liveUpdateSession, { uuid: `${UUID}/${connections}`, isOpen: true });
      return reload();
    },
    sendLiveUpdate: (update: object) => {
      if (liveUpdateSession.isOpen) liveUpdates.push(update);
    },
    showLiveUpdate: () => {
      const update = liveUpdates.shift();
      if (update) applyLiveUpdate(store, update);
      return update !== undefined;
    },
  };
};

export type Device = ReturnType<typeof createDevice>;
