import { createContext, useContext, useSyncExternalStore } from 'react';
import { emptyOnSignOut } from '@/common/lib/request/sessionCaches';
import type { DateText } from '@/libs/types/dateText';
import { createListeners } from '@/libs/utils/createListeners';
import { useHasLasted } from '../hooks/useHasLasted';

/** Those without which nobody knows what the day holds. */
const missing = new Set<symbol>();
const { subscribe, tell } = createListeners();

/** Until the returned function is called, the day is known to be incomplete. */
export const markMissing = (): (() => void) => {
  const load = Symbol('load');
  missing.add(load);
  tell();
  return () => {
    if (missing.delete(load)) tell();
  };
};

/** Whether the service has refused a part of the day. */
export const useIsDayIncomplete = () => useSyncExternalStore(subscribe, () => missing.size > 0);

const getWeekKey = (personId: number | null, start: DateText) => `${personId}:${start}`;
const loadedWeeks = new Set<string>();
emptyOnSignOut(() => loadedWeeks.clear());

export const noteWeekLoaded = (...week: Parameters<typeof getWeekKey>): void => {
  loadedWeeks.add(getWeekKey(...week));
  tell();
};

export const useIsWeekLoaded = (...week: Parameters<typeof getWeekKey>): boolean =>
  useSyncExternalStore(subscribe, () => loadedWeeks.has(getWeekKey(...week)));

/** Whether the week of the day has been loaded. */
export const WeekLoadedContext = createContext(true);

/** Else zero and emptiness may be wrong. */
export const useIsDayKnown = (): boolean => {
  const isIncomplete = useIsDayIncomplete();
  return useContext(WeekLoadedContext) && !isIncomplete;
};

/** Milliseconds in which an answer comes at once: what went for less would flicker. */
const MOMENT = 250;

/** Whether a day that isn't known keeps people waiting. */
export const useIsDayLate = (): boolean => useHasLasted(!useIsDayKnown(), MOMENT);
