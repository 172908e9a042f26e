import { config } from '@/libs/config/config';
import { NO_CURRENCY_ISO_CODE } from '@/libs/constants/currencies';
import { getNumberFormat } from '@/libs/utils/getNumberFormat';

export const formatCurrency = (amount: number, locale: string, currency: string): string => {
  const format = getNumberFormat(locale, currency);
  if (currency !== NO_CURRENCY_ISO_CODE) return format.format(amount);
  return format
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
  const amount = getNumberFormat(config.locale).format(value);
  if (prefix) return `${prefix} ${amount}`;
  return suffix ? `${amount} ${suffix}` : amount;
};
