import { vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { TimerStartRequest } from '@/libs/types/timerStartRequest';
import { liveUpdateSession } from '../../../lib/request/liveUpdateSession';
import { emptySessionCaches } from '../../../lib/request/sessionCaches';
import { initializeTestConfig } from '../../../lib/request/testing/initializeTestConfig';
import { getOwnRunningTimers } from '../../../selectors/timer';
import { createSignedInStore } from '../../../store/testing/createSignedInStore';
import { SAM, TODAY } from '../../../store/testing/testInAnyOrder';
import { fetchLoggedTime } from '../../loggedTimes/loadLoggedTimes';
import { ensureTimerLoaded } from '../loadTimers';
import { startTimer } from '../startTimer';
import { stopTimer } from '../stopTimer';
import { applyLiveUpdate } from './applyLiveUpdate';
import { getRows, loadAll } from './timerStore';

initializeTestConfig();

let connections = 0;

/** The program on one of Sam's machines. For another machine, import all modules anew. */
export const createDevice = () => {
  emptySessionCaches();
  liveUpdateSession.isOpen = false;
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

    breakLiveUpdates: () => {
      liveUpdateSession.isOpen = false;
      liveUpdates = [];
    },
    openLiveUpdates: () => {
      if (liveUpdateSession.isOpen) return undefined;
      connections += 1;
      Object.assign(liveUpdateSession, { uuid: `${connections}`, isOpen: true });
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
