import { expect, test, vi } from 'vitest';
import { serveCompany } from '@/common/store/testing/serveCompany';
import type { NotificationRecord } from '@/libs/types/notificationRecord';
import { getNotificationFeedActivities, getNotifications } from '@/page/selectors/activity';
import { signInToPage } from '../testing/signInToPage';
import {
  closeNotificationFeed,
  notificationsSeen,
  receivedNotifications,
  requestNotifications,
} from '.';

const service = serveCompany({ today: '2024-03-13' });

const changeTask = (hours: number) =>
  service().changeAs({
    email: 'anton@harbourlane.example',
    method: 'PATCH',
    path: 'tasks/1003',
    body: { hours },
  });

const signIn = async () => {
  service().companies[0]?.activities.splice(0);
  service().forgetCalls();
  const { dispatch, getState } = await signInToPage('Sam');
  return {
    dispatch,
    getState,
    feed: () => getState().notifications,
    marks: () => getNotifications(getState()).map(({ seen }) => seen),
    calls: () =>
      service()
        .calls({ path: 'notifications' })
        .map(({ method, url }) => `${method} ${url.split('?')[1] ?? ''}`),
  };
};

test('a page at a time; a failed one can be asked for again', async () => {
  const { dispatch, feed, calls } = await signIn();
  for (let hours = 1; hours <= 51; hours += 1) await changeTask(hours / 10);
  vi.spyOn(console, 'error').mockReturnValue();

  service().fail({ path: 'notifications', status: 500 });
  await dispatch(requestNotifications());
  expect(feed()).toMatchObject({ loadState: 'UNLOADED', page: 0 });

  const first = dispatch(requestNotifications());
  await expect(dispatch(requestNotifications())).rejects.toThrow('Notifications fetch in progress');
  await first;
  expect(feed()).toMatchObject({ loadState: 'LOADED', page: 1, hasMore: true, unread: true });

  service().fail({ path: 'notifications', status: 200, body: {} });
  await dispatch(requestNotifications());
  expect(feed()).toMatchObject({ loadState: 'LOADED', page: 1 });

  await dispatch(requestNotifications());
  expect(feed()).toMatchObject({ page: 2, hasMore: false });
  expect(Object.keys(feed().items)).toHaveLength(51);
  await dispatch(requestNotifications({ toClear: true }));
  expect(Object.keys(feed().items)).toHaveLength(50);
  expect(calls()).toEqual([1, 1, 2, 2, 1].map((page) => `GET page=${page}&per-page=50`));
});

test('closing the feed marks all as seen, on the service too', async () => {
  const { dispatch, marks, calls } = await signIn();
  await changeTask(3);
  await changeTask(4);
  await dispatch(requestNotifications());

  vi.spyOn(console, 'error').mockReturnValue();
  service().fail({ path: 'notifications', status: 500 });
  await dispatch(closeNotificationFeed());
  expect(marks()).toEqual([false, false]);

  await dispatch(closeNotificationFeed());
  expect(marks()).toEqual([true, true]);
  await dispatch(requestNotifications({ toClear: true }));
  expect(marks()).toEqual([true, true]);
  const before = calls().length;
  await dispatch(closeNotificationFeed());
  expect(calls()).toHaveLength(before);
});

test('a pushed notification counts as new until it is seen elsewhere', async () => {
  const { dispatch, getState, feed } = await signIn();
  const activity = {
    _id: 'a',
    item_type: 'task',
    item_id: 1003,
    activity_type: 'update',
    before_data: { hours: 2 },
    after_data: { hours: 4, start_date: '2024-03-13', end_date: '2024-03-13', people_ids: [4] },
    actioned_by: { account_id: 102, avatar: 'old' },
    actioned_timestamp: 1,
  };
  const pushed = { _id: 'n', activity_id: 'a', seen: false, activity };
  const sent = structuredClone(pushed);
  vi.spyOn(console, 'warn').mockReturnValue();
  const shown = () => getNotificationFeedActivities(getState());
  dispatch(
    receivedNotifications({
      items: [pushed, null as unknown as NotificationRecord],
      isLiveUpdate: true,
      page: 0,
    }),
  );
  expect(feed()).toMatchObject({ new: 1, unread: true, page: 0, hasMore: false });
  expect(shown()).toMatchObject([{ unseen: true, actioned_by: { avatar: '' } }]);
  expect(shown()).toBe(shown());
  expect(feed().items.n).toMatchObject(sent);

  dispatch(notificationsSeen({ ids: ['n'] }));
  expect(shown()).toMatchObject([{ unseen: false }]);
  expect(feed()).toMatchObject({ new: 1, unread: true });
  dispatch(notificationsSeen({ ids: ['n'], isLiveUpdate: true }));
  expect(feed()).toMatchObject({ new: 0, unread: false });
});
