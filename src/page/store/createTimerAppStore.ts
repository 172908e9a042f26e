import {
  deriveContextMiddleware,
  sendDerive,
} from '@/common/search/service/deriveContextMiddleware';
import { type AppStore, createReduxStore } from '@/common/store/createReduxStore';
import { failureNotices } from '../failureNotice/shownNotice';
import type { TimerAppState } from '../state/timerAppState';
import { reducers } from './reducers';

export type TimerAppStore = AppStore<TimerAppState>;

/** Milliseconds of quiet before the search looks through what has changed. */
const DERIVE_DELAY = 300;

/** Builds a store and makes it the page's. Slices without a preloaded state begin as they do. */
export const createTimerAppStore = (preloadedState?: Partial<TimerAppState>): TimerAppStore =>
  createReduxStore<TimerAppState>(reducers, preloadedState, [
    failureNotices,
    deriveContextMiddleware(DERIVE_DELAY),
  ]);

/** As `createTimerAppStore`; the page itself builds its store with it. */
export const mockTimerAppStore = (initialState: Partial<TimerAppState> = {}): TimerAppStore =>
  createTimerAppStore(initialState);

/** A whole state, looked through by the search. */
export const mockTimerAppState = (overrides: Partial<TimerAppState> = {}): TimerAppState => {
  const store = mockTimerAppStore(overrides);
  sendDerive(store);
  return store.getState();
};
