import { config } from '@/libs/config/config';

const NO_CURRENCY = 'XXX';

const formatters = new Map<string, Intl.NumberFormat>();

const getFormatter = (locale: string, currency: string) => {
  const key = `${locale} ${currency}`;
  let formatter = formatters.get(key);
  if (!formatter) {
    formatter = new Intl.NumberFormat(locale, {
      style: 'currency',
      currency,
      minimumFractionDigits: 0,
      maximumFractionDigits: 2,
    });
    formatters.set(key, formatter);
  }
  return formatter;
};

export const formatCurrency = (amount: number, locale: string, currency: string): string => {
  const formatter = getFormatter(locale, currency);
  if (currency !== NO_CURRENCY) return formatter.format(amount);
  return formatter
    .formatToParts(amount)
    .filter(({ type }) => type !== 'currency')
    .map(({ value }) => value)
    .join('')
    .trim();
};

/** Whether the locale writes the currency before the amount. */
export const getIsCurrencyPrefix = (locale: string): boolean =>
  formatCurrency(10, locale, 'USD').endsWith('0');

export const formatReadOnlyCurrency = (
  value: number,
  { prefix, suffix }: { prefix?: string | null; suffix?: string | null },
): string => {
  const amount = value.toLocaleString(config.locale, { maximumFractionDigits: 2 });
  if (prefix) return `${prefix} ${amount}`;
  return suffix ? `${amount} ${suffix}` : amount;
};
