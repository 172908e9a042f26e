import { isRecord } from '@/libs/utils/records';
import { readStoredJson } from '@/libs/web/readStoredJson';
import { fastObjectSpread } from '../../../lib/fast-object-spread';

const STORAGE_KEY = 'viewLastUsed';

/** ISO times by view id. */
type TimesByView = Record<string, string>;

const readTimes = (): TimesByView => {
  const times = readStoredJson(STORAGE_KEY);
  return fastObjectSpread(isRecord(times) ? (times as TimesByView) : {});
};

/** Remembers on this machine when each saved view was last used. */
export const createViewLastUsedStorage = () => {
  let times: TimesByView | undefined;
  const getTimes = () => {
    times ??= readTimes();
    return times;
  };
  return {
    get: (id: number): string | undefined => getTimes()[id],
    update: (id: number): void => {
      getTimes()[id] = new Date().toISOString();
      localStorage.setItem(STORAGE_KEY, JSON.stringify(getTimes()));
    },
  };
};

export const viewLastUsedStorage = createViewLastUsedStorage();
