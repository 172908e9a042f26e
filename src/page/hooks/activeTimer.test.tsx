import { screen } from '@testing-library/react';
import { act } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { startTimer, TIMER_DELETE, TIMER_START } from '@/common/actions/timer';
import { makeTask } from '@/common/dunavo/testing/records';
import { fakeFetch, type RecordedCall } from '@/common/lib/request/testing/fakeFetch';
import { createSignedInStore } from '@/common/store/testing/createSignedInStore';
import type { TestStore } from '@/common/store/testing/createTestStore';
import { logger } from '@/libs/logger/logger';
import type { LoggedTime } from '@/libs/types/loggedTime';
import { RepeatState } from '@/libs/types/repeatState';
import type { Task } from '@/libs/types/task';
import type { Timer } from '@/libs/types/timer';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { logEvent } from '@/libs/web/analytics/analytics';
import { SnackbarProvider } from '@/ui/deprecated/Snackbar';
import { renderInKit } from '@/ui/testing/renderInKit';
import type { ActiveTimer } from './ActiveTimerContext';
import { ActiveTimerProvider } from './ActiveTimerProvider';
import type { TimerEntity } from './toTimerStartRequest';
import { useActiveTimer } from './useActiveTimer';

vi.mock('@/libs/web/analytics/analytics', () => ({ logEvent: vi.fn() }));

const TODAY = '2024-05-15';
const YESTERDAY = '2024-05-14';
const HOUR = 3_600_000;

const work = {
  people_id: 4,
  project_id: 2,
  phase_id: 0,
  notes: null,
  task_name: 'Proofs',
  task_id: '7',
  task_meta_id: 9,
};
const entryOf = (date: string, id = 'lt1'): LoggedTime => ({
  ...work,
  logged_time_id: id,
  date,
  hours: 1,
  billable: 1,
  data_type: 'full',
});
const reference: TimerEntity = {
  ...work,
  notes: undefined,
  logged_time_id: 'ref-7-4',
  isTaskReference: true,
  date: TODAY,
  reference_date: TODAY,
  start_date: TODAY,
  end_date: TODAY,
  hours: 2,
  start_time: '',
  billable: 1,
};

const timerOf = (fields: Partial<Timer> = {}, entryId = 'lt1', account_id = 104): Timer => ({
  _id: 'a',
  active: true,
  start_timestamp: Date.now(),
  external_meta: { id: entryId, account_id },
  ...fields,
});

let store: TestStore;
let context: ActiveTimer;
const send = vi.fn();

const Card = () => {
  context = useActiveTimer();
  return null;
};

const openDay = (timers: Timer[] = [], entries: LoggedTime[] = [], tasks: Task[] = []) => {
  store = createSignedInStore({
    currentUser: { account_id: 104, people_id: 4 },
    timer: { timers, loadState: 'LOADED' },
    tasks: { tasks: Object.fromEntries(tasks.map((task) => [task.task_id, task])) },
    loggedTimes: {
      loggedTimes: Object.fromEntries(entries.map((entry) => [entry.logged_time_id, entry])),
    },
  });
  renderInKit(
    <Provider store={store}>
      <SnackbarProvider>
        <ActiveTimerProvider>
          <Card />
        </ActiveTimerProvider>
      </SnackbarProvider>
    </Provider>,
  );
};

const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const getTrayTimes = () => send.mock.calls.splice(0).map(([, text]) => text);
const isStart = ({ url }: RecordedCall) => url.endsWith('/timer/start');
const bodyOf = ({ body }: RecordedCall) => JSON.parse(String(body));

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('api', { send, receive: vi.fn() });
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(logger, 'error').mockReturnValue();
});

test('the tray hears how long the own timer has run, and when it ends', async () => {
  const start_timestamp = Date.now() - 102 * HOUR - 59_500;
  openDay([timerOf({ _id: 'other' }, 'lt2', 105), timerOf({ start_timestamp })]);
  expect(context.activeTimer?._id).toBe('a');
  expect(getTrayTimes()).toEqual(['102:00']);
  await wait(1000);
  expect(getTrayTimes()).toEqual(['102:01']);
  await act(() => store.dispatch({ type: TIMER_DELETE, timerId: 'a' }));
  expect(new Set(getTrayTimes())).toEqual(new Set(['']));
  await wait(5000);
  expect(getTrayTimes()).toEqual([]);
  expect(context).toMatchObject({ activeTimer: undefined, activeMs: 0 });
  await act(() => store.dispatch({ type: TIMER_START, timer: timerOf({ _id: 'b' }) }));
  expect(getTrayTimes()).toEqual(['00:00']);
});

