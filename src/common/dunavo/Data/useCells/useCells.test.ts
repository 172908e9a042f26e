// @vitest-environment happy-dom
import { act } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import type { LoggedTime } from '@/libs/types/loggedTime';
import { setCompanyPrefs } from '../../../actions/companyPrefs/companyPrefs';
import { LOGGED_TIME_UPDATED } from '../../../actions/loggedTimes/actionTypes';
import { TIMER_WARNING_SHOW } from '../../../actions/timer/actionTypes';
import { createTestEngine } from '../../testing/createTestEngine';
import { makeLoggedTime, makeTask } from '../../testing/records';
import { createScheduleStore, renderSchedule } from '../../testing/renderSchedule';
import { useCellsHeights } from './useCellsHeights';

const TODAY = '2024-03-13';

beforeEach(() => {
  // Timers stand still until a test runs them, and the clock reads the morning of TODAY, whatever
  // day the tests run.
  vi.useFakeTimers({ now: new Date(`${TODAY}T09:00:00`) });
  // Vitest runs the returned function after each test.
  return () => vi.useRealTimers();
});

const renderSamsDay = () => {
  const store = createScheduleStore('Sam');
  const schedule = renderSchedule(store);
  const settle = () => act(() => vi.runAllTimers());
  settle();
  return {
    store,
    schedule,
    settle,
    save: (fields: Partial<LoggedTime>) => {
      // The given fields come last, so a test can move the entry off TODAY.
      const loggedTime = makeLoggedTime('e1', { people_id: 4, date: TODAY, ...fields });
      act(() => void store.dispatch({ type: LOGGED_TIME_UPDATED, loggedTime }));
      settle();
    },
    readDay: (day = TODAY) => {
      // Taken from schedule.current at each call, because a reset puts another cells object there.
      const { cellsWrapper, dates } = schedule.current;
      const [week, x] = dates.toDescriptor(day);
      // A cell covers a week, so its items are narrowed to the day by x; a cell that isn't there
      // reads as an empty day.
      const items = cellsWrapper.cells._getCell(`logged_time-4:${week}`)?.items ?? [];
      return items
        .filter(({ type, ...item }) => type === 'loggedTime' && item.x === x)
        .map(({ entityId }) => entityId);
    },
  };
};

test('the day follows the store, and screens are told once for each change', () => {
  const { schedule, save, readDay } = renderSamsDay();
  expect(schedule.current.cellsWrapper.cells._allLoaded).toBe(true);
  expect(readDay()).not.toContain('e1');
  // Counted after the first settling, so that just the renders of the save make the difference.
  const renders = schedule.answers.length;
  save({});
  expect(readDay()).toContain('e1');
  expect(schedule.answers).toHaveLength(renders + 1);
});

test('what concerns no record renders nothing', () => {
  const { store, schedule, settle } = renderSamsDay();
  const renders = schedule.answers.length;
  act(() => void store.dispatch({ type: TIMER_WARNING_SHOW, warning: 'flag-long-running' }));
  settle();
  expect(schedule.answers).toHaveLength(renders);
});

test('another week start leaves every entry on its day', () => {
  // A Sunday closes the week that starts on Monday but opens one that starts on Sunday, so the
  // entry has to change cells here.
  const sunday = '2024-03-10';
  const { store, schedule, settle, save, readDay } = renderSamsDay();
  save({ date: sunday });
  const { cells } = schedule.current.cellsWrapper;
  const { mondayStart } = schedule.current;
  expect(readDay(sunday)).toEqual(['e1']);

  // Flips whichever start is in force, so the test holds for either default.
  const start_work_week = mondayStart ? 0 : 1;
  act(
    () =>
      void store.dispatch(setCompanyPrefs({ ...store.getState().companyPrefs, start_work_week })),
  );
  settle();
  expect(schedule.current.mondayStart).toBe(!mondayStart);
  expect(schedule.current.cellsWrapper.cells).not.toBe(cells);
  expect(readDay(sunday)).toEqual(['e1']);
});

test('a reset fills the cells again', () => {
  const { schedule, settle, save, readDay } = renderSamsDay();
  save({});
  act(() => schedule.current.cellsWrapper.reset());
  // Read before settling, while the fresh cells still wait for the timers that load them.
  expect(schedule.current.cellsWrapper.cells._allLoaded).toBe(false);
  settle();
  expect(schedule.current.cellsWrapper.cells._allLoaded).toBe(true);
  expect(readDay()).toContain('e1');
});

test('a height that changes while rendering is known right after', async () => {
  const engine = createTestEngine();
  const hook = renderHookForTest(useCellsHeights, engine.cells);
  // A lazy load marks the cells without building them, so the row has no height until it is read
  // below.
  engine.load('task', [makeTask('1')], { lazyProcessing: true });
  expect(hook.current).not.toHaveProperty('person-7');
  await act(async () => void engine.read('person-7'));
  expect(hook.current).toHaveProperty('person-7');
});
