/*
 * Plays random sequences of own edits, changes by others, delayed replies and repeated live
 * updates against a simulated company, then checks that the page ends up with what a fresh load
 * would show. Requests, answers and live updates wait in queues of the posted service, and the
 * test decides when each moves on. A seed fixes every choice, so a failing sequence can be played
 * again.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { Timeoff } from '@/libs/types/timeoff';
import { makeCompany } from '../../../../dev/service/company/makeCompany';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { getFullTimeoffsList } from '../../selectors/timeoffs';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import { ensureHolidaysLoaded } from '../holidays/holidays';
import { createOneOff, fetchOneOffs, removeOneOff } from '../oneOffs/oneOffs';
import { createStatus, fetchStatuses, removeStatus, updateStatus } from '../statuses/statuses';
import { ensureTimeoffTypesLoaded } from '../timeoffTypes/timeoffTypes';
import { createPostedService } from '../timer/testing/createPostedService';
import { createRandom } from '../timer/testing/createRandom';
import { replaceTimeoff } from './changeSchedule';
import { fetchTimeoffsWithDates } from './loadTimeoffs';
import { type AbsenceUpdate, applyAbsenceUpdate } from './testing/applyAbsenceUpdate';
import { createTimeoff, deleteTimeoff, updateTimeoff } from './timeoffs';

const TODAY = '2024-03-13';
const RANGE = ['2000-01-01', '2100-01-01'] as const;
const SAM = 104;
const ANTON = 102;

type Store = ReturnType<typeof createSignedInStore>;

beforeAll(initializeTestConfig);
beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
});

/**
 * In Node `setImmediate` fires after the waiting promise callbacks have run, so thunks get as far
 * as they can before the next step.
 */
const settle = () => new Promise((resolve) => setImmediate(resolve));

const loadAll = ({ dispatch }: Store, rebuild?: boolean) =>
  Promise.all([
    dispatch(fetchTimeoffsWithDates(...RANGE, rebuild)),
    dispatch(fetchOneOffs(...RANGE, rebuild)),
    dispatch(fetchStatuses(...RANGE, rebuild)),
    dispatch(ensureTimeoffTypesLoaded(true)),
    dispatch(ensureHolidaysLoaded(true)),
  ]);

/** What the page alone knows of a record. */
const LOCAL = ['replacesTempId', 'createdTs', 'previous', 'repeat_end'];

/**
 * Returning undefined from the replacer drops the page's own fields at any depth. What is left can
 * be compared with records that come straight from a load.
 */
const toPlain = (records: object) =>
  Object.values(records).map((record) =>
    JSON.parse(JSON.stringify(record, (key, value) => (LOCAL.includes(key) ? undefined : value))),
  );

const getRows = ({ getState }: Store) => {
  const { timeoffs, oneOffs, statuses, timeoffTypes, holidays } = getState();
  return {
    timeoffs: toPlain(timeoffs.timeoffs),
    oneOffs: toPlain(oneOffs.oneOffs),
    statuses: toPlain(statuses.statuses),
    timeoffTypes: toPlain(timeoffTypes.timeoffTypes),
    holidays: toPlain(holidays.holidays),
  };
};

