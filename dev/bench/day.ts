/*
 * Measures what a single change costs a schedule that is already filled. An act takes one record,
 * dispatches a changed copy to the large store and reads the schedule's selectors again. The store
 * lives on between rounds, so changes pile up in it, while the copies are made from the records as
 * they were when this module loaded. The last entry reads the running timer and is held against
 * the same read in a nearly empty store.
 */
import type { LoggedTimeCreatedAction } from '@/common/actions/loggedTimes/actionRecords';
import { LOGGED_TIME_CREATED } from '@/common/actions/loggedTimes/actionTypes';
import type { TaskUpdateAction } from '@/common/actions/tasks/actionRecords';
import { UPDATE_TASK } from '@/common/actions/tasks/actionTypes';
import type { TimerAction } from '@/common/actions/timer/actionRecords';
import { TIMER_FETCH_SUCCESS, TIMER_UPDATE } from '@/common/actions/timer/actionTypes';
import { getPeopleFilteredLoggedTimes } from '@/common/search/selectors/peopleFilteredRecords';
import { getDunavoReduxData } from '@/common/selectors/dunavo';
import { getLoggedTime } from '@/common/selectors/loggedTimes';
import { getActiveTimer } from '@/common/selectors/timer';
import { createTestStore } from '@/common/store/testing/createTestStore';
import { formatMsAsClockTime } from '@/libs/hours/durations';
import type { Timer } from '@/libs/types/timer';
import { company, largeStore, OWNER, pick } from './largeStore';
import type { Speed } from './speed';

const tasks = Object.values(company.tasks);
const loggedTimes = Object.values(company.loggedTimes);

/**
 * One timer for each of the first 500 logged times. Timer 3 started 3,000 seconds ago, and just
 * the first is active, so there is one running timer to find. The id in external_meta leads back
 * to the logged time, which is how readRunningTime gets at the hours.
 */
const timers = loggedTimes.slice(0, 500).map(
  ({ logged_time_id }, index): Timer => ({
    _id: `timer-${logged_time_id}`,
    active: index === 0,
    start_timestamp: Date.now() - index * 1_000_000,
    external_meta: { id: logged_time_id, account_id: OWNER.account_id },
  }),
);

const withTimers = (store: typeof largeStore, loaded: readonly Timer[]) => {
  store.dispatch<TimerAction>({ type: TIMER_FETCH_SUCCESS, timers: loaded, shouldRefresh: true });
  return store;
};

// Runs on import and changes the shared store, so other modules that read largeStore meet these
// timers as well once this one is loaded.
withTimers(largeStore, timers);
/**
 * Gets the running timer but is given no logged times, so its earlier hours count as 0.
 */
const smallStore = withTimers(createTestStore({ currentUser: OWNER }), timers.slice(0, 1));

const readRunningTime = ({ getState }: typeof largeStore) => {
  const state = getState();
  const timer = getActiveTimer(state);
  const entry = getLoggedTime(state, timer?.external_meta?.id ?? '');
  // Hours become milliseconds: 1.5 hours are 5,400,000, and a timer started 60,000 ms ago brings
  // the sum to 5,460,000.
  const earlier = (entry?.hours ?? 0) * 3_600_000;
  return formatMsAsClockTime(earlier + Date.now() - (timer?.start_timestamp ?? 0), true);
};

/**
 * Kept outside readSchedule so that each read passes the same object; a new one each time would
 * make selectors that compare by identity work again for no change.
 */
const schedule = {
  fetchedRanges: [],
  fetchRequestedRanges: [],
  startDate: null,
  endDate: null,
  visibleDataWindow: null,
};

/** All that the schedule draws on. */
const readSchedule = () => {
  const state = largeStore.getState();
  return [getDunavoReduxData({ ...state, schedule }), getPeopleFilteredLoggedTimes(state)];
};

export const day: Speed[] = [
  {
    what: 'a pushed change of a task, then all that the schedule reads',
    atMost: 1,
    act: (round) => {
      // A copy, since the record in `tasks` belongs to the store's data and must not change in
      // place. The hours run from 1 to 8 and start over.
      const item = { ...pick(tasks, round), hours: (round % 8) + 1 };
      largeStore.dispatch<TaskUpdateAction>({ type: UPDATE_TASK, item, isLiveUpdate: true });
      return readSchedule();
    },
  },
  {
    what: 'the same for somebody new to the project',
    atMost: 1,
    act: (round) => {
      // Replaces the people of the task with a single one, whose id is the round plus 1, instead
      // of adding to them.
      const item = { ...pick(tasks, round), people_ids: [round + 1] };
      largeStore.dispatch<TaskUpdateAction>({ type: UPDATE_TASK, item, isLiveUpdate: true });
      return readSchedule();
    },
  },
  {
    what: 'a pushed change of logged time, then the same',
    atMost: 1,
    act: (round) => {
      const loggedTime = { ...pick(loggedTimes, round), hours: (round % 8) + 1 };
      largeStore.dispatch<LoggedTimeCreatedAction>({
        type: LOGGED_TIME_CREATED,
        loggedTime,
        isLiveUpdate: true,
      });
      return readSchedule();
    },
  },
  {
    what: 'a pushed change of a timer, then the same',
    atMost: 1,
    act: (round) => {
      // True on even rounds and false on odd ones, so the flag does not settle on one value.
      const timer = { ...pick(timers, round), long_running: round % 2 === 0 };
      largeStore.dispatch<TimerAction>({ type: TIMER_UPDATE, timer });
      return readSchedule();
    },
  },
  {
    what: "reading the running timer's time",
    atMost: { what: 'the same in an empty store', act: () => readRunningTime(smallStore) },
    times: 10_000,
    act: () => readRunningTime(largeStore),
  },
];
