import { beforeEach, expect, test, vi } from 'vitest';
import { liveUpdateSession } from '@/common/lib/request/liveUpdateSession';
import { DEFAULT_STATE } from '@/common/reducers/timer';
import { getTimers, getTimersWithExternalMeta, getTimerWarning } from '@/common/selectors/timer';
import type { GenericLiveUpdate, TimerEvent } from '@/libs/types/liveUpdate';
import type { Timer } from '@/libs/types/timer';
import { createCompanyPage } from './testing/companyPage';

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
});

const SAM = 104;
const PRIYA = 103;

const timerOf = (_id: string, account_id: number, active = true): Timer => ({
  _id,
  active,
  start_timestamp: 1_710_300_000_000,
  external_meta: { id: 'lt1', account_id },
});

const openPage = (...timers: Timer[]) => {
  const page = createCompanyPage('Sam', { timer: { ...DEFAULT_STATE, timers } });
  return {
    ...page,
    send: (event: TimerEvent, author: Partial<GenericLiveUpdate> = {}) =>
      page.receive({ source: 'timer-event-publisher', event, ...author }),
    getWarning: () => getTimerWarning(page.getState()),
    getTimers: () => getTimers(page.getState()),
  };
};

test("the echo of one's own timer adds no second one", () => {
  const page = openPage(timerOf('a', SAM));
  const entry = { logged_time_id: 'lt1', people_id: 4, project_id: 1, phase_id: 0 };
  const named = { ...entry, task_name: '', billable: 1, date: '2024-03-13', hours: 0 } as const;
  page.send({ type: 'start', payload: { ...named, ...timerOf('a', SAM) } });
  page.send({ type: 'create', payload: timerOf('a', SAM) });
  expect(getTimersWithExternalMeta(page.getState())).toHaveLength(1);
});

test('every timer of an event changes', () => {
  const page = openPage(timerOf('a', SAM), timerOf('b', SAM), timerOf('c', SAM));
  page.send({ type: 'flag-long-running', payload: [{ _id: 'a' }, { _id: 'b', end_timestamp: 9 }] });
  expect(page.getTimers()).toMatchObject([
    { ...timerOf('a', SAM, false), long_running: true },
    { ...timerOf('b', SAM, false), long_running: true, end_timestamp: 9 },
    timerOf('c', SAM),
  ]);
  page.send({ type: 'delete', payload: [timerOf('a', SAM), timerOf('b', SAM)] });
  expect(page.getTimers()).toEqual([timerOf('c', SAM)]);
});

type NamedTimer = Pick<Timer, '_id'> & Partial<Timer>;

const removal = (payload: NamedTimer | NamedTimer[]): TimerEvent => ({
  type: 'delete-by-association',
  payload,
});

test.each<[string, Timer[], TimerEvent, TimerEvent['type'] | null]>([
  ["one's own timer", [timerOf('a', SAM)], removal({ _id: 'a' }), 'delete-by-association'],
  ['an unknown timer', [], removal({ _id: 'a' }), 'delete-by-association'],
  ["a colleague's timer", [timerOf('a', PRIYA)], removal({ _id: 'a' }), null],
  ["a colleague's unknown timer", [], removal(timerOf('a', PRIYA)), null],
  [
    "one's own timer among a colleague's",
    [timerOf('a', PRIYA), timerOf('b', SAM)],
    removal([{ _id: 'a' }, { _id: 'b' }]),
    'delete-by-association',
  ],
  [
    'an end of the day that the page has noticed by itself',
    [timerOf('a', SAM, false)],
    { type: 'flag-long-running', payload: { _id: 'a', end_timestamp: 9 } },
    null,
  ],
])('whether the user is warned of what the service does to %s', (_what, timers, event, warning) => {
  const page = openPage(...timers);
  page.send(event);
  expect(page.getWarning()).toBe(warning);
  if (event.type === 'flag-long-running')
    expect(page.getTimers()).toMatchObject([{ end_timestamp: 9 }]);
  else expect(page.getTimers()).toEqual([]);
});

test("what this page has caused isn't told to it, what another window has is", () => {
  const page = openPage(timerOf('a', SAM));
  const admin = { account_id: SAM };
  liveUpdateSession.uuid = 'this-page';
  page.send(removal({ _id: 'a' }), { author_uuid: 'this-page', admin });
  expect(page.getWarning()).toBeNull();
  page.send(removal({ _id: 'a' }), { author_uuid: 'another-window', admin });
  expect(page.getWarning()).toBe('delete-by-association');
});
