const formats = new Map<string, Intl.NumberFormat>();

/** Some systems name their language in a way that formats refuse, as "en-US@posix". */
const getReadableLocale = (locale: string): string[] => {
  try {
    return Intl.getCanonicalLocales(locale);
  } catch {
    return [];
  }
};

/** The locale's way to write a number, or an amount of the currency, with up to two decimals. */
export const getNumberFormat = (locale: string, currency?: string): Intl.NumberFormat => {
  const key = `${locale} ${currency}`;
  let format = formats.get(key);
  if (!format) {
    format = new Intl.NumberFormat(getReadableLocale(locale), {
      ...(currency !== undefined && { style: 'currency', currency }),
      minimumFractionDigits: 0,
      maximumFractionDigits: 2,
    });
    formats.set(key, format);
  }
  return format;
};
