/*
 * Date texts are compared as strings, both ends included; a missing end leaves that side open.
 */
import type { DateText } from '@/libs/types/dateText';
import type { RowMeta } from '../../../types/rowMeta';

type Employment = Pick<RowMeta, 'start_date' | 'end_date'>;

export const isEmployedOn = ({ start_date, end_date }: Employment, day: DateText): boolean =>
  !(start_date && day < start_date) && !(end_date && day > end_date);
