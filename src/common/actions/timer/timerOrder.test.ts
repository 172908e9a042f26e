import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { Account } from '@/libs/types/account';
import { makeCompany } from '../../../../dev/service/company/makeCompany';
import { answerWith } from '../../../../dev/service/http/answer';
import { findRoute } from '../../../../dev/service/http/routeTable';
import { SIGNED_IN_ROUTES } from '../../../../dev/service/routes/routes';
import { signIn } from '../../../../dev/service/session';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { getFullLoggedTimesList } from '../../selectors/loggedTimes';
import { getActiveTimer, getTimers } from '../../selectors/timer';
import { fetchLoggedTime } from '../loggedTimes/loadLoggedTimes';
import { createLoggedTime, deleteLoggedTime } from '../loggedTimes/loggedTimes';
import { ensureTimerLoaded } from './loadTimers';
import { applyLiveUpdate, type LiveUpdate } from './testing/applyLiveUpdate';
import { createSignedInStore, getRows, loadAll } from './testing/timerStore';
import { createTimer, deleteTimer, startTimer, stopTimer, updateTimer } from './timer';

const TODAY = '2024-03-13';
const MINUTE = 60_000;
const SAM = { account_id: 104, people_id: 4 };
const DAY = { people_id: SAM.people_id, date: TODAY, timezone: 'Europe/London' };
const TASKS = [
  { project_id: 2, phase_id: 21, task_id: 1003, task_meta_id: 201, task_name: 'Checkout' },
  { project_id: 1, phase_id: 12, task_id: 1001, task_meta_id: 102, task_name: 'Page templates' },
];

const createRandom = (seed: number) => {
  let state = seed;
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  const below = (limit: number) => Math.floor(next() * limit);
  const pick = <Item>(items: readonly Item[]): Item | undefined => items[below(items.length)];
  return { below, pick, take: <Item>(items: Item[]) => items.splice(below(items.length), 1)[0] };
};

/** The service without a network: each request, answer and live update waits to be let through. */
const createService = () => {
  const company = makeCompany(TODAY);
  // Few records, so that many changes meet.
  company.loggedTimes.splice(2);
  company.timers.splice(3);
  const requests: (() => Promise<void>)[] = [];
  const answers: ((isLost: boolean) => void)[] = [];
  const liveUpdates: LiveUpdate[] = [];
  let lastId = 9000;
  const copy = (value: unknown) =>
    value === undefined ? value : JSON.parse(JSON.stringify(value));

  const carryOut = (accountId: number, method: string, url: string, body?: unknown) => {
    const { pathname: path, searchParams: query } = new URL(url, 'http://service');
    const match = findRoute(SIGNED_IN_ROUTES, method, path);
    const account = company.accounts.find(({ account_id }) => account_id === accountId) as Account;
    const call = {
      method,
      path,
      query,
      headers: {},
      params: match?.params ?? {},
      body: copy(body),
    };
    const live = { push: (_company: number, update: object) => liveUpdates.push(copy(update)) };
    const signedIn = signIn(call, company, account, { live, newId: () => lastId++ });
    return answerWith(call, undefined, async () => copy(await match?.route.answer(signedIn)));
  };

  const send = async (url: string, { method = 'GET', body }: RequestInit = {}) => {
    const sentBody = typeof body === 'string' ? JSON.parse(body) : undefined;
    return new Promise<Response>((resolve, reject) => {
      requests.push(async () => {
        const answer = await carryOut(SAM.account_id, method, url, sentBody);
        const { status } = answer;
        const text = status === 204 ? null : JSON.stringify(answer.body);
        const headers = { 'Content-Type': 'application/json' };
        answers.push((isLost) => {
          if (isLost) reject(new TypeError('fetch failed'));
          else resolve(new Response(text, { status, headers }));
        });
      });
    });
  };
  return { company, requests, answers, liveUpdates, carryOut, send };
};

