/** Some systems name their language in a way that formats and collators refuse, as "en-US@posix". */
export const getReadableLocale = (locale: string): string[] => {
  try {
    return Intl.getCanonicalLocales(locale);
  } catch {
    return [];
  }
};
