/*
 * Checks that after each edit of time off, one-offs and statuses the store holds what a new
 * sign-in would load from the same service. `signIn` fills a store, `connect` feeds it the live
 * updates, and `step` makes one edit, lets the updates come in and compares with a fresh load. The
 * same edits run under several conditions, which differ in whether, when and how often the echo of
 * an edit arrives. The last test lets a slow load, a slow edit and somebody else's deletion
 * overlap.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { ensureHolidaysLoaded } from '@/common/actions/holidays/holidays';
import { createOneOff, fetchOneOffs, removeOneOff } from '@/common/actions/oneOffs/oneOffs';
import {
  createStatus,
  fetchStatuses,
  removeStatus,
  updateStatus,
} from '@/common/actions/statuses/statuses';
import {
  ensureStatusTypesLoaded,
  updateStatusType,
} from '@/common/actions/statusTypes/statusTypes';
import { insertTimeoff, replaceTimeoff } from '@/common/actions/timeoffs/changeSchedule';
import type { TimeoffToSave } from '@/common/actions/timeoffs/formatTimeoffForRequest';
import { fetchTimeoffsWithDates } from '@/common/actions/timeoffs/loadTimeoffs';
import { createTimeoff, deleteTimeoff, updateTimeoff } from '@/common/actions/timeoffs/timeoffs';
import { ensureTimeoffTypesLoaded } from '@/common/actions/timeoffTypes/timeoffTypes';
import { getFullTimeoffsMap } from '@/common/selectors/timeoffs';
import { followLiveUpdates } from '@/common/store/testing/followLiveUpdates';
import { serveCompany } from '@/common/store/testing/serveCompany';
import { signInToService } from '@/common/store/testing/signInToService';
import { SIGN_INS } from '../../../../dev/service/company/signIns';
import { applyLiveUpdate, createSharedPageStore } from './testing/sharedPage';

/**
 * Each load asks for this range, so the edits below have to lie within it to show up in the
 * comparison.
 */
const RANGE = ['2024-01-01', '2024-12-31'] as const;

const getService = serveCompany({ today: '2024-03-13' });

const signIn = async () => {
  // Only the token is handed to the new store, so what it holds afterwards comes from the loads
  // below.
  const { jwt } = (await signInToService()).getState();
  const store = createSharedPageStore({ jwt });
  await Promise.all([
    store.dispatch(fetchTimeoffsWithDates(...RANGE)),
    store.dispatch(ensureTimeoffTypesLoaded()),
    store.dispatch(ensureHolidaysLoaded()),
    store.dispatch(fetchOneOffs(...RANGE)),
    store.dispatch(fetchStatuses(...RANGE)),
    store.dispatch(ensureStatusTypesLoaded()),
  ]);
  return store;
};

type Store = Awaited<ReturnType<typeof signIn>>;

/**
 * Time off is taken from its selector as full records; the other slices are compared as they
 * stand.
 */
const getAbsence = ({ getState }: Store) => {
  const { timeoffTypes, holidays, oneOffs, statuses, statusTypes } = getState();
  const timeoffs = getFullTimeoffsMap(getState());
  return { timeoffs, timeoffTypes, holidays, oneOffs, statuses, statusTypes };
};

const expectWhatAFreshLoadGives = async (store: Store) => {
  const fresh = getAbsence(await signIn());
  // Only the service's records carry this field, which nobody reads.
  for (const timeoff of Object.values(fresh.timeoffs))
    Reflect.deleteProperty(timeoff, 'repeat_end');
  expect(getAbsence(store)).toMatchObject(fresh);
  // `toMatchObject` overlooks records that the store has in excess, such as one kept under a
  // temporary id or one that should be deleted. Comparing the keys finds them.
  expect(Object.keys(getAbsence(store).timeoffs)).toEqual(Object.keys(fresh.timeoffs));
  expect(Object.keys(getAbsence(store).oneOffs.oneOffs)).toEqual(
    Object.keys(fresh.oneOffs.oneOffs),
  );
  expect(Object.keys(getAbsence(store).statuses.statuses)).toEqual(
    Object.keys(fresh.statuses.statuses),
  );
  return fresh;
};

