/*
 * Runs the hook against a company store with the save request replaced, and checks what is sent,
 * which event or dialog follows, and when people can be logged again. Time is faked, since the
 * hook holds people back for a second after saving. The set of held people outlives a single test,
 * so each test must let that second pass before it ends.
 */
import { act } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { loggedTimes as service } from '@/common/api3/loggedTimes';
import { ScheduleContext, type ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import { ASYNC_PROCESS_RECEIVED } from '@/common/lib/asyncProcess';
import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { logger } from '@/libs/logger/logger';
import type { LoggedTimeRequest, RawLoggedTime } from '@/libs/types/loggedTime';
import { useLogAllTasksInTimeRange } from './useLogAllTasksInTimeRange';

const [ANTON, SAM, ROSA] = [2, 4, 11];
const TODAY = { start_date: '2024-03-13', end_date: '2024-03-13' };
/**
 * The hook reads only the time range from the context, hence the cast of an otherwise empty value.
 */
const CONTEXT = { timeRange: TODAY } as unknown as ScheduleContextValue;

const toSaved = (entry: LoggedTimeRequest, index: number) =>
  ({ ...entry, logged_time_id: `new${index}` }) as RawLoggedTime;

const spyOnSave = () =>
  vi
    .spyOn(service, 'bulkCreateLoggedTimes')
    .mockImplementation(async (entries) => entries.map(toSaved));
let save: ReturnType<typeof spyOnSave>;
/**
 * One list for each request, with its entries in the order sent.
 */
const getLogged = () =>
  save.mock.calls.map(([entries]) =>
    entries.map(({ people_id, task_id }) => `${people_id}: ${task_id}`),
  );

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2024-03-13T10:00') });
  vi.spyOn(logger, 'error').mockReturnValue();
  save = spyOnSave();
});
afterEach(() => vi.useRealTimers());

const setUp = () => {
  const store = createCompanyStore('Olivia');
  const dispatch = vi.spyOn(store, 'dispatch');
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <ScheduleContext value={CONTEXT}>{children}</ScheduleContext>
    </Provider>
  );
  const hook = renderHookForTest(useLogAllTasksInTimeRange, undefined, wrapper);
  const log = (...peopleIds: number[]) => {
    // The promise is carried out through a variable, because `act` doesn't give back what its
    // callback returns. It stays undefined when the hook has nothing to start.
    let logging: Promise<void> | undefined;
    act(() => {
      logging = hook.current.logAllTasksInTimeRange({ peopleIds });
    });
    return logging;
  };
  return { hook, log, dispatch };
};

const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));

test('logs all that is open, in the order of the schedule, and tells of it', async () => {
  const heard = vi.fn();
  window.addEventListener(ASYNC_PROCESS_RECEIVED, heard, { once: true });
  const { hook, log } = setUp();
  void log(SAM, ANTON);
  // One millisecond short of the delay: the request and the event are done, but loading must still
  // be on.
  await pass(999);
  // The entries of both people are mixed, because they are sorted together and not person by
  // person.
  expect(getLogged()).toEqual([['4: 1001', '4: 1003', '2: 1011', '4: 1005', '2: 1005']]);
  expect(heard.mock.lastCall?.[0].detail).toEqual({
    processId: 'bulk-log',
    processType: 'loggedTime/BULK_CREATED',
    time: 10,
    people: 2,
  });
  expect(hook.current.isLoading).toBe(true);
  await pass(1);
  expect(hook.current.isLoading).toBe(false);
});

test('nobody’s time is logged twice, whoever asks', async () => {
  // Two hooks with separate stores, so only state shared by the whole module can keep them from
  // logging the same person.
  const [first, second] = [setUp(), setUp()];
  void first.log(SAM, SAM);
  expect(second.log(SAM)).toBeUndefined();
  // Sam is still held by the first hook, so this request goes out for Anton alone.
  void second.log(SAM, ANTON);
  await pass(0);
  expect(getLogged()).toEqual([
    ['4: 1001', '4: 1003', '4: 1005'],
    ['2: 1011', '2: 1005'],
  ]);
  await pass(1000);
  expect(first.log(SAM)).toBeInstanceOf(Promise);
  // Lets the last call finish, or Sam would still be held when the next test starts.
  await pass(1000);
});

test('nothing to log ends at once', async () => {
  const { hook, log } = setUp();
  await log(ROSA);
  // Getting a promise again shows that the first call released Rosa. No timer has to be advanced,
  // since without entries the delay is skipped.
  expect(log(ROSA)).toBeInstanceOf(Promise);
  expect(save).not.toHaveBeenCalled();
  expect(hook.current.isLoading).toBe(false);
});

test.each([
  ['Max request size exceeded', 'Too many tasks'],
  ['Failed to fetch', 'An error occurred'],
])('%s: the user is told "%s"', async (message, title) => {
  save.mockRejectedValue({ status: 413, message });
  const { log, dispatch } = setUp();
  const logging = log(SAM);
  await pass(1000);
  // A refused save doesn't reject: the hook itself reports it, so callers needn't catch it.
  await expect(logging).resolves.toBeUndefined();
  expect(dispatch).toHaveBeenLastCalledWith(
    expect.objectContaining({
      type: 'modalManager_SHOW',
      modalType: 'ConfirmModal',
      modalSettings: expect.objectContaining({ title, hideCancel: true }),
    }),
  );
  // After a failure too, the person is free again once the delay is over.
  expect(log(SAM)).toBeInstanceOf(Promise);
  await pass(1000);
});
