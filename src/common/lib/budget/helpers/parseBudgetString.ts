import type { Amount } from '../normalizer';
import { formatToDbString } from './formatToDbString';

/** The number of an amount as the user types it; null for none, 0 for an empty text. */
export const parseBudgetString = (amount: Amount): number | null => {
  const text = formatToDbString(amount);
  return text === null || text === undefined ? null : Number.parseFloat(text);
};
