/*
 * Keeps the current day in one place and tells subscribers when it changes. The day is read from
 * the clock on first use and then held, even past midnight, until an update by hand or by the
 * timer. The timer does not run until it is started.
 */
import type { DateText } from '../types/dateText';
import { createListeners } from '../utils/createListeners';
import { getTodaysDate } from './getTodaysDate';

const UPDATE_INTERVAL_MS = 60_000;

/** Holds one "today" for the whole page, which changes only through `updateToday`. */
export class TodayManager {
  private value: DateText | undefined;
  private timer: ReturnType<typeof setInterval> | undefined;
  /**
   * Has to stand above `subscribe`, because fields are initialised in order.
   */
  private readonly listeners = createListeners();
  /** Tells of each new day. */
  readonly subscribe = this.listeners.subscribe;

  getToday(): DateText {
    return this.value ?? this.updateToday();
  }

  updateToday(): DateText {
    const before = this.value;
    this.value = getTodaysDate();
    // The first reading is no change and tells nobody. The new day is stored before the listeners
    // run, so they already get it from `getToday`.
    if (before !== undefined && before !== this.value) this.listeners.tell();
    return this.value;
  }

  isToday(date: DateText): boolean {
    return this.getToday() === date;
  }

  startTodayAutoUpdate(): void {
    // Drops a running timer first, since its handle would be overwritten and it could no longer be
    // stopped.
    this.stopTodayAutoUpdate();
    this.timer = setInterval(() => this.updateToday(), UPDATE_INTERVAL_MS);
  }

  stopTodayAutoUpdate(): void {
    clearInterval(this.timer);
  }
}

export const todayManager = new TodayManager();
