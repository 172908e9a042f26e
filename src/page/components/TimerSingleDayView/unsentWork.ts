import { readStoredList, storeList } from '@/common/lib/answers/storedList';
import { getField } from '@/libs/utils/records';
import type { UnsentWork } from './TaskFormValues';

const STORAGE_KEY = 'unsentWork';

const isUnsentWork = (stored: unknown): stored is UnsentWork =>
  Array.isArray(getField(stored, 'seen'));

const readAll = () => readStoredList(STORAGE_KEY, isUnsentWork);

/** What the account hasn't seen start, also before the program was last quit. */
export const readUnsentWork = (accountId: number | undefined): readonly UnsentWork[] =>
  readAll().filter(({ account_id }) => account_id === accountId);

export const keepUnsentWork = (work: UnsentWork): void =>
  storeList(STORAGE_KEY, [...readAll(), work]);

/** For what has started, or what nobody wants any more. */
export const forgetUnsentWork = ({ id }: UnsentWork): void =>
  storeList(
    STORAGE_KEY,
    readAll().filter((work) => work.id !== id),
  );
