/*
 * Runs the feed's actions against a served company and a real page store. Most tests sign in, fill
 * the service's list of activities or push a batch directly, and then look at the collection and
 * at the queries that were sent. Reading `items` is itself a step here: it sets off the grouping
 * and whatever that logs, so the order of reads and log checks matters.
 */
import { expect, test, vi } from 'vitest';
import { clearJWT, fetchedJWT } from '@/common/actions/jwt';
import { serveCompany } from '@/common/store/testing/serveCompany';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import type { ActivityCollectionName } from '@/page/state/activity';
import { signInToPage } from '../testing/signInToPage';
import { receivedActivity, requestActivity, updateActivityPage } from './actions';

const service = serveCompany({ today: '2024-03-13' });

/**
 * Made as Anton, so for the Sam who is signed in by default these are a colleague's changes.
 */
const change = (method: string, path: string, body?: object) =>
  service().changeAs({ email: 'anton@harbourlane.example', method, path, body });

/**
 * The service's own array, not a copy: pushing to it or emptying it changes what the next request
 * is answered with.
 */
const activitiesOf = () => service().companies[0]?.activities ?? [];

const signIn = async (firstName = 'Sam') => {
  // Emptied in place, so that a test meets only the records it adds itself.
  activitiesOf().length = 0;
  const { dispatch, getState } = await signInToPage(firstName);
  const collection = (name: ActivityCollectionName = 'mainActivityFeed') =>
    getState().activityData.activityCollections[name];
  // The query strings alone, in the order of the requests, which shows both the paging and the
  // filters.
  const asked = () =>
    service()
      .calls({ path: 'activities' })
      .map(({ url }) => url.split('?')[1]);
  return { dispatch, getState, collection, asked };
};

/**
 * By default somebody else than Sam did it, at time 1, so any larger time given in `fields` makes
 * a record newer.
 */
const project = (_id: string, fields: Partial<ActivityRecord> = {}): ActivityRecord => ({
  _id,
  item_type: 'project',
  item_id: _id,
  activity_type: 'create',
  after_data: { project_name: _id },
  actioned_by: 102,
  actioned_name: 'Anton',
  actioned_timestamp: 1,
  ...fields,
});

/**
 * Cleaning leaves none of these, so 50 of them make a full page with nothing to show.
 */
const loggedTimes = (count: number) =>
  Array.from({ length: count }, (_, index) => project(`l${index}`, { item_type: 'logged_time' }));

/** Which shows, in the log, when its feed is grouped. */
const unreadable = project('p', { item_type: 'people', after_data: { skills: '{' } });

test('what a colleague did reads as texts, and a broken record costs its own line alone', async () => {
  const { dispatch, collection } = await signIn();
  await change('PATCH', 'tasks/1003', { hours: 3 });
  await change('PATCH', 'projects/2', { name: 'Orders' });
  await change('POST', 'clients', { name: 'Acme' });
  const items = [null, unreadable, ...activitiesOf().toReversed()];
  // With status 200 this replaces the answer's body, which lets broken records arrive in a request
  // that succeeds.
  service().fail({ path: 'activities', status: 200, body: { items } });

  const log = vi.spyOn(console, 'error').mockReturnValue();
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  await dispatch(requestActivity());
  const lines = collection()?.items?.map(({ baseTitleArgs, displayHistory }) => [
    `${baseTitleArgs.actionBy} ${baseTitleArgs.actionLabel} ${baseTitleArgs.actionLink?.trim()}`,
    ...displayHistory.flat().map((line) => 'prettyPhrase' in line && line.prettyPhrase),
  ]);
  expect(lines).toEqual([
    ['Anton Weiss added Acme'],
    ['Anton Weiss updated Orders / Copper Kettle', 'Project Name from *Ordering app* to *Orders*'],
    ['Anton Weiss updated Checkout / First release / Ordering app (3h)', 'Hrs/day from *2* to *3*'],
  ]);
  // Counted only after `items` was read above, since the unreadable record is logged during
  // grouping.
  expect(log).toHaveBeenCalledOnce();
  expect(warn).toHaveBeenCalledOnce();
});

test('a page without anything to show leads on to the next', async () => {
  const { dispatch, collection, asked } = await signIn();
  // Page 1 holds the 50 logged times and page 2 only `old`. As 1 is less than the 50 of a full
  // page, `hasMore` ends up false.
  activitiesOf().push(project('old'), ...loggedTimes(50));
  await dispatch(requestActivity({ specialName: 'modal', specialFilterer: { 'item-id': 7 } }));
  expect(asked()).toEqual([
    'page=1&per-page=50&since=0&item-id=7',
    'page=2&per-page=50&since=0&item-id=7',
  ]);
  expect(collection('modal')).toMatchObject({ page: 2, hasMore: false, isFetching: false });
  expect(collection('modal')?.items).toHaveLength(1);
});

