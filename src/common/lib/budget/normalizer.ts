export type Amount = string | number | null | undefined;
type Missing<Value> = Extract<Value, null | undefined>;

/** A comma before one or two final digits, where commas otherwise group thousands. */
const DECIMAL_COMMA = /,(?=[^,]{1,2}$)/;

// Keyboards lack the blanks and the apostrophe with which some locales group.
const getGrouping = (thousand: string) => {
  if (!thousand.trim()) return /\s/g;
  return thousand === '\u2019' ? /['\u2019]/g : thousand;
};

/**
 * The plain text, as "-1234.5", of an amount written with the given signs. A number's own text is
 * plain already.
 */
export const formatToDbString = <Value extends Amount>(
  decimal: string,
  thousand: string,
  minusSign: string,
  amount: Value,
): string | Missing<Value> => {
  if (amount === null || amount === undefined) return amount as Missing<Value>;
  if (typeof amount === 'number') return String(amount);
  if (typeof amount !== 'string') throw new Error('Budgets MUST be strings');
  if (amount === '') return '0';

  const isAmbiguous = thousand === ',' && !amount.includes(decimal);
  const text = isAmbiguous ? amount.replace(DECIMAL_COMMA, decimal) : amount;
  return text
    .replaceAll(getGrouping(thousand), '')
    .replaceAll(decimal, '.')
    .replace(minusSign, '-');
};
