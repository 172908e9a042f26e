import { expect, test } from 'vitest';
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import { createTestStore } from '../../store/testing/createTestStore';
import { startTimerFromLiveUpdate, updateTimerFromLiveUpdate } from './liveTimers';

const push = (_id: string, logged_time_id: string, active = true) =>
  ({ _id, active, start_timestamp: 1, logged_time_id, hours: 0 }) as Timer & RawLoggedTime;

test('several timers may come at once, each with its entry', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(startTimerFromLiveUpdate([push('a', 'lt1'), push('b', 'lt2')]));
  dispatch(updateTimerFromLiveUpdate([push('a', 'lt1', false), push('b', 'lt2', false)]));
  const { timer, loggedTimes } = getState();
  expect(timer.timers).toMatchObject([
    { _id: 'a', active: false },
    { _id: 'b', active: false },
  ]);
  expect(Object.keys(loggedTimes.loggedTimes)).toEqual(['lt1', 'lt2']);
});
