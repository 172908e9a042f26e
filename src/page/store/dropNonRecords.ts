import { logWarning } from '@/common/lib/logFailure';
import { isRecord } from '@/libs/utils/records';

/** The elements of a batch that are records at all; logs the others. */
export const dropNonRecords = <Item extends object>(batch: readonly Item[], what: string): Item[] =>
  batch.filter((item) => {
    if (isRecord(item)) return true;
    logWarning(`The service sent ${JSON.stringify(item)} as ${what}`);
    return false;
  });
