import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { loggedTimes } from '../../api3/loggedTimes';
import { delay } from '../../lib/promise';
import { createTestStore } from '../../store/testing/createTestStore';
import { LOGGED_TIME_UPDATED } from './actionTypes';
import { createLoggedTime } from './loggedTimes';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const entry = {
  logged_time_id: 'lt1',
  people_id: 4,
  date: '2024-05-14',
  hours: 7,
  project_id: 2,
  phase_id: 0,
  task_meta_id: 9,
  task_name: '',
  billable: 1,
} as const;

test.each([entry.date, '2024-05-15'])(
  'a service that takes 19.9 s for each answer still tells the hours of an entry that is on %s by now',
  async (date) => {
    const answerAfter = 19_900;
    vi.spyOn(loggedTimes, 'fetchLoggedTimes').mockImplementation(async (days, limit = 0) => {
      await delay(Math.min(limit, answerAfter));
      if (limit < answerAfter) throw Object.assign(new Error('timeout'), { timeout: true });
      return days.end_date < date ? [] : [{ ...entry, date }];
    });
    const send = vi.spyOn(loggedTimes, 'updateLoggedTime').mockResolvedValue([entry]);
    const store = createTestStore();
    store.dispatch({ type: LOGGED_TIME_UPDATED, loggedTime: { ...entry, hours: 1 } });
    void store.dispatch(createLoggedTime({ ...entry, hours: 1, notes: 'Done' }));
    await vi.advanceTimersByTimeAsync(60_000);
    expect(send).toHaveBeenCalledWith(expect.objectContaining({ date, hours: 7 }), false);
  },
);