beforeAll(() => {
  initializeTestConfig();
  vi.useFakeTimers({ toFake: ['Date'] });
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
  const service = createService();
  const { company, requests, answers, liveUpdates } = service;
  vi.stubGlobal('fetch', service.send);

  const newStore = () => createSignedInStore(SAM);

  const letThrough = async () => {
    await requests.shift()?.();
    answers.shift()?.(false);
    await settle();
  };
  const load = async (store: ReturnType<typeof newStore>) => {
    let isLoaded = false;
    const loading = loadAll(store).then(() => {
      isLoaded = true;
    });
    while (!isLoaded) await letThrough();
    await loading;
  };

  const store = newStore();
  await load(store);
  const { dispatch, getState } = store;

  const times = () => {
    const end_timestamp = Date.now() - below(60) * MINUTE;
    return { start_timestamp: end_timestamp - below(90) * MINUTE, end_timestamp };
  };
  const ownEdits: (() => unknown)[] = [
    () => dispatch(fetchLoggedTime(SAM.people_id, TODAY, TODAY, true)),
    () => dispatch(ensureTimerLoaded(true)),
    () => dispatch(startTimer({ ...DAY, ...(pick(TASKS) ?? expect.unreachable()), notes: '' })),
    () => dispatch(stopTimer(getActiveTimer(getState())?._id ?? 'none')),
    () => {
      const entry = pick(getFullLoggedTimesList(getState()));
      if (!entry) return;
      const { logged_time_id, project_id } = entry;
      return dispatch(createTimer({ ...DAY, logged_time_id, project_id, ...times() }));
    },
    () => {
      const timer = pick(getTimers(getState()).filter(({ active }) => !active));
      return timer && dispatch(updateTimer({ _id: timer._id, ...times() }));
    },
    () => dispatch(deleteTimer(pick(getTimers(getState()))?._id ?? 'none')),
    () => dispatch(createLoggedTime({ ...DAY, ...pick(TASKS), hours: below(8) / 4 })),
    () => {
      const entry = pick(getFullLoggedTimesList(getState()));
      return entry && dispatch(createLoggedTime({ ...entry, hours: below(8) / 4 }));
    },
    () => {
      const entry = pick(getFullLoggedTimesList(getState()));
      return entry && dispatch(deleteLoggedTime(entry));
    },
  ];

  const V3 = '/svc/api3/v3/logged-time';
  const TIMER = '/svc/timer-api/timer';
  const foreignEdits: (() => [method: string, path: string, body?: unknown])[] = [
    () => ['POST', `${TIMER}/start`, { ...DAY, ...pick(TASKS) }],
    () => ['POST', `${TIMER}/stop/${pick(company.timers.filter(({ active }) => active))?._id}`],
    () => {
      const { logged_time_id } = pick(company.loggedTimes) ?? {};
      return ['POST', TIMER, { ...DAY, logged_time_id, ...times() }];
    },
    () => ['PUT', `${TIMER}/${pick(company.timers.filter(({ active }) => !active))?._id}`, times()],
    () => ['DELETE', `${TIMER}/${pick(company.timers)?._id}`],
    () => ['POST', V3, [{ ...DAY, ...pick(TASKS), hours: below(8) / 4 }]],
    () => {
      const { logged_time_id } = pick(company.loggedTimes) ?? {};
      return ['PUT', `${V3}/${logged_time_id}`, [{ hours: below(8) / 4 }]];
    },
    () => ['DELETE', `${V3}/${pick(company.loggedTimes)?.logged_time_id}`],
  ];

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
    vi.setSystemTime(Date.now() + below(5 * MINUTE));
    const choice = below(10);
    if (choice < 2) Promise.resolve(pick(ownEdits)?.()).catch(() => undefined);
    else if (choice < 4)
      await service.carryOut(below(2) ? 104 : 102, ...(pick(foreignEdits)?.() ?? ['', '']));
    else await pick(transport)?.();
    await settle();
  }
  while (requests.length + answers.length + liveUpdates.length > 0) {
    await pick(transport)?.();
    await settle();
  }

  const fresh = newStore();
  await load(fresh);
  expect(getRows(store), `seed ${seed}`).toEqual(getRows(fresh));
};

test('own edits, echoes and changes of others lead to one store in any order', async () => {
  const { SEED } = process.env;
  const seeds = SEED ? [Number(SEED)] : Array.from({ length: 150 }, (_each, index) => index + 1);
  for (const seed of seeds) await run(seed);
});
