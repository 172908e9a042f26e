import { expect, test, vi } from 'vitest';
import { api3 } from '@/common/api3/api3';
import { makeLoggedTime, makeTask } from '@/common/dunavo/testing/records';
import { fakeFetch } from '@/common/lib/request/testing/fakeFetch';
import { createTestStore } from '@/common/store/testing/createTestStore';
import { logger } from '@/libs/logger/logger';
import type { DateText } from '@/libs/types/dateText';
import type { Timer } from '@/libs/types/timer';
import { isTimeSettled, sendTime } from './leftTimes';

const DAY = '2024-05-14' as DateText;
const at = (time: string) => Date.parse(`${DAY}T${time}Z`);

const stored = (end: string | null, fields: Partial<Timer> = {}): Timer => ({
  _id: 'a',
  active: end === null,
  start_timestamp: at('09:00:20'),
  end_timestamp: end === null ? null : at(end),
  external_meta: { id: 'lt1', account_id: 104 },
  ...fields,
});
const wanted = { start_timestamp: at('09:00:20'), end_timestamp: at('10:00:20') };
const change = { _id: 'a', ...wanted };
const added = { people_id: 4, project_id: 2, date: DAY, timezone: 'UTC', ...wanted };
const [stop, correction, addition, otherAddition, additionToDeleted] = [
  { work: 'a', request: change, former: { start_timestamp: at('09:00:20') } },
  { work: 'lt1', request: change, former: stored('12:00:00') },
  { work: 'lt1', request: { ...added, logged_time_id: 'lt1' } },
  { work: 'lt2', request: { ...added, logged_time_id: 'lt2' } },
  { work: 'lt3', request: { ...added, logged_time_id: 'lt3' } },
];

test.each([
  ['a stop that arrived late', stop, stored('10:00:50'), true],
  ['a stop that never arrived', stop, stored(null), false],
  ['a stop without which midnight came', stop, stored('23:59:59', { long_running: true }), false],
  ['a stop that was made up for', stop, stored('10:00:20', { long_running: true }), true],
  ['a stop before another one', stop, stored('12:00:00'), true],
  ['a correction that arrived', correction, stored('10:00:20'), true],
  ['a correction that never arrived', correction, stored('12:00:00'), false],
  ['a correction before another one', correction, stored('11:00:00'), true],
  ['a correction of what is deleted', correction, stored('12:00:00', { _id: 'b' }), true],
  ['a new time that arrived', addition, stored('10:00:20'), true],
  ['a new time that never arrived', addition, stored('12:00:00'), false],
  ['a new time of other work', otherAddition, stored('10:00:20'), false],
  ['a new time of a deleted entry', additionToDeleted, stored('12:00:00'), true],
])('%s', async (_what, times, timer, isSettled) => {
  const time = { account_id: 104, ...times };
  const day = { people_id: 4, date: DAY };
  const loggedTimes = { lt1: makeLoggedTime('lt1', day), lt2: makeLoggedTime('lt2', day) };
  const store = createTestStore({
    timer: { timers: [timer], loadState: 'LOADED' },
    loggedTimes: { loggedTimes },
  });
  expect(isTimeSettled(store.getState(), time)).toBe(isSettled);
  // Without a request, which would fail here: it would count twice.
  if (isSettled) expect(await store.dispatch(sendTime(time))).toBe(true);
});

test('a time of a planned task gets back the name that the disk doesn’t hold', async () => {
  const store = createTestStore({ tasks: { tasks: { 7: makeTask('7', { name: 'Proofs' }) } } });
  const create = vi.spyOn(api3, 'createTimer').mockRejectedValue(new Error('500'));
  fakeFetch(() => ({ json: [] }));
  vi.spyOn(logger, 'error').mockReturnValue();
  const request = { ...added, task_id: '7', task_meta_id: null };
  await store.dispatch(sendTime({ account_id: 104, work: '7', request }));
  expect(create).toHaveBeenCalledExactlyOnceWith({ ...request, task_name: 'Proofs' });
});

test('an end that a stop came too late for is kept until it is saved, also when the program ends', async () => {
  const setItem = vi.fn<Storage['setItem']>();
  vi.stubGlobal('localStorage', { setItem, getItem: () => null });
  const running = stored(null);
  const store = createTestStore({ timer: { timers: [running], loadState: 'LOADED' } });
  const ended = { ...running, active: false, end_timestamp: at('17:00:00') };
  vi.spyOn(api3, 'stopTimer').mockResolvedValue({ ...makeLoggedTime('lt1'), timer: ended });
  const update = vi.spyOn(api3, 'updateTimer').mockReturnValue(new Promise(() => {}));
  void store.dispatch(sendTime({ account_id: 104, ...stop }));
  await vi.waitFor(() => expect(update).toHaveBeenCalled());
  const [, written = ''] = setItem.mock.calls.findLast(([key]) => key === 'unsavedTimes') ?? [];
  const [kept] = JSON.parse(written);
  expect(isTimeSettled(store.getState(), kept)).toBe(false);
});
