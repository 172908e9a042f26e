import { getNumberSeparators } from '@/common/lib/budget/helpers/getNumberSeparators';
import { config } from '@/libs/config/config';

/** Each makes a test of what a field holds; the field's owner applies it. */
export const validators = {
  /** Digits and the separators of the configured language, with up to two decimals. */
  number: (maxLength = Number.POSITIVE_INFINITY) => {
    return (text = ''): boolean => {
      const { decimal, thousand } = getNumberSeparators(config.locale);
      const isNumber = [...text].every(
        (character) => /\d/.test(character) || character === decimal || character === thousand,
      );
      const [integer = '', fraction = ''] = text
        .split(decimal)
        .map((part) => (thousand ? part.replaceAll(thousand, '') : part));
      return isNumber && integer.length <= maxLength && fraction.length <= 2;
    };
  },

  regex:
    (pattern: RegExp) =>
    (text?: string | null): boolean =>
      (text ?? '').search(pattern) !== -1,
};
