import type { DateText } from '@/libs/types/dateText';
import type { CellStore } from '../../../../types/engine';
import type { ReducerProps } from '../../../../types/reducer';
import { whileEmployed } from '../whileEmployed';
import type { DraggedRecord } from './DraggedRecord';

/** The last day on which the record can begin to end within its person's employment, if any. */
export const getLatestStart = (
  { cellHelpers: { findNthWorkDay, findWorkDay } }: ReducerProps,
  cells: CellStore,
  { rowId, length, ignoreTimeoff }: DraggedRecord,
  lastDay: DateText,
): DateText | undefined =>
  whileEmployed(() => {
    const end = findWorkDay(cells, rowId, lastDay, 'L', ignoreTimeoff);
    return findNthWorkDay(cells, rowId, end, Math.min(1 - length, 0), ignoreTimeoff);
  });
