import { beforeEach, vi } from 'vitest';
import { createReduxStore } from '@/common/store/createReduxStore';
import { createSignedInStore } from '@/common/store/testing/createSignedInStore';
import type { TestState, TestStore } from '@/common/store/testing/createTestStore';
import type { TimerAppState } from '@/page/state/timerAppState';
import { reducers } from '../../reducers';
import { onSocketMessageReceive } from '../onSocketMessageReceive';

// The page hears there of an outage: minutes pass in these tests, and reads are given up.
beforeEach(() => void vi.stubGlobal('window', new EventTarget()));

/** The page's slices without its search, for tests that know the shared ones only. */
export const createSharedPageStore = (slices?: TestState) =>
  createReduxStore<TimerAppState>(
    reducers,
    createSignedInStore(slices).getState(),
  ) as unknown as TestStore;

/** Changes a store of `createSharedPageStore` as the page does when the update arrives. */
export const applyLiveUpdate = ({ dispatch }: TestStore, data: object): void => {
  (dispatch as (action: unknown) => void)(onSocketMessageReceive({ event: 'update', data }));
};
