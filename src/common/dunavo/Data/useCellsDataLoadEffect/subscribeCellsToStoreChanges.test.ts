import { beforeEach, expect, test, vi } from 'vitest';
import { FeatureFlag } from '@/libs/featureFlags/FeatureFlag';
import * as featureFlags from '@/libs/featureFlags/featureFlags';
import { LOGGED_TIME_UPDATED } from '../../../actions/loggedTimes/actionTypes';
import { TIMER_START, TIMER_WARNING_SHOW } from '../../../actions/timer/actionTypes';
import { getFullLoggedTimesList } from '../../../selectors/loggedTimes';
import { SET_SCHEDULE_VISIBLE_DATA_WINDOW } from '../../state/actionTypes';
import { createScheduleStore } from '../../testing/renderSchedule';
import type { CellsAction } from '../../types/reducer';
import { subscribeCellsToStoreChanges } from './subscribeCellsToStoreChanges';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2024-03-13T09:00:00') });
  return () => vi.useRealTimers();
});

const subscribe = (store = createScheduleStore('Sam')) => {
  const actions: CellsAction[] = [];
  const unsubscribe = subscribeCellsToStoreChanges(store, (action) => actions.push(action));
  /** What has been sent since it was last asked. */
  const takeActions = () => {
    vi.runAllTimers();
    return actions.splice(0);
  };
  const changeSomethingElse = () =>
    store.dispatch({ type: TIMER_WARNING_SHOW, warning: 'flag-long-running' });
  return { store, actions, unsubscribe, takeActions, changeSomethingElse };
};

const subscribeAndFill = () => {
  const subscription = subscribe();
  subscription.changeSomethingElse();
  subscription.takeActions();
  return subscription;
};

const describe = (action: CellsAction) =>
  action.type === 'LOAD_BULK_DATA' ? Object.keys(action.dataMap).join() : action.type;

test('all that the store holds comes with its first change, but never within a dispatch', () => {
  const { actions, changeSomethingElse, takeActions } = subscribe();
  expect(takeActions()).toEqual([]);
  changeSomethingElse();
  expect(actions).toEqual([]);
  expect(takeActions().map(describe)).toEqual([
    'LOAD_HELPER_DATA',
    'SET_FETCHED_RANGES',
    'oneOff,holiday,milestone,phase,status,task,timeoff,loggedTime',
  ]);
});

test('a burst of changes is sent once, and what nobody sees not at all', () => {
  const { store, takeActions, unsubscribe, changeSomethingElse } = subscribeAndFill();
  changeSomethingElse();
  expect(takeActions()).toEqual([]);

  const [entry] = getFullLoggedTimesList(store.getState());
  for (const hours of [1, 2]) {
    store.dispatch({ type: LOGGED_TIME_UPDATED, loggedTime: { ...entry, hours } });
  }
  expect(takeActions().map(describe)).toEqual(['loggedTime']);

  store.dispatch({ type: LOGGED_TIME_UPDATED, loggedTime: { ...entry, hours: 3 } });
  unsubscribe();
  expect(takeActions()).toEqual([]);
});

test('types that aren’t loaded yet are left out', () => {
  const store = createScheduleStore('Sam');
  const state = store.getState();
  const tasks = { ...state.tasks, fullyHydrated: false };
  const { takeActions, changeSomethingElse } = subscribe({
    ...store,
    getState: () => ({ ...state, tasks }),
  });
  changeSomethingElse();
  expect(takeActions().map(describe)[2]).not.toContain('task');
});

test('an entry is sent again when its timer starts', () => {
  const { store, takeActions } = subscribeAndFill();
  const [entry] = getFullLoggedTimesList(store.getState());
  const { account_id = 0 } = store.getState().currentUser;
  const external_meta = { id: entry?.logged_time_id ?? '', account_id };
  const timer = { _id: 't', active: true, start_timestamp: Date.now(), external_meta };
  store.dispatch({ type: TIMER_START, timer });
  expect(takeActions().at(-1)).toMatchObject({
    type: 'LOAD_DATA',
    data: { [external_meta.id]: entry },
    forceLoad: true,
  });
});

test('a window limits the records to the rows and weeks in sight, where the flag allows it', () => {
  const isEnabled = vi.spyOn(featureFlags, 'isFeatureEnabled').mockReturnValue(false);
  const { store, takeActions, changeSomethingElse } = subscribeAndFill();
  const payload = { start: 0, end: 1, peopleIds: new Set([4]), projectsIds: new Set<number>() };
  store.dispatch({ type: SET_SCHEDULE_VISIBLE_DATA_WINDOW, payload });
  expect(takeActions()).toEqual([]);

  isEnabled.mockReturnValue(true);
  changeSomethingElse();
  expect(isEnabled).toHaveBeenLastCalledWith(FeatureFlag.ScheduleDataWindowing);
  // Linked tasks come along whoever's they are.
  const [action] = takeActions();
  expect(action).toMatchObject({ dataMap: { task: { 1008: {}, 1009: {} }, loggedTime: {} } });
});
