import { shallowEqual } from 'fast-equals';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type AvailabilityMemory, getPeopleSortedRows } from './getPeopleSortedRows';
import { getProjectSortedRows, type ProjectMemory } from './getProjectSortedRows';
import { createPersonRow, type ScheduleRow } from './ScheduleRow';
import { type RowInputs, type RowParameters, useRowInputs } from './useRowInputs';

const ANIMATIONS_OFF_MS = 1000;

type Parameters = RowParameters & {
  /** Off while another list takes the place of the shown one. */
  animations?: { enable: () => void; disable: () => void };
  /** Until the row is dropped, the list stays as it is. */
  draggedRowId?: string | null;
};

/** What holds the order still from one list to the next. */
type OrderMemory = AvailabilityMemory & ProjectMemory;

const listRows = (inputs: RowInputs, memory: OrderMemory): ScheduleRow[] => {
  switch (inputs.viewType) {
    case 'person':
      return inputs.person ? [createPersonRow(inputs.person, inputs.logTimeView)] : [];
    case 'people':
      return getPeopleSortedRows({ ...inputs, memory });
    case 'projects':
      return getProjectSortedRows({ ...inputs, memory });
    default:
      return [];
  }
};

/** The drag of a row's head re-orders the shown list itself, and stamps it: readers wait for the next. */
const isReordered = (rows: readonly ScheduleRow[]): boolean => '_customSortUpdatedAt' in rows;

const areSameRows = (before: readonly ScheduleRow[], after: readonly ScheduleRow[]): boolean =>
  before.length === after.length && after.every((row, index) => shallowEqual(row, before[index]));

/**
 * The rows of the schedule in the user's order: one person's, everybody's, or those of each
 * project. Another list only when it says something else: all that the grid shows hangs on it,
 * and each week that loads changes what it is made of.
 */
export const useScheduleRows = ({
  animations,
  draggedRowId,
  ...parameters
}: Parameters): ScheduleRow[] => {
  const inputs = useRowInputs(parameters);
  const [memory] = useState<OrderMemory>({});
  const [rows, setRows] = useState(() => listRows(inputs, memory));
  const listedInputs = useRef(inputs);
  const enabling = useRef<ReturnType<typeof setTimeout>>(undefined);

  useLayoutEffect(() => {
    if (draggedRowId || listedInputs.current === inputs) return;
    listedInputs.current = inputs;
    const next = listRows(inputs, memory);
    // What has changed may move the rows, too, such as the tasks of a week that has loaded.
    animations?.disable();
    if (isReordered(rows) || !areSameRows(rows, next)) setRows(next);
    clearTimeout(enabling.current);
    enabling.current = setTimeout(() => animations?.enable(), ANIMATIONS_OFF_MS);
  }, [inputs, memory, draggedRowId, animations, rows]);

  useEffect(() => () => clearTimeout(enabling.current), []);

  return rows;
};