const stopped = { active: false, end_timestamp: 2 };
test.each<[string, TimerEntity, Timer[], object, string | undefined]>([
  ['an entry', entryOf(TODAY), [], { logged_time_id: 'lt1', reference_date: TODAY }, undefined],
  [
    'a task',
    reference,
    [],
    { task_id: '7', task_meta_id: 9, reference_date: TODAY, notes: undefined },
    undefined,
  ],
  [
    'a task with a timer',
    reference,
    [timerOf(stopped)],
    { logged_time_id: 'lt1', reference_date: TODAY, notes: undefined },
    'a',
  ],
])('%s of today starts at once', async (_, entity, timers, expected, timerId) => {
  const calls = fakeFetch(() => ({ json: [] }));
  openDay(timers, [entryOf(TODAY)]);
  const toToday = vi.fn();
  context.startTimer(entity, toToday);
  await wait(0);
  const { task_id, task_meta_id, ...rest } = work;
  expect(calls.filter(isStart).map(bodyOf)).toEqual([
    { ...rest, date: TODAY, timezone: 'UTC', ...expected },
  ]);
  expect(toToday).not.toHaveBeenCalled();
  const [[event, properties] = []] = vi.mocked(logEvent).mock.calls;
  expect([event, properties?.timerId]).toEqual(['START_TIMER', timerId]);
});

test('work of another day starts anew today, once today is on show', async () => {
  const calls = fakeFetch(() => ({ json: [] }));
  openDay([timerOf(stopped)], [entryOf(YESTERDAY)]);
  const toToday = vi.fn();
  await act(() => context.startTimer(entryOf(YESTERDAY), toToday));
  expect(toToday).toHaveBeenCalledOnce();
  expect(screen.getByRole('status').textContent).toBe('Starting task from Tue 14 May');
  await wait(499);
  expect(calls).toEqual([]);
  await wait(1);
  expect(calls.filter(isStart).map(bodyOf)).toEqual([
    { ...work, date: TODAY, reference_date: null, timezone: 'UTC' },
  ]);
  expect(logEvent).toHaveBeenCalledWith('START_TIMER', expect.objectContaining({ timerId: 'a' }));
});

const WEEKLY = { repeat_state: RepeatState.Weekly, repeat_end_date: '2024-06-30' };
test.each([
  ['over both days', { start_date: YESTERDAY, end_date: TODAY }, TODAY],
  ['of a series', { start_date: '2024-05-07', end_date: '2024-05-08', ...WEEKLY }, TODAY],
  ['of yesterday', { start_date: YESTERDAY, end_date: YESTERDAY }, null],
  ['without an end', { start_date: TODAY, end_date: '' }, TODAY],
  ['without days', { start_date: '', end_date: '' }, null],
  ['of others by now', { start_date: YESTERDAY, end_date: TODAY, people_ids: [5] }, null],
])('a task %s that is started from yesterday takes its place of today', async (_, fields, day) => {
  const calls = fakeFetch(() => ({ json: [] }));
  openDay([], [], [makeTask('7', { people_ids: [4], ...fields }) as Task]);
  await act(() => context.startTimer({ ...reference, date: YESTERDAY }, vi.fn()));
  await wait(500);
  expect(calls.filter(isStart).map((call) => bodyOf(call).reference_date)).toEqual([day]);
});

test('a start on a card that has come before the people is the user’s own', async () => {
  const calls = fakeFetch(() => ({ json: [] }));
  openDay();
  await act(() => context.startTimer({ ...reference, people_id: undefined }, vi.fn()));
  expect(calls.filter(isStart).map((call) => bodyOf(call).people_id)).toEqual([4]);
});

test('new work that is started while a card’s start waits for today to show comes after it', async () => {
  const calls = fakeFetch(() => ({ json: [] }));
  openDay([], [entryOf(YESTERDAY)]);
  await act(() => context.startTimer(entryOf(YESTERDAY), vi.fn()));
  store.dispatch(
    startTimer({ ...work, notes: '', task_name: 'New', date: TODAY, timezone: 'UTC' }),
  );
  await wait(1000);
  expect(calls.filter(isStart).map((call) => bodyOf(call).task_name)).toEqual(['Proofs', 'New']);
});

test('the beginning of long notes never stands for all of them', async () => {
  const excerpt = 'n'.repeat(250);
  const whole = `${excerpt} and more`;
  const calls = fakeFetch(({ url }) => ({
    json: url.includes('/tasks/') ? { task_id: 7, notes: whole } : [],
  }));
  openDay([], [entryOf(TODAY)]);
  for (const entity of [reference, entryOf(TODAY)]) {
    context.startTimer({ ...entity, notes: excerpt }, vi.fn());
  }
  await wait(0);
  expect(calls.filter(isStart).map((call) => bodyOf(call).notes)).toEqual([whole, undefined]);
});