const run = async (seed: number) => {
  const { below, pick, take } = createRandom(seed);
  const company = makeCompany(TODAY);
  const service = createPostedService(company, SAM);
  const { requests, answers, liveUpdates } = service;
  vi.stubGlobal('fetch', service.send);

  const createLoadedStore = async () => {
    const loaded = createSignedInStore();
    let isLoaded = false;
    // The load can't be awaited here: its requests sit in the queue until the loop below carries
    // them out and hands over the answers.
    loadAll(loaded).finally(() => {
      isLoaded = true;
    });
    while (!isLoaded) {
      await requests.shift()?.();
      answers.shift()?.(false);
      await settle();
    }
    return loaded;
  };
  const store = await createLoadedStore();
  const { dispatch, getState } = store;

  const day = () => `2024-04-${10 + below(20)}`;
  const days = () => {
    const start_date = day();
    return { start_date, end_date: start_date };
  };
  const changes = () => ({
    ...days(),
    people_ids: [4, 7].slice(below(2)),
    timeoff_type_id: below(5) === 0 ? 99 : 1 + below(3),
    timeoff_notes: String(below(100)),
    full_day: 1 as const,
  });
  // Picks the timeoff when the edit runs, not when the list is built, so it sees the current
  // state. Without a full timeoff, or with an id that isn't a number, the step does nothing.
  const ofTimeoff = (edit: (timeoff: Timeoff) => unknown) => () => {
    const timeoff = pick(getFullTimeoffsList(getState()));
    return timeoff && typeof timeoff.timeoff_id === 'number' && edit(timeoff);
  };
  const anyStatus = () => pick(Object.values(getState().statuses.statuses));
  // An edit listed twice is twice as likely to be picked.
  const ownEdits: (() => unknown)[] = [
    () => dispatch(createTimeoff(changes())),
    ofTimeoff((timeoff) => dispatch(updateTimeoff({ ...timeoff, ...changes() }))),
    ofTimeoff((timeoff) => dispatch(updateTimeoff({ ...timeoff, ...changes() }))),
    ofTimeoff((timeoff) => {
      // The next line changes the picked record itself, so this copy is the only one that still
      // has the values before the edit.
      const originalEntity = { ...timeoff };
      Object.assign(timeoff, changes());
      return dispatch(updateTimeoff(timeoff, { originalEntity }));
    }),
    ofTimeoff((timeoff) => dispatch(deleteTimeoff(timeoff))),
    () => dispatch(replaceTimeoff({ ...changes(), temporaryId: String(below(1e9)) })),
    () => dispatch(createOneOff({ oneoff_id: 'temp', date: day(), people_id: 4 })),
    () => {
      const oneOff = pick(Object.values(getState().oneOffs.oneOffs));
      return oneOff && dispatch(removeOneOff(oneOff));
    },
    () => dispatch(createStatus({ ...days(), people_id: 4, status_type_id: 1 })),
    () => {
      const status = anyStatus();
      return status && dispatch(updateStatus({ ...status, ...days() }));
    },
    () => dispatch(removeStatus(anyStatus() ?? {})),
    () => loadAll(store, below(2) === 0),
  ];

  const V3 = '/svc/api3/v3';
  // An empty list gives undefined, so the path then names no existing record.
  const pickId = (rows: readonly object[], field: string) => Reflect.get(pick(rows) ?? {}, field);
  const foreignEdits: (() => [method: string, path: string, body?: unknown])[] = [
    () => ['POST', 'timeoffs', changes()],
    () => ['PUT', `timeoffs/${pickId(company.timeoffs, 'timeoff_id')}`, changes()],
    () => ['PUT', `timeoffs/${pickId(company.timeoffs, 'timeoff_id')}`, changes()],
    () => ['DELETE', `timeoffs/${pickId(company.timeoffs, 'timeoff_id')}`],
    () => ['POST', 'oneoff-days', { date: day(), people_id: 7 }],
    () => ['DELETE', `oneoff-days/${pickId(company.oneOffs, 'oneoff_id')}`],
    () => ['PUT', `status/${pickId(company.statuses, 'status_id')}`, days()],
    () => ['DELETE', `status/${pickId(company.statuses, 'status_id')}`],
    () => ['POST', 'holidays', { name: 'Fair', date: day() }],
    () => ['DELETE', `holidays/${pickId(company.holidays, 'holiday_id')}`],
    () => ['PUT', 'timeoff-types/1', { timeoff_type_name: String(below(100)) }],
  ];
  // Sam is also the signed-in user, so some of these changes come from the same account but not
  // from this page.
  const changeElsewhere = () => {
    const [method = '', path, body] = pick(foreignEdits)?.() ?? [];
    return service.carryOut(pick([SAM, ANTON]) ?? ANTON, method, `${V3}/${path}`, body);
  };

  const transport: (() => unknown)[] = [
    () => take(requests)?.(),
    () => take(answers)?.(below(10) === 0),
    () => {
      // Live updates leave the queue in order, but each is applied once or twice, because a
      // repeated one must not alter the result.
      const update = liveUpdates.shift() as AbsenceUpdate | undefined;
      for (let times = update ? 1 + below(2) : 0; times > 0; times -= 1) {
        applyAbsenceUpdate(store, update ?? {});
      }
    },
  ];

  for (let step = 0; step < 60; step += 1) {
    const choice = below(10);
    // Own edits aren't awaited: they settle only after a later step has moved their request and
    // answer, so waiting here would stall the loop. A refused edit is a normal outcome and is
    // ignored.
    if (choice < 2) Promise.resolve(pick(ownEdits)?.()).catch(() => undefined);
    else if (choice < 4) await changeElsewhere();
    else await pick(transport)?.();
    await settle();
  }
  // Delivering one entry can add others, so the queues are counted again after each step until all
  // three are empty.
  while (requests.length + answers.length + liveUpdates.length > 0) {
    await pick(transport)?.();
    await settle();
  }

  // A second store, loaded from the same company, shows what the service holds. The seed in the
  // message tells which run to repeat.
  expect(getRows(store), `seed ${seed}`).toEqual(getRows(await createLoadedStore()));
};

test('own edits, echoes and changes of others lead to one calendar in any order', async () => {
  // With `SEED` set just that sequence runs, otherwise the seeds 1 to 100.
  const { SEED } = process.env;
  const seeds = SEED ? [Number(SEED)] : Array.from({ length: 100 }, (_each, index) => index + 1);
  for (const seed of seeds) await run(seed);
}, 60_000);
