/*
 * Checks that compareWithStore leaves out a task that the store already holds, and that it falls
 * back to the full result once the store's tasks are replaced.
 */
import { expect, test } from 'vitest';
import type { ReduxState } from '../../../state/reduxState';
import { makeTask } from '../../testing/records';
import { compareWithStore } from './compareWithStore';
import type { FetchResult } from './ScheduleDataFetcherAPI';

test('what the store holds just so doesn’t come again, unless the store has changed since', async () => {
  // The stored task has two fields that the loaded one lacks, and still counts as known.
  const drawn = Object.assign(makeTask('same'), { length: 3, instanceCount: 2 });
  const tasks = { same: drawn, moved: makeTask('moved') };
  let state = { tasks: { tasks }, timeoffs: { timeoffs: {} } } as unknown as ReduxState;
  const moved = makeTask('moved', { start_date: '2024-05-08' });
  const loaded = {
    tasks: { same: makeTask('same'), moved, added: makeTask('added') },
    timeoffs: {},
  } as unknown as FetchResult;

  const pickNews = await compareWithStore(loaded, () => state);
  expect(Object.keys(pickNews().tasks)).toEqual(['moved', 'added']);
  // A new tasks object is enough to make the earlier comparison void.
  state = { ...state, tasks: { ...state.tasks, tasks: {} } };
  expect(pickNews()).toBe(loaded);
});
