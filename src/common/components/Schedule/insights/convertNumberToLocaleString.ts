import { config } from '@/libs/config/config';
import { getNumberFormat } from '@/libs/utils/getNumberFormat';

const DECIMALS = 3;

/** The number as the user's language writes it. Options change nothing: figures come ready to be read. */
export const convertNumberToLocaleString = (
  value: number,
  _options?: Intl.NumberFormatOptions,
): string => getNumberFormat(config.locale, undefined, DECIMALS).format(value);
