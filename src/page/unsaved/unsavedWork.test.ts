import { expect, test, vi } from 'vitest';
import { findUnsavedTime, forgetUnsaved } from './unsavedWork';

test('what an older version has stored stays, and is named as it can be', () => {
  const times = { start_timestamp: 1, end_timestamp: 2 };
  const add = { people_id: 4, project_id: 2, date: '2024-05-14', timezone: 'UTC', ...times };
  const stop = { work: 'a', request: { _id: 'a', ...times }, former: { start_timestamp: 1 } };
  const ofTask = { work: 'b', request: { ...add, task_id: '7' } };
  const ofEntry = { work: 'lt1', request: { ...add, logged_time_id: 'lt1' } };
  const old = [stop, ofTask, ofEntry, { work: 'of a newer version' }];
  const setItem = vi.fn<Storage['setItem']>();
  vi.stubGlobal('localStorage', { setItem, getItem: () => JSON.stringify(old) });

  expect(findUnsavedTime({ account_id: undefined, work: 'a' })).toMatchObject(stop);
  forgetUnsaved({ account_id: 1, ...stop });
  expect(JSON.parse(setItem.mock.lastCall?.[1] ?? '')).toMatchObject([
    stop,
    { ...ofTask, entry: { isTaskReference: true, task_id: '7', project_id: 2 } },
    { ...ofEntry, entry: { isTaskReference: false, logged_time_id: 'lt1', people_id: 4 } },
  ]);
});
