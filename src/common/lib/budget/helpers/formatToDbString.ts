import { config } from '@/libs/config/config';
import { type Amount, formatToDbString as normalize } from '../normalizer';
import { getNumberSeparators } from '../separators';

/** The plain text, as "-1234.5", of an amount as the user types it. */
export const formatToDbString = <Value extends Amount>(amount: Value) => {
  const { decimal, thousand, minusSign } = getNumberSeparators(config.locale);
  return normalize(decimal, thousand, minusSign, amount);
};
