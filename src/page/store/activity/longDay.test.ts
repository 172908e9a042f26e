/*
 * Sends 1010 single activities into one feed of a real store and keeps a weak reference to the
 * state after each. It then forces a garbage collection and counts the states still reachable, so
 * a feed whose lazy fields hold on to former states fails here. The same run shows where the feed
 * is cut.
 */
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { createTimerAppStore } from '../createTimerAppStore';
import { receivedActivity } from './actions';

setFlagsFromString('--expose-gc');
/**
 * `gc` appears only in contexts made after the flag is set, hence the new context.
 */
const collectGarbage: () => void = runInNewContext('gc');
initializeTestConfig();

test('a day of pushes leaves the latest thousand, and no former state of the store', async () => {
  const { dispatch, getState } = createTimerAppStore();
  const states: WeakRef<object>[] = [];
  for (let time = 1; time <= 1010; time += 1) {
    const record = {
      _id: `a${time}`,
      item_type: 'client',
      item_id: time,
      activity_type: 'create',
      after_data: { client_name: 'Quay' },
      actioned_by: 1,
      actioned_timestamp: time,
    };
    const specialName = 'mainActivityFeed';
    dispatch(receivedActivity({ items: [record], specialName, page: 1, needsLatest: true }));
    states.push(new WeakRef(getState()));
  }
  // The target of a WeakRef stays alive until the current job ends, so a turn of the event loop
  // has to pass first.
  await new Promise((resolve) => setTimeout(resolve));
  collectGarbage();
  expect(states.filter((state) => state.deref()).length).toBeLessThan(10);

  const { items } = getState().activityData.activityCollections.mainActivityFeed ?? {};
  expect(items).toHaveLength(1000);
  // Of 1010 pushes the newest 1000 stay, so times 1 to 10 are gone and a11 is the oldest left.
  expect([items?.[0]?._id, items?.at(-1)?._id]).toEqual(['a1010', 'a11']);
});