test('the whole calendar is loaded', async () => {
  const { timeoffs, timeoffTypes, holidays, oneOffs, statuses, statusTypes } = getAbsence(
    await signIn(),
  );
  // Fixes the ids of the test company; the last test picks 502 and 503 by them.
  expect(Object.keys(timeoffs)).toEqual(['501', '502', '503', '504', '505']);
  expect(timeoffs[502]).toMatchObject({ hours: 4, start_time: '13:00', people_ids: [4] });
  expect(timeoffTypes.timeoffTypes[1]).toMatchObject({ timeoff_type_name: 'Vacation' });
  expect(holidays.holidays[1]).toMatchObject({ name: 'Studio anniversary' });
  expect(oneOffs.oneOffs[1]).toMatchObject({ people_id: 4 });
  expect(statuses.statuses[2]).toMatchObject({ status_name: 'At the museum' });
  expect(statusTypes.statusTypes[2]).toMatchObject({ status_type_name: 'Travelling' });
});

const connect = async (store: Store) => {
  const { accessToken } = store.getState().jwt;
  // `live` is declared further down, which works because this runs only within tests, when the
  // whole module has been evaluated.
  live = await followLiveUpdates(getService(), accessToken, (update) =>
    applyLiveUpdate(store, update),
  );
};

let live: Awaited<ReturnType<typeof followLiveUpdates>> | undefined;
afterEach(() => {
  live?.close();
  // `step` asks `live` to catch up when there is one, so a closed connection must not be left for
  // a following test without live updates.
  live = undefined;
});

/**
 * `before` prepares the service ahead of each edit, and `after` runs once the edit is answered.
 */
type Road = { isLive?: boolean; before?: () => void; after?: () => void };

