import { useSyncExternalStore } from 'react';
import type { TimerCreateRequest, TimerUpdateRequest } from '@/common/api3/timers/timers';
import { readStoredList, storeList } from '@/common/lib/answers/storedList';
import type { Timer } from '@/libs/types/timer';
import { getField } from '@/libs/utils/records';

/** A finished timer as somebody wants it: a new one, or the times that one is to have. */
export type TimeRequest = TimerCreateRequest | TimerUpdateRequest;

export type UnsavedTime = {
  account_id: number | undefined;
  /** What the time was typed for, or the id of the timer that was stopped then. */
  work: string;
  request: TimeRequest;
  /** Of a stored timer, as it was then; a running one had no end. */
  former?: Pick<Timer, 'start_timestamp' | 'end_timestamp'> | undefined;
};

const STORAGE_KEY = 'unsavedTimes';

const isUnsavedTime = (stored: unknown): stored is UnsavedTime =>
  typeof getField(getField(stored, 'request'), 'start_timestamp') === 'number';

let times: readonly UnsavedTime[] | undefined;
const underWay = new Map<UnsavedTime, Promise<boolean>>();
const listeners = new Set<() => void>();

const getTimes = () => {
  times ??= readStoredList(STORAGE_KEY, isUnsavedTime);
  return times;
};

/** On the disk nobody is to read what people write. */
const toStored = ({ request, ...time }: UnsavedTime) => ({
  ...time,
  request: { ...request, task_name: undefined },
});

const setTimes = (next: readonly UnsavedTime[]) => {
  times = next;
  storeList(STORAGE_KEY, next.map(toStored));
  for (const listener of listeners) listener();
};

const getOthers = (time: UnsavedTime | undefined) => getTimes().filter((each) => each !== time);

/** For what nobody wants any more. */
export const forgetTime = (time: UnsavedTime | undefined): void => setTimes(getOthers(time));

const isOfSameTimer = (a: TimeRequest, b: TimeRequest) =>
  '_id' in a && '_id' in b && a._id === b._id;

/** Keeps a time until it is saved, also when the program ends before. `saving` never rejects. */
export const keepTime = async (time: UnsavedTime, saving: Promise<boolean>): Promise<boolean> => {
  underWay.set(time, saving);
  // Of several presses on Stop the latest counts.
  const others = getOthers(time).filter(({ request }) => !isOfSameTimer(request, time.request));
  setTimes([...others, time]);
  const isSaved = await saving;
  underWay.delete(time);
  setTimes(isSaved ? getOthers(time) : getTimes());
  return isSaved;
};

/** What hasn't been saved, and isn't being saved. */
export const getLeftTimes = (accountId: number | undefined): UnsavedTime[] =>
  getTimes().filter((time) => time.account_id === accountId && !underWay.has(time));

/** The stops among them, once those under way have ended. */
export const getLeftStops = async (accountId: number | undefined): Promise<UnsavedTime[]> => {
  const isStop = ({ former }: UnsavedTime) => former && !former.end_timestamp;
  await Promise.all(
    getTimes()
      .filter(isStop)
      .map((time) => underWay.get(time)),
  );
  return getLeftTimes(accountId).filter(isStop);
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** The time of this work that is being saved, whoever has sent it. */
export const useTimeUnderWay = (work: string): TimeRequest | undefined =>
  useSyncExternalStore(
    subscribe,
    () => getTimes().find((time) => time.work === work && underWay.has(time))?.request,
  );
