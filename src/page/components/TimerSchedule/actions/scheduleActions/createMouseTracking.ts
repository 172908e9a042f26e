import type { TrackMouse } from '@/common/components/Schedule/types/ScheduleActions';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { TaskEditMode } from '@/libs/constants/tasks';
import type { MousePosition } from '../GestureRecords';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import type { SplitActions } from './createSplitActions';
import { floorToQuarter } from './floorToQuarter';
import { getPointerDay } from './getPointerDay';
import { getRowsTop } from './getRowsTop';

type Parts = { split: SplitActions; onCellDrag: () => void };

/** Keeps where the pointer is over the grid, and tells the gestures that follow it. */
export const createMouseTracking = (
  props: ScheduleActionsProps,
  { split, onCellDrag }: Parts,
): { trackMouse: TrackMouse } => {
  const { cornerWidth, containerX = 0, dayWidth, hourHeight, numDays } = props;
  const { dates, dispatch, dragInfo, mousePositionRef, rows, splitInfo } = props;

  /** Stacks the one dragged item among those that it comes to lie on. */
  const sortDraggedItem = ({ colIdx = 0, rowIdx = -1 }: MousePosition, cellHour: number) => {
    const { items = [], direction, priorityUpdates } = dragInfo.current;
    const [item, ...others] = items;
    const rowId = rows[rowIdx]?.id;
    if (!item || others.length > 0 || !rowId || cellHour === dragInfo.current.cellHour) return;
    dragInfo.current.cellHour = cellHour;
    dispatch({ type: 'DRAG_SORT', item, rowId, colIdx, cellHour, priorityUpdates, direction });
  };

  const followSplit = (position: MousePosition) => {
    const { item, duplicateItem } = splitInfo.current;
    if (props.actionMode !== TaskEditMode.SPLIT || !item) return;
    const { start_date }: ScheduleEntity = item.entity;
    const { end_date }: ScheduleEntity = (duplicateItem ?? item).entity;
    const day = getPointerDay(dates, position) ?? '';
    const isOnItem =
      rows[position.rowIdx ?? -1]?.id === item.rowId &&
      day >= (start_date ?? '') &&
      day <= (end_date ?? '');
    if (isOnItem) split.splitItem();
    else split.clearSplitItem();
  };

  return {
    trackMouse: (cellColIdx, rowIdx, x, y, cellY, offsetLeft, rawY, clientX, clientY) => {
      const rowsTop = getRowsTop(props);
      const cellX = x - cornerWidth - containerX;
      // A bar belongs to the cell in which it begins, however far it goes.
      const weekWidth = dayWidth * numDays;
      const weeksAway = Math.floor(cellX / weekWidth);
      const colIdx = cellColIdx + weeksAway;
      const subCol = Math.floor((cellX - weeksAway * weekWidth) / dayWidth);

      const last = mousePositionRef.current;
      Object.assign(last, { rawX: offsetLeft + cellX, rawY: rawY - rowsTop, clientX, clientY });
      const isSamePlace =
        last.colIdx === colIdx && last.rowIdx === rowIdx && last.subCol === subCol;
      const position = isSamePlace
        ? last
        : { colIdx, rowIdx, subCol, eligibleLinkTarget: last.eligibleLinkTarget };
      position.y = y - rowsTop;
      mousePositionRef.current = position;

      if (dragInfo.current.items) {
        sortDraggedItem(position, floorToQuarter((cellY - rowsTop) / hourHeight));
      }
      if (dragInfo.current.isCreating) onCellDrag();
      if (!isSamePlace) followSplit(position);
    },
  };
};