test('of two quick starts the second one stops the first', async () => {
  const first = promiseWithResolvers();
  const calls = fakeFetch(async ({ method, url, body }) => {
    if (method === 'GET') return { json: [] };
    const id = url.endsWith('/start') ? JSON.parse(String(body)).logged_time_id : 'lt1';
    if (url.endsWith('/start') && id === 'lt1') await first.promise;
    const end = url.includes('/stop/') && { active: false, end_timestamp: Date.now() };
    return { json: { ...entryOf(TODAY, id), timer: timerOf({ _id: `t-${id}`, ...end }, id) } };
  });
  openDay([], [entryOf(TODAY), entryOf(TODAY, 'lt2')]);
  context.startTimer(entryOf(TODAY), vi.fn());
  context.startTimer(entryOf(TODAY, 'lt2'), vi.fn());
  await wait(1000);
  expect(calls.filter(isStart)).toHaveLength(1);
  expect(context.settledCommands).toBe(0);

  first.resolve();
  await wait(0);
  const changes = calls.filter(({ method }) => method === 'POST').map(({ url }) => url);
  expect(changes.map((url) => url.replace(/.*timer\//, ''))).toEqual([
    'start',
    'stop/t-lt1',
    'start',
  ]);
  expect(context.getActiveTimerForLoggedTime(entryOf(TODAY))).toBe(undefined);
  expect(context.getActiveTimerForLoggedTime(entryOf(TODAY, 'lt2'))?._id).toBe('t-lt2');
  expect(context.settledCommands).toBe(1);
});

test.each([
  [500, 'Try again.'],
  [403, 'You may not log time here'],
])(
  'a stop that fails with %i is told of, unless its timer has stopped by then; without a timer nothing is sent',
  async (status, message) => {
    const calls = fakeFetch(() => ({ status, json: { message } }));
    const entry = entryOf(TODAY);
    openDay([timerOf({}, 'lt2', 105)], [entry]);
    context.stopTimer(entry);
    await wait(0);
    expect([calls, vi.mocked(logEvent).mock.calls]).toEqual([[], []]);

    await act(() => store.dispatch({ type: TIMER_START, timer: timerOf() }));
    context.stopTimer(entry);
    expect(logEvent).toHaveBeenCalledWith('STOP_TIMER', { activeTimerId: 'a' });
    // Longer than other notices.
    await wait(7000);
    screen.getByText(`Timer didn’t stop. ${message}`);
    expect(calls[0]?.url).toMatch(/\/timer\/stop\/a$/);
    expect(context).toMatchObject({ activeTimer: { _id: 'a' }, settledCommands: 2 });

    await act(() => store.dispatch({ type: TIMER_DELETE, timerId: 'a' }));
    await wait(200);
    expect(screen.queryByText(/didn’t stop/)).toBe(null);
  },
);

test('a press that waits for the service shows that it is under way, the latest one alone', async () => {
  const answer = promiseWithResolvers();
  fakeFetch(async () => {
    await answer.promise;
    return { status: 500, json: {} };
  });
  openDay([timerOf()], [entryOf(TODAY), entryOf(TODAY, 'lt2')]);
  context.stopTimer(entryOf(TODAY));
  await wait(1000);
  expect(screen.queryByRole('status')).toBe(null);
  await wait(1000);
  expect(screen.getByRole('status').textContent).toBe('Stopping timer…');

  await act(() => context.startTimer(entryOf(TODAY, 'lt2'), vi.fn()));
  await wait(2000);
  expect(screen.getByRole('status').textContent).toBe('Starting timer…');
  answer.resolve();
  await wait(1000);
  expect(screen.getByRole('status').textContent).toBe('Timer didn’t start. Try again.');
});

test('a failed start is told until the window has been in sight for eight seconds at a stretch', async () => {
  fakeFetch(() => ({ status: 500, json: {} }));
  openDay([], [entryOf(TODAY)]);
  context.startTimer(entryOf(TODAY), vi.fn());
  await wait(5000);
  for (const [isInSight, duration] of [
    [false, HOUR],
    [true, 7000],
    [false, 7000],
    [true, 7000],
  ] as const) {
    document.documentElement.toggleAttribute('data-resting', !isInSight);
    await wait(duration);
    screen.getByText('Timer didn’t start. Try again.');
  }
  await wait(2000);
  expect(screen.queryByRole('status')).toBe(null);
});

test('of two running timers, a card stops its own', async () => {
  const calls = fakeFetch(() => ({ status: 500, json: {} }));
  const entry = entryOf(TODAY, 'lt2');
  openDay([timerOf(), timerOf({ _id: 'b' }, 'lt2')], [entryOf(TODAY), entry]);
  context.stopTimer(entry);
  await wait(0);
  const stops = calls.filter(({ method }) => method === 'POST').map(({ url }) => url);
  expect(stops).toEqual([expect.stringMatching(/\/timer\/stop\/b$/)]);
});

test('outside the provider the hook says so', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  expect(() => renderInKit(<Card />)).toThrow(
    'context consumer must be used in a context provider',
  );
});
