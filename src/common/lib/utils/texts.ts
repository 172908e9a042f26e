import { getNumberFormat } from '@/libs/utils/getNumberFormat';
import { capitalize } from '@/libs/utils/string';

/** As in "1,234.57", whatever the locale. */
export const splitNum = (value: number): string => getNumberFormat('en-US').format(value);

const capitalizeParts = (text: string, separator: string) =>
  text.split(separator).map(capitalize).join(' ');

export const capitalizeEvery = (text: string): string => capitalizeParts(text, ' ');

/** As in "Time Off" for "time_off". */
export const labelify = (text: string): string => capitalizeParts(text, '_');
