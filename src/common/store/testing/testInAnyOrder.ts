import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { Company } from '../../../../dev/service/company/company';
import { makeCompany } from '../../../../dev/service/company/makeCompany';
import { emptySessionCaches } from '../../lib/request/sessionCaches';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { compareClocks } from '../../lib/timer/serviceClock';
import { createPostedService } from './createPostedService';
import { createRandom } from './createRandom';
import { createSignedInStore } from './createSignedInStore';
import type { TestState, TestStore } from './createTestStore';
import { settle } from './settle';

export const TODAY = '2024-03-13';
export const SAM = { account_id: 104, people_id: 4 };
const ANTON = 102;
const PRIYA = { account_id: 103, people_id: 3 };
const SECOND = 1000;
const MINUTE = 60 * SECOND;
/** Many times more than any order takes to come to rest. */
const LAST_STEP = 5000;

type Scenario = {
  /** Takes records away, so that many changes meet. */
  prepare?: (company: Company) => void;
  load: (store: TestStore) => Promise<unknown>;
  /** What a fresh load gives, too. */
  getRows: (store: TestStore) => unknown;
  getEdits: (
    store: TestStore,
    company: Company,
    random: ReturnType<typeof createRandom>,
  ) => {
    own: readonly (() => unknown)[];
    /** Requests of Sam's other machine, or of Anton. */
    foreign: readonly (() => [method: string, path: string, body?: unknown])[];
  };
  applyUpdate: (store: TestStore, update: object) => void;
  /** For a program that has slices of its own. */
  createStore?: (slices: TestState) => TestStore;
};

const run = async (
  seed: number,
  { prepare, load, getRows, getEdits, applyUpdate, createStore = createSignedInStore }: Scenario,
): Promise<void> => {
  vi.setSystemTime(new Date(`${TODAY}T08:00:20`));
  emptySessionCaches();
  // What an earlier order taught of the service's clock would stay.
  compareClocks(Date.now(), Date.now());
  const random = createRandom(seed);
  const { below, pick, take } = random;
  const company = makeCompany(TODAY);
  prepare?.(company);
  const service = createPostedService(company, SAM.account_id);
  const { requests, answers, liveUpdates } = service;
  vi.stubGlobal('fetch', service.send);

  const createLoadedStore = async (currentUser = SAM) => {
    const loaded = createStore({ currentUser });
    let isLoaded = false;
    load(loaded).finally(() => {
      isLoaded = true;
    });
    while (!isLoaded) {
      await requests.shift()?.();
      answers.shift()?.();
      await settle();
    }
    return loaded;
  };
  const onlooker = await createLoadedStore(PRIYA);
  const shown: object[] = [];
  const store = await createLoadedStore();
  const { own, foreign } = getEdits(store, company, random);

  const editElsewhere = () => {
    const [method = '', path = '', body] = pick(foreign)?.() ?? [];
    return service.carryOut(pick([SAM.account_id, ANTON]) ?? ANTON, method, path, body);
  };
  const transport: (() => unknown)[] = [
    () => take(requests)?.(),
    () => take(answers)?.(below(10) === 0 ? 'lost' : undefined),
    () => {
      // They keep their order, but some come twice.
      const update = liveUpdates.shift();
      if (update) shown.push(update);
      for (let times = 1 + below(2); update && times > 0; times -= 1) applyUpdate(store, update);
    },
  ];

  for (let step = 0; step < 60; step += 1) {
    vi.advanceTimersByTime(below(5 * MINUTE));
    const choice = below(10);
    if (choice < 2) Promise.resolve(pick(own)?.()).catch(() => undefined);
    else if (choice < 4) await editElsewhere();
    else await pick(transport)?.();
    await settle();
  }
  const countUnderWay = () => requests.length + answers.length + liveUpdates.length;
  for (let step = 0; countUnderWay() + vi.getTimerCount() > 0; step += 1) {
    if (step > LAST_STEP) throw new Error(`seed ${seed} never comes to rest`);
    await pick(transport)?.();
    await settle();
    // A read that takes long is made again.
    vi.advanceTimersByTime(countUnderWay() > 0 ? SECOND : MINUTE);
    await settle();
  }

  for (const update of shown) applyUpdate(onlooker, update);
  const fresh = getRows(await createLoadedStore());
  expect(getRows(store), `seed ${seed}`).toEqual(fresh);
  expect(getRows(onlooker), `seed ${seed}, on a page that only looks on`).toEqual(fresh);
};

/**
 * Lets requests, answers, live updates and edits of others meet in many orders. In the end the store
 * must hold what a fresh load gives, and so must that of a colleague who only had the live updates.
 * `SEED=23` repeats one order.
 */
export const testInAnyOrder = (name: string, scenario: Scenario): void => {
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

  test(name, async () => {
    const { SEED } = process.env;
    const seeds = SEED ? [Number(SEED)] : Array.from({ length: 100 }, (_each, index) => index + 1);
    for (const seed of seeds) await run(seed, scenario);
    // One that never comes to rest is told by its steps.
  }, 3_600_000);
};