// The calls of `getService` are wrapped in functions because this table is evaluated while the
// tests are collected, before any of them runs.
describe.each<[string, Road]>([
  ['without live updates', { isLive: false }],
  ['with the echo before the answer', { before: () => getService().delay({ milliseconds: 50 }) }],
  [
    'with the echo after the answer',
    { before: () => getService().holdPushes(), after: () => getService().releasePushes() },
  ],
  ['with every echo twice', { before: () => getService().repeatPushes({ times: 2 }) }],
])('the store is what a fresh load gives, %s,', (_road, { isLive = true, before, after }) => {
  let store: Store;
  beforeEach(async () => {
    store = await signIn();
    if (isLive) await connect(store);
  });

  // The order counts. Held pushes are released only after the answer, then the store catches up
  // with them, and the service recovers before the comparison, so that the fresh sign-in and its
  // loads don't meet the delays or repetitions meant for the edit.
  const step = async <Result>(change: () => Promise<Result>): Promise<Result> => {
    before?.();
    const result = await change();
    after?.();
    // Without live updates nothing is awaited here, and the store has to be right from the answers
    // alone.
    await live?.catchUp();
    getService().recover();
    await expectWhatAFreshLoadGives(store);
    return result;
  };

  test('after each edit of time off', async () => {
    const { dispatch } = store;
    // Keys that are whole numbers are listed in ascending order, so the last record is the one
    // with the highest id.
    const getLast = () =>
      Object.values(getFullTimeoffsMap(store.getState())).at(-1) ?? expect.unreachable();
    const days = { start_date: '2024-04-01', end_date: '2024-04-02' };
    const timeoff: TimeoffToSave = { ...days, timeoff_type_id: 1, people_ids: [4, 7], full_day: 1 };

    await step(() => dispatch(createTimeoff(timeoff)));
    const created = getLast();
    // Turns two full days into three days of four hours, so the length and the hours change in a
    // single edit.
    const longer = { ...created, end_date: '2024-04-03', full_day: 0 as const, hours: 4 };
    await step(() => dispatch(updateTimeoff(longer)));
    expect(getLast()).toMatchObject({ end_date: '2024-04-03', hours: 4, people_ids: [4, 7] });

    // Neither this edit nor the next has an expectation of its own: the comparison in `step` is
    // the whole check.
    await step(() => dispatch(insertTimeoff(timeoff)));
    await step(() => dispatch(replaceTimeoff({ ...timeoff, start_date: '2024-03-01' })));
    expect(await step(() => dispatch(deleteTimeoff(created)))).toBeUndefined();
  });

  test('after each edit of working days and statuses', async () => {
    const { dispatch } = store;
    const day = { oneoff_id: 'temp', date: '2024-03-16', people_id: 4 };
    const { oneOff } = await step(() => dispatch(createOneOff(day)));
    // The answer repeats the id that the caller made up, which ties the saved one-off to the
    // provisional one.
    expect(oneOff.replacesTempId).toBe('temp');

    const days = { start_date: '2024-03-18', end_date: '2024-03-19' };
    // A creation takes the text as `name`, while the records carry it as `status_name`.
    const status = { ...days, status_type_id: 1, people_ids: [7, 9], name: 'Away' };
    const { response } = await step(() => dispatch(createStatus(status)));
    // The status is for two people and the answer holds a list; the first, for person 7, is used
    // from here on.
    const [created] = response?.status ?? [];
    expect(created).toMatchObject({ people_id: 7, status_name: 'Away' });

    await step(() => dispatch(updateStatus({ ...created, ...days, status_name: 'Back soon' })));
    const { statuses } = getAbsence(store);
    expect(Object.values(statuses.statuses).at(-1)).toMatchObject({ status_name: 'Back soon' });
    const type = { status_type_id: 2, color: '#ffffff' };
    expect(await step(() => dispatch(updateStatusType(type)))).toBeNull();

    await step(() => dispatch(removeOneOff(oneOff)));
    // The fallback only satisfies the types, since the expectation above has already failed if
    // there was no status.
    await step(() => dispatch(removeStatus(created ?? {})));
  });
});

test('a load that is overtaken undoes neither an edit nor a change of somebody else', async () => {
  const store = await signIn();
  await connect(store);
  const { dispatch, getState } = store;
  const { 502: sickLeave, 503: vacation } = getFullTimeoffsMap(getState());
  if (!sickLeave || !vacation) return expect.unreachable('no time off');
  const service = getService();
  service.forgetCalls();
  // The load is held for 300 ms and the edit for 600, so the load comes back while the edit is
  // still waiting for its answer.
  service.delay({ milliseconds: 300, path: 'timeoffs/all' });
  service.delay({ milliseconds: 600, path: `timeoffs/${sickLeave.timeoff_id}` });

  // Neither promise is awaited yet, because the edit and the load have to be under way together.
  const edit = dispatch(updateTimeoff({ ...sickLeave, timeoff_notes: 'Flu' }));
  const load = dispatch(fetchTimeoffsWithDates(...RANGE, true));
  // The deletion must follow the arrival of the load at the service; any earlier, and there would
  // be no load to overtake.
  await vi.waitUntil(() => service.calls({ path: 'timeoffs/all' }).length > 0);
  const email = SIGN_INS[1]?.email ?? '';
  // Goes straight to the service and not through this store, which hears of it by a live update.
  await service.changeAs({ email, method: 'DELETE', path: `timeoffs/${vacation.timeoff_id}` });
  await load;
  // Checked before the edit is answered: the load must not have put the former notes back over the
  // new ones.
  expect(getFullTimeoffsMap(getState())[502]).toMatchObject({ timeoff_notes: 'Flu' });
  await edit;
  await live?.catchUp();
  service.recover();
  await expectWhatAFreshLoadGives(store);
});
