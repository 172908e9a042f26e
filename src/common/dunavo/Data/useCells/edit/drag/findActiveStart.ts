import type { DateText } from '@/libs/types/dateText';
import type { CellStore } from '../../../../types/engine';
import type { EditActionOf, ReducerProps } from '../../../../types/reducer';
import { whileEmployed } from '../whileEmployed';
import type { DraggedRecord } from './DraggedRecord';
import { getLatestStart } from './getLatestStart';

type Pointer = Pick<EditActionOf<'DRAG_ENTITY'>, 'dayDelta' | 'direction'>;

/** The work day under the pointer; beyond the person's employment the record stays, or enters it. */
const findStartAtPointer = (
  { cellHelpers, dates, lockPeriodDates, logTimeView, rowMetas }: ReducerProps,
  cells: CellStore,
  { entity, item, rowId, ignoreTimeoff, baseStart }: DraggedRecord,
  { dayDelta, direction }: Pointer,
  formerStart: DateText,
): DateText => {
  const start = whileEmployed(() =>
    cellHelpers.findWorkDay(
      cells,
      rowId,
      dates.addDays(item.takenAt ?? baseStart, dayDelta),
      direction,
      ignoreTimeoff,
      logTimeView,
      entity,
      lockPeriodDates,
    ),
  );
  if (start) return start;
  const firstDay = rowMetas.get(rowId)?.start_date;
  if (!firstDay || firstDay <= formerStart) return formerStart;
  return (
    whileEmployed(() => cellHelpers.findWorkDay(cells, rowId, firstDay, 'R', ignoreTimeoff)) ??
    firstDay
  );
};

/** Where the record under the pointer begins now; nothing when its person isn't there for so long. */
export const findActiveStart = (
  props: ReducerProps,
  cells: CellStore,
  record: DraggedRecord,
  pointer: Pointer,
): DateText | undefined => {
  const { cellHelpers, dates, logMyTimeView, maps, rowMetas } = props;
  const { entity, rowId, ignoreTimeoff } = record;
  const { start_date: formerStart = '', parent_task_id } = entity;
  let start = findStartAtPointer(props, cells, record, pointer, formerStart);

  const parentStart = parent_task_id && maps.task[parent_task_id]?.start_date;
  if (parentStart && parentStart > start) {
    start =
      whileEmployed(() => cellHelpers.findWorkDay(cells, rowId, parentStart, 'R', ignoreTimeoff)) ??
      formerStart;
  }

  const lastDay = rowMetas.get(rowId)?.end_date;
  if (lastDay) {
    const latest = getLatestStart(props, cells, record, lastDay);
    if (!latest) return undefined;
    start = dates.min(start, latest);
  }

  const isInWeek = dates.toDescriptor(start)[0] === dates.toDescriptor(formerStart)[0];
  const staysInWeek = logMyTimeView && entity.logged_time_id && !entity.isSidebarItem;
  return staysInWeek && !isInWeek ? formerStart : start;
};
