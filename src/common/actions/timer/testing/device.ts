/*
 * Runs the program of one machine for tests: a signed-in store with the program's own actions
 * behind a small set of calls. Changes go out through dispatch, while incoming live updates wait
 * in the device's queue until a call shows one. Whether the connection is open is kept in the
 * shared liveUpdateSession, not in the device, so a second device made from the same modules would
 * close it for the first.
 */
import { vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { LoggedTime } from '@/libs/types/loggedTime';
import type { TimerStartRequest } from '@/libs/types/timerStartRequest';
import type { TimerCreateRequest } from '../../../api3/timers/timers';
import { liveUpdateSession } from '../../../lib/request/liveUpdateSession';
import { emptySessionCaches } from '../../../lib/request/sessionCaches';
import { initializeTestConfig } from '../../../lib/request/testing/initializeTestConfig';
import { getFullLoggedTimesList } from '../../../selectors/loggedTimes';
import { getOwnRunningTimers, getTimers } from '../../../selectors/timer';
import { createSignedInStore } from '../../../store/testing/createSignedInStore';
import { SAM, TODAY } from '../../../store/testing/testInAnyOrder';
import { fetchLoggedTime } from '../../loggedTimes/loadLoggedTimes';
import { createLoggedTime, deleteLoggedTime } from '../../loggedTimes/loggedTimes';
import { ensureTimerLoaded } from '../loadTimers';
import { startTimer } from '../startTimer';
import { stopTimer } from '../stopTimer';
import { createTimer, deleteTimer } from '../timer';
import { applyLiveUpdate } from './applyLiveUpdate';
import { getRows, loadAll } from './timerStore';

initializeTestConfig();

/** The program on one of Sam's machines. For another machine, import all modules anew. */
export const createDevice = () => {
  emptySessionCaches();
  /** The same for all live connections. */
  const uuid = crypto.randomUUID();
  let connections = 0;
  // Starts closed: updates sent before openLiveUpdates are dropped, not queued.
  Object.assign(liveUpdateSession, { uuid, isOpen: false });
  vi.spyOn(logger, 'error').mockReturnValue();
  const store = createSignedInStore({ currentUser: SAM });
  const { dispatch, getState } = store;
  let liveUpdates: object[] = [];

  // Asks only for timers and Sam's entries of today, where load fetches entries over a wide range
  // of dates.
  const reload = () =>
    Promise.all([
      dispatch(ensureTimerLoaded(true)),
      dispatch(fetchLoggedTime(SAM.people_id, TODAY, TODAY, true)),
    ]);

  // A rejection becomes false, so that callers can try again without catching anything.
  const isDone = (change: Promise<unknown>) =>
    change.then(
      () => true,
      () => false,
    );

  /** All timers, and Sam's entries: a restart loads only those. */
  const getOwnRows = () => {
    const { timers, entries } = getRows(store);
    return { timers, entries: entries.filter(({ people_id }) => people_id === SAM.people_id) };
  };

  return {
    uuid,
    quit: () => {
      emptySessionCaches();
      liveUpdateSession.isOpen = false;
    },
    load: () => loadAll(store),
    reload,
    getRows: getOwnRows,
    /** As the day shows them: no timer without its entry. */
    getCards: () => {
      const { timers, entries } = getOwnRows();
      // A timer row's id comes from its external_meta, so a timer falls out when its entry isn't
      // among Sam's.
      return entries.map((entry) => ({
        entry,
        timers: timers.filter(({ id }) => id === entry.logged_time_id),
      }));
    },
    getRunningTimers: () => getOwnRunningTimers(getState()),
    start: (request: TimerStartRequest) => dispatch(startTimer(request)),
    stop: (timerId: string) => dispatch(stopTimer(timerId)),
    getEntries: () =>
      getFullLoggedTimesList(getState()).filter(({ people_id }) => people_id === SAM.people_id),
    /** Resolves with whether the person is told that the entry is saved. */
    save: (...[entry, previous]: Parameters<typeof createLoggedTime>) =>
      isDone(dispatch(createLoggedTime({ ...entry }, previous))),
    remove: (entry: LoggedTime) => isDone(dispatch(deleteLoggedTime(entry))),
    getTimers: () => getTimers(getState()).filter(({ deleted }) => !deleted),
    addTime: (request: TimerCreateRequest) => dispatch(createTimer(request)),
    removeTime: (timerId: string) => dispatch(deleteTimer(timerId)),

    breakLiveUpdates: () => {
      liveUpdateSession.isOpen = false;
      // What was sent but not yet shown is lost here; the reload on the next opening has to make
      // up for it.
      liveUpdates = [];
    },
    openLiveUpdates: () => {
      // While the connection is open, a second call neither counts as a new one nor loads again.
      if (liveUpdateSession.isOpen) return undefined;
      connections += 1;
      // The first opening gives the uuid followed by /1, the next by /2. The part before the slash
      // stays the same, and by it followHours tells machines apart. The session opens before the
      // reload starts, so updates sent during the load are queued.
      Object.assign(liveUpdateSession, { uuid: `${uuid}/${connections}`, isOpen: true });
      return reload();
    },
    sendLiveUpdate: (update: object) => {
      if (liveUpdateSession.isOpen) liveUpdates.push(update);
    },
    showLiveUpdate: () => {
      // Oldest first, one for each call. False means that the queue was empty, by which calmDown
      // knows that nothing is left to show.
      const update = liveUpdates.shift();
      if (update) applyLiveUpdate(store, update);
      return update !== undefined;
    },
  };
};

export type Device = ReturnType<typeof createDevice>;
