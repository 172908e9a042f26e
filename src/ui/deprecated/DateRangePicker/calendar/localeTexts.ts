type LocaleTexts = {
  /** From Sunday on: the full names, and the short ones. */
  weekdays: { full: string; short: string }[];
  /** From January on. */
  months: string[];
  formatNumber: (value: number) => string;
};

const texts = new Map<string, LocaleTexts>();

const readTexts = (locale: string): LocaleTexts => {
  // The calendar is always this one, whatever a language prefers.
  const getFormat = (options: Intl.DateTimeFormatOptions) =>
    new Intl.DateTimeFormat(locale, { calendar: 'gregory', ...options });
  const [full, short, month] = [
    getFormat({ weekday: 'long' }),
    getFormat({ weekday: 'short' }),
    getFormat({ month: 'long' }),
  ];
  const numbers = new Intl.NumberFormat(locale, { useGrouping: false });
  return {
    weekdays: Array.from({ length: 7 }, (_, weekday) => {
      // The year begins on a Sunday.
      const day = new Date(2023, 0, 1 + weekday);
      return { full: full.format(day), short: short.format(day) };
    }),
    months: Array.from({ length: 12 }, (_, index) => month.format(new Date(2023, index))),
    formatNumber: (value) => numbers.format(value),
  };
};

/** Names and numbers of a language, named as in "en-US". */
export function getLocaleTexts(locale: string): LocaleTexts {
  const known = texts.get(locale) ?? readTexts(locale);
  texts.set(locale, known);
  return known;
}
