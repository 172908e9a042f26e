import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { LoggedTime } from '@/libs/types/loggedTime';
import { makeCompany } from '../../../../dev/service/company/makeCompany';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { getFullLoggedTimesList } from '../../selectors/loggedTimes';
import { getActiveTimer, getTimers } from '../../selectors/timer';
import { fetchLoggedTime } from '../loggedTimes/loadLoggedTimes';
import { createLoggedTime, deleteLoggedTime } from '../loggedTimes/loggedTimes';
import { ensureTimerLoaded } from './loadTimers';
import { applyLiveUpdate } from './testing/applyLiveUpdate';
import { createPostedService } from './testing/createPostedService';
import { createRandom } from './testing/createRandom';
import { createSignedInStore, getRows, loadAll } from './testing/timerStore';
import { createTimer, deleteTimer, startTimer, stopTimer, updateTimer } from './timer';

const TODAY = '2024-03-13';
const MINUTE = 60_000;
const SAM = { account_id: 104, people_id: 4 };
const ANTON = 102;
const DAY = { people_id: SAM.people_id, date: TODAY, timezone: 'Europe/London' };
const CHECKOUT = {
  project_id: 2,
  phase_id: 21,
  task_id: 1003,
  task_meta_id: 201,
  task_name: 'Checkout',
};
const TASKS = [
  CHECKOUT,
  { project_id: 1, phase_id: 12, task_id: 1001, task_meta_id: 102, task_name: 'Page templates' },
];

beforeAll(() => {
  initializeTestConfig();
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout'] });
});
afterAll(() => {
  vi.useRealTimers();
});
beforeEach(() => {
  vi.spyOn(logger, 'error').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
});

const settle = () => new Promise((resolve) => setImmediate(resolve));

const run = async (seed: number) => {
  vi.setSystemTime(new Date(`${TODAY}T08:00:20`));
  const { below, pick, take } = createRandom(seed);
  const company = makeCompany(TODAY);
  // Few records, so that many changes meet.
  company.loggedTimes.splice(2);
  company.timers.splice(3);
  const service = createPostedService(company, SAM.account_id);
  const { requests, answers, liveUpdates } = service;
  vi.stubGlobal('fetch', service.send);

  const letThrough = async () => {
    await requests.shift()?.();
    answers.shift()?.(false);
    await settle();
  };
  const createLoadedStore = async () => {
    const loaded = createSignedInStore(SAM);
    let isLoaded = false;
    loadAll(loaded).finally(() => {
      isLoaded = true;
    });
    while (!isLoaded) await letThrough();
    return loaded;
  };

  const store = await createLoadedStore();
  const { dispatch, getState } = store;

  const times = () => {
    const end_timestamp = Date.now() - below(60) * MINUTE;
    return { start_timestamp: end_timestamp - below(90) * MINUTE, end_timestamp };
  };
  const ofEntry = (edit: (entry: LoggedTime) => unknown) => () => {
    const entry = pick(getFullLoggedTimesList(getState()));
    return entry && edit(entry);
  };
  const ownEdits: (() => unknown)[] = [
    () => dispatch(startTimer({ ...DAY, ...(pick(TASKS) ?? CHECKOUT), notes: '' })),
    () => dispatch(stopTimer(getActiveTimer(getState())?._id ?? 'none')),
    ofEntry(({ logged_time_id, project_id }) =>
      dispatch(createTimer({ ...DAY, logged_time_id, project_id, ...times() })),
    ),
    () => {
      const finished = pick(getTimers(getState()).filter(({ active }) => !active));
      return finished && dispatch(updateTimer({ _id: finished._id, ...times() }));
    },
    () => dispatch(deleteTimer(pick(getTimers(getState()))?._id ?? 'none')),
    () => dispatch(createLoggedTime({ ...DAY, ...pick(TASKS), hours: below(8) / 4 })),
    ofEntry((entry) => dispatch(createLoggedTime({ ...entry, hours: below(8) / 4 }))),
    ofEntry((entry) => dispatch(deleteLoggedTime(entry))),
    () => dispatch(fetchLoggedTime(SAM.people_id, TODAY, TODAY, true)),
    () => dispatch(ensureTimerLoaded(true)),
  ];

  const ENTRY = '/svc/api3/v3/logged-time';
  const TIMER = '/svc/timer-api/timer';
  const anyEntry = () => pick(company.loggedTimes)?.logged_time_id;
  const anyTimer = (isActive: boolean) =>
    pick(company.timers.filter(({ active }) => active === isActive))?._id;
  const foreignEdits: (() => [method: string, path: string, body?: unknown])[] = [
    () => ['POST', `${TIMER}/start`, { ...DAY, ...pick(TASKS) }],
    () => ['POST', `${TIMER}/stop/${anyTimer(true)}`],
    () => ['POST', TIMER, { ...DAY, logged_time_id: anyEntry(), ...times() }],
    () => ['PUT', `${TIMER}/${anyTimer(false)}`, times()],
    () => ['DELETE', `${TIMER}/${anyTimer(below(2) === 0)}`],
    () => ['POST', ENTRY, [{ ...DAY, ...pick(TASKS), hours: below(8) / 4 }]],
    () => ['PUT', `${ENTRY}/${anyEntry()}`, [{ hours: below(8) / 4 }]],
    () => ['DELETE', `${ENTRY}/${anyEntry()}`],
  ];
  const changeElsewhere = () => {
    const [method, path, body] = pick(foreignEdits)?.() ?? [];
    return (
      method && path && service.carryOut(pick([SAM.account_id, ANTON]) ?? ANTON, method, path, body)
    );
  };

  const transport: (() => unknown)[] = [
    () => take(requests)?.(),
    () => take(answers)?.(below(10) === 0),
    () => {
      const update = liveUpdates.shift();
      for (let times = update ? 1 + below(2) : 0; times > 0; times -= 1) {
        applyLiveUpdate(store, update ?? {});
      }
    },
  ];

  for (let step = 0; step < 60; step += 1) {
    vi.advanceTimersByTime(below(5 * MINUTE));
    const choice = below(10);
    if (choice < 2) Promise.resolve(pick(ownEdits)?.()).catch(() => undefined);
    else if (choice < 4) await changeElsewhere();
    else await pick(transport)?.();
    await settle();
  }
  while (requests.length + answers.length + liveUpdates.length + vi.getTimerCount() > 0) {
    await pick(transport)?.();
    vi.advanceTimersByTime(MINUTE);
    await settle();
  }

  expect(getRows(store), `seed ${seed}`).toEqual(getRows(await createLoadedStore()));
};

test('own edits, echoes and changes of others lead to one store in any order', async () => {
  const { SEED } = process.env;
  const seeds = SEED ? [Number(SEED)] : Array.from({ length: 100 }, (_each, index) => index + 1);
  for (const seed of seeds) await run(seed);
}, 60_000);
