import { TIME_FORMAT, type TimeFormat } from '@/libs/constants/time';
import { normalizeTime } from '@/libs/hours/durations';
import { convertNumberToLocaleString } from './convertNumberToLocaleString';

/** Clock texts have no unit. */
export const formatInsightHours = (hours: number, format: TimeFormat) =>
  format === TIME_FORMAT.decimal
    ? { value: convertNumberToLocaleString(hours), unit: 'h' }
    : { value: String(normalizeTime(hours, format)), unit: '' };
