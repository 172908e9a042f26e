import { useSyncExternalStore } from 'react';
import type { TimerCreateRequest, TimerUpdateRequest } from '@/common/api3/timers/timers';
import { readStoredList, storeList } from '@/common/lib/answers/storedList';
import type { DateText } from '@/libs/types/dateText';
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
  former?: (Pick<Timer, 'start_timestamp' | 'end_timestamp'> & { date?: DateText }) | undefined;
};

const STORAGE_KEY = 'unsavedTimes';

const isUnsavedTime = (stored: unknown): stored is UnsavedTime =>
  typeof getField(getField(stored, 'request'), 'start_timestamp') === 'number';

let times: readonly UnsavedTime[] | undefined;
const underWay = new WeakSet<UnsavedTime>();
const toldElsewhere = new WeakSet<UnsavedTime>();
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

const tellListeners = () => {
  for (const listener of listeners) listener();
};

const setTimes = (next: readonly UnsavedTime[]) => {
  times = next;
  storeList(STORAGE_KEY, next.map(toStored));
  tellListeners();
};

const getOthers = (time: UnsavedTime | undefined) => getTimes().filter((each) => each !== time);

/** For what nobody wants any more. */
export const forgetTime = (time: UnsavedTime | undefined): void => setTimes(getOthers(time));

const isOfSameTimer = (a: TimeRequest, b: TimeRequest) =>
  '_id' in a && '_id' in b && a._id === b._id;

/** Keeps a time until it is saved, also when the program ends before. `saving` never rejects. */
export const keepTime = async (time: UnsavedTime, saving: Promise<boolean>): Promise<boolean> => {
  underWay.add(time);
  // Of several presses on Stop the latest counts.
  const others = getOthers(time).filter(({ request }) => !isOfSameTimer(request, time.request));
  setTimes([...others, time]);
  const isSaved = await saving;
  underWay.delete(time);
  setTimes(isSaved ? getOthers(time) : getTimes());
  return isSaved;
};

/** While something else tells of it, nobody is asked; gives what ends that. */
export const holdQuestion = (time: UnsavedTime): (() => void) => {
  toldElsewhere.add(time);
  return () => {
    toldElsewhere.delete(time);
    tellListeners();
  };
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

const useTime = (isMeant: (time: UnsavedTime) => boolean): UnsavedTime | undefined =>
  useSyncExternalStore(subscribe, () => getTimes().find(isMeant));

/** The time of this work that isn't saved yet, whoever has sent it. */
export const useUnsavedTime = (accountId: number | undefined, work: string) =>
  useTime((time) => time.account_id === accountId && time.work === work);

/** The first of those that only a question can settle. */
export const useLeftTime = (accountId: number | undefined) =>
  useTime(
    (time) => time.account_id === accountId && !underWay.has(time) && !toldElsewhere.has(time),
  );