test('nothing leads on from a push, nor when somebody else has signed in', async () => {
  const { dispatch, getState, asked } = await signIn();
  const items = loggedTimes(50);
  // `needsLatest` while nothing is being fetched is what marks a batch as pushed; otherwise these
  // 50 would ask for page 2.
  dispatch(
    receivedActivity({ items, specialName: 'mainActivityFeed', page: 1, needsLatest: true }),
  );
  expect(asked()).toEqual([]);

  activitiesOf().push(...items);
  service().delay({ path: 'activities', milliseconds: 50 });
  const request = dispatch(requestActivity());
  // The session has to change after the request has left and before its answer arrives; the delay
  // keeps that gap open.
  await vi.waitFor(() => expect(asked()).toHaveLength(1));
  const { jwt } = getState();
  // Even the same token begins a new session once it has been cleared.
  dispatch(clearJWT());
  dispatch(fetchedJWT(jwt));
  await request;
  service().recover();
  // Had the answer been taken in, its 50 records with nothing to show would have led to a second
  // request.
  expect(asked()).toHaveLength(1);
});

test('a feed that nobody looks at isn’t grouped when another one asks for a page', async () => {
  const { dispatch, collection } = await signIn();
  const log = vi.spyOn(console, 'error').mockReturnValue();
  dispatch(receivedActivity({ items: [unreadable], specialName: 'mainActivityFeed', page: 1 }));
  await dispatch(requestActivity({ specialName: 'modal' }));
  expect(log).not.toHaveBeenCalled();
  // This first read does the grouping, so the log is empty before it and has one entry after it.
  expect(collection()?.items).toEqual([]);
  expect(log).toHaveBeenCalledOnce();
});

test('a feed stays usable after a failure and at its end', async () => {
  const { dispatch, collection, asked } = await signIn();
  vi.spyOn(console, 'error').mockReturnValue();
  activitiesOf().push(project('a'));
  // A refused request and an answer without a list must both leave the collection without records,
  // yet open to the next request.
  for (const failure of [{ status: 500 }, { status: 200, body: {} }]) {
    service().fail({ path: 'activities', ...failure });
    await dispatch(requestActivity());
    expect(collection()?.allFetched).toBeUndefined();
  }
  await dispatch(requestActivity());
  expect(collection()?.items).toHaveLength(1);

  const specialName = 'mainActivityFeed';
  const before = asked().length;
  // One past the last page, 1000, so the request halts before anything is sent.
  dispatch(updateActivityPage({ page: 1001, specialName }));
  expect(await dispatch(requestActivity())).toEqual({ type: 'ACTIVITY_HALT', specialName });
  expect(asked()).toHaveLength(before);
  // Clearing goes back to page 1 whatever page was stored, which is the way out of the halt.
  await dispatch(requestActivity({ specialName, toClear: true }));
  expect(collection()).toMatchObject({ page: 1, initialFetchComplete: true });
});

test('it asks for what is newer than the first item, and for no others’ changes without the right', async () => {
  const { dispatch, asked } = await signIn('Ines');
  activitiesOf().push(project('a', { people_ids: [8], actioned_timestamp: 70 }), project('b'));
  await dispatch(requestActivity());
  await dispatch(requestActivity({ specialName: 'mainActivityFeed', needsLatest: true }));
  // `since` takes the time of the first item shown, here 70 from `a`. No special filter is passed,
  // so `people-ids` comes from the user's rights.
  expect(asked()).toEqual([
    'page=1&per-page=50&since=0&people-ids=8',
    'page=1&per-page=50&since=70&people-ids=8',
  ]);
});

test('pushed batches join what is there; others’ changes are new to the user', async () => {
  const { dispatch, getState, collection } = await signIn();
  // Leaves out `needsLatest`, so the merged list isn't cut and keeps its order of arrival.
  const push = (...items: ActivityRecord[]) =>
    dispatch(receivedActivity({ items, specialName: 'mainActivityFeed', page: 1 }));
  push(project('a', { actioned_timestamp: 5 }), project('own', { actioned_by: 104 }));
  const known = collection()?.allFetched?.[0];
  push(project('b', { actioned_timestamp: 4 }), project('a', { after_data: {} }));

  // New records go before known ones. The second `a` gives way to the copy already held, so its
  // empty `after_data` is lost and the object stays the same.
  expect(collection()?.allFetched?.map(({ _id }) => _id)).toEqual(['b', 'a', 'own']);
  expect(collection()?.allFetched?.[1]).toBe(known);
  // Unlike `allFetched`, `items` goes by time: 5, 4, 1. `own` was done by the signed-in account
  // and so isn't new.
  expect(collection()?.items?.map(({ _id, unseen }) => [_id, unseen])).toEqual([
    ['a', true],
    ['b', true],
    ['own', false],
  ]);
  // The second batch reaches only 4, and the latest time never moves back.
  expect(getState().activityData.latestActivityTimestamp).toBe(5);

  const timeless = { actioned_timestamp: undefined as unknown as number };
  push(
    project('c', { actioned_timestamp: 2 }),
    project('d', timeless),
    project('e', { actioned_timestamp: 3 }),
  );
  // By time that is 5, 4, 3, 2 and 1; `d`, which has none, goes last.
  expect(collection()?.items?.map(({ _id }) => _id)).toEqual(['a', 'b', 'e', 'c', 'own', 'd']);
});
