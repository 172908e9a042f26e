import { getReadableLocale } from './getReadableLocale';

const formats = new Map<string, Intl.NumberFormat>();

/** The locale's way to write a number, or an amount of the currency. */
export const getNumberFormat = (
  locale: string,
  currency?: string,
  maximumFractionDigits = 2,
): Intl.NumberFormat => {
  const key = `${locale} ${currency} ${maximumFractionDigits}`;
  let format = formats.get(key);
  if (!format) {
    format = new Intl.NumberFormat(getReadableLocale(locale), {
      ...(currency !== undefined && { style: 'currency', currency }),
      minimumFractionDigits: 0,
      maximumFractionDigits,
      // Hours that cancel out are 0, never "-0".
      signDisplay: 'negative',
    });
    formats.set(key, format);
  }
  return format;
};
