import { getNumberFormat } from '@/libs/utils/getNumberFormat';

type NumberSeparators = { decimal: string; thousand: string; minusSign: string };

/** The signs with which the locale writes numbers; `thousand` is empty where it groups none. */
export const getNumberSeparators = (locale: string): NumberSeparators => {
  const parts = getNumberFormat(locale).formatToParts(-1111111111.1);
  const find = (type: Intl.NumberFormatPartTypes) =>
    parts.find((part) => part.type === type)?.value ?? '';
  return { decimal: find('decimal'), thousand: find('group'), minusSign: find('minusSign') };
};
