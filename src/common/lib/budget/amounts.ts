import { formatToDbString } from './helpers/formatToDbString';
import type { Amount } from './normalizer';

/** Not a number for a text that is no amount, or for none. */
export const toNum = (amount: Amount): number => Number(formatToDbString(amount) ?? Number.NaN);

export const toCents = (amount: number | string): number => Math.round(Number(amount) * 100);

/** The number 0 counts as empty, the text "0" only when zero isn't allowed. */
export const isAmountEmpty = (value: unknown, allowZero = true): boolean =>
  !value || (!allowZero && String(value) === '0');
