/*
 * Runs the thunks for time off, working days and statuses against a served company and checks that
 * the store ends up like one that has just been loaded. Each test signs in, edits through the
 * store and then compares with a second sign-in that reads the service afresh. A difference means
 * that a reducer or thunk and the service disagree on what an edit does. The edits within a test
 * build on each other, so their order matters.
 */
import { expect, test } from 'vitest';
import { getFullTimeoffsMap } from '../../selectors/timeoffs';
import { serveCompany } from '../../store/testing/serveCompany';
import { signInToService } from '../../store/testing/signInToService';
import { ensureHolidaysLoaded } from '../holidays/holidays';
import { createOneOff, fetchOneOffs, removeOneOff } from '../oneOffs/oneOffs';
import { createStatus, fetchStatuses, removeStatus, updateStatus } from '../statuses/statuses';
import { ensureStatusTypesLoaded, updateStatusType } from '../statusTypes/statusTypes';
import { ensureTimeoffTypesLoaded } from '../timeoffTypes/timeoffTypes';
import type { TimeoffsAction } from './actionRecords';
import { UPDATE_TIMEOFF } from './actionTypes';
import type { TimeoffToSave } from './formatTimeoffForRequest';
import { fetchTimeoffsWithDates } from './loadTimeoffs';
import {
  createTimeoff,
  deleteTimeoff,
  insertTimeoff,
  replaceTimeoff,
  updateTimeoff,
} from './timeoffs';

const RANGE = ['2024-01-01', '2024-12-31'] as const;

const getService = serveCompany({ today: '2024-03-13' });

const signIn = async () => {
  const store = await signInToService();
  // All six loads must be over before a test goes on, or a comparison could meet a half-filled
  // store.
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
 * Time off is read through the selector, the other slices come whole, so that whatever they hold
 * beside their records is compared as well.
 */
const getAbsence = ({ getState }: Store) => {
  const { timeoffTypes, holidays, oneOffs, statuses, statusTypes } = getState();
  const timeoffs = getFullTimeoffsMap(getState());
  return { timeoffs, timeoffTypes, holidays, oneOffs, statuses, statusTypes };
};

const expectWhatAFreshLoadGives = async (store: Store) => {
  const fresh = getAbsence(await signIn());
  // The edited store may hold more than the fresh one, such as the `replacesTempId` of a saved
  // record, but nothing that the fresh one holds may be absent or different.
  expect(getAbsence(store)).toMatchObject(fresh);
  // The match above would overlook surplus records. Comparing the keys finds one that should have
  // gone, for instance an unsaved record left under its temporary id.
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
  expect(Object.keys(timeoffs)).toEqual(['501', '502', '503', '504']);
  expect(timeoffs[502]).toMatchObject({ hours: 4, start_time: '13:00', people_ids: [4] });
  expect(timeoffTypes.timeoffTypes[1]).toMatchObject({ timeoff_type_name: 'Vacation' });
  expect(holidays.holidays[1]).toMatchObject({ name: 'Studio anniversary' });
  expect(oneOffs.oneOffs[1]).toMatchObject({ people_id: 4 });
  expect(statuses.statuses[2]).toMatchObject({ status_name: 'At the museum' });
  expect(statusTypes.statusTypes[2]).toMatchObject({ status_type_name: 'Travelling' });
});

test('after each edit of time off the store is what a fresh load gives', async () => {
  const store = await signIn();
  const { dispatch } = store;
  // Number-like keys come in ascending order, so the last value is the time off with the highest
  // id, here the one just created.
  const getLast = () => Object.values(getFullTimeoffsMap(store.getState())).at(-1);
  const days = { start_date: '2024-04-01', end_date: '2024-04-02' };
  const timeoff: TimeoffToSave = { ...days, timeoff_type_id: 1, people_ids: [4, 7], full_day: 1 };

  await dispatch(createTimeoff(timeoff));
  await expectWhatAFreshLoadGives(store);

  const created = getLast() ?? expect.unreachable('no time off');
  // `full_day` has to become 0 along with the new hours, because the request leaves out the hours
  // of a full day.
  await dispatch(updateTimeoff({ ...created, end_date: '2024-04-03', full_day: 0, hours: 4 }));
  expect(getLast()).toMatchObject({ end_date: '2024-04-03', hours: 4, people_ids: [4, 7] });
  // The service's own record of the edit comes back as a live update, as if told to the page that
  // made it. Applying the same change a second time must alter nothing.
  const echo = getService().companies[0]?.timeoffs.at(-1);
  dispatch<TimeoffsAction>({ type: UPDATE_TIMEOFF, item: echo, isLiveUpdate: true });
  await expectWhatAFreshLoadGives(store);

  await dispatch(insertTimeoff(timeoff));
  // The end stays at 2 April, so this replaces everything planned for persons 4 and 7 from 1 March
  // on.
  await dispatch(replaceTimeoff({ ...timeoff, start_date: '2024-03-01' }));
  await expectWhatAFreshLoadGives(store);

  // A refused deletion would resolve with a failure record instead of rejecting, so undefined is
  // what proves that it succeeded.
  expect(await dispatch(deleteTimeoff(created))).toBeUndefined();
  await expectWhatAFreshLoadGives(store);
});

test('after each edit of working days and statuses the store is what a fresh load gives', async () => {
  const store = await signIn();
  const { dispatch } = store;
  const day = { oneoff_id: 'temp', date: '2024-03-16', people_id: 4 };
  const { oneOff } = await dispatch(createOneOff(day));
  // The saved day is stored under the service's id and still names the temporary id that it took
  // over from.
  expect(store.getState().oneOffs.oneOffs[oneOff.oneoff_id]?.replacesTempId).toBe('temp');

  const days = { start_date: '2024-03-18', end_date: '2024-03-19' };
  const status = { ...days, status_type_id: 1, people_ids: [7, 9], name: 'Away' };
  const { response } = await dispatch(createStatus(status));
  // The status was asked for two people, 7 and 9; the first record of the answer belongs to person
  // 7 and carries the given `name` as `status_name`.
  const [created] = response?.status ?? [];
  expect(created).toMatchObject({ people_id: 7, status_name: 'Away' });
  await expectWhatAFreshLoadGives(store);

  await dispatch(updateStatus({ ...created, ...days, status_name: 'Back soon' }));
  expect(await dispatch(updateStatusType({ status_type_id: 2, color: '#ffffff' }))).toBeNull();
  const { statuses } = await expectWhatAFreshLoadGives(store);
  expect(Object.values(statuses.statuses).at(-1)).toMatchObject({ status_name: 'Back soon' });

  await dispatch(removeOneOff(oneOff));
  // The fallback only satisfies the type: the expectation on `created` above has already failed if
  // there is none.
  await dispatch(removeStatus(created ?? {}));
  await expectWhatAFreshLoadGives(store);
});
