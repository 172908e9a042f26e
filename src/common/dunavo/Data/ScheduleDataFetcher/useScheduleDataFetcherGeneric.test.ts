// @vitest-environment happy-dom
import { act } from 'react';
import { expect, test, vi } from 'vitest';
import { datesCreatorWithGlobalCache } from '@/libs/dates/datesCreatorWithGlobalCache';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { createReduxStore } from '../../../store/createReduxStore';
import { sharedReducers } from '../../../store/sharedReducers';
import { createSignedInStore } from '../../../store/testing/createSignedInStore';
import schedule from '../../state/schedule';
import type { FetcherState } from './ScheduleDataFetcher';
import { ScheduleDataFetcherAPI } from './ScheduleDataFetcherAPI';
import { useScheduleDataFetcherGeneric } from './useScheduleDataFetcherGeneric';

const dates = datesCreatorWithGlobalCache({
  mondayStart: true,
  leftHiddenDays: 0,
  rightHiddenDays: 0,
});

test('a schedule that is shown again asks for nothing twice, unless it is reset', async () => {
  // The token is taken over because fetchScheduleRanges waits for an access token before it sends
  // anything.
  const { jwt } = createSignedInStore().getState();
  const { dispatch, getState } = createReduxStore<FetcherState>(
    { ...sharedReducers, schedule },
    { jwt },
  );
  const api = new ScheduleDataFetcherAPI();
  // Holds the resolvers of the task requests, so a range stays unanswered until the test calls
  // one.
  const answers: (() => void)[] = [];
  vi.spyOn(api, 'fetchTasks').mockImplementation(
    () => new Promise((resolve) => answers.push(() => resolve({}))),
  );
  vi.spyOn(api, 'fetchTimeoffs').mockResolvedValue({});
  vi.spyOn(api, 'fetchOneOffs').mockResolvedValue({});
  vi.spyOn(console, 'log').mockReturnValue();

  const show = () =>
    renderHookForTest(
      (state: FetcherState['schedule']) =>
        useScheduleDataFetcherGeneric(api, dispatch, state, dates, 2),
      getState().schedule,
    );
  const first = show();
  const [record] = first.answers;
  // With two weeks to a block, columns 4 to 7 are blocks 4 and 6. They are neighbours, so they go
  // out as one request.
  await first.current.ensureRangeFetched({ colStart: 4, colStop: 7 });
  first.rerender(getState().schedule);
  // Asking leaves fetchedRanges as it was, so the memoized record stays the same object.
  expect(first.current).toBe(record);
  expect(first.current.isColumnFetched(4)).toBe(false);
  first.unmount();

  const second = show();
  // The new fetcher's own list lacks block 4, as nothing has arrived yet. It is the slice's list
  // of requested blocks that stops the second request.
  expect(await second.current.ensureRangeFetched({ colStart: 4, colStop: 5 })).toEqual([]);
  // The answer to the first one still counts.
  await act(async () => answers.shift()?.());
  second.rerender(getState().schedule);
  // Column 3 belongs to block 2 and column 8 to block 8, neither of which was asked for; column 7
  // belongs to block 6, which was.
  expect([-1, 3, 4, 7, 8].map(second.current.isColumnFetched)).toEqual([
    false,
    false,
    true,
    true,
    false,
  ]);
  expect(api.fetchTasks).toHaveBeenCalledOnce();

  second.current.resetFetchedRanges();
  expect(getState().schedule.fetchedRanges).toEqual([]);
  expect(await second.current.ensureRangeFetched({ colStart: 4, colStop: 5 })).toHaveLength(1);
});
