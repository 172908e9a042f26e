import type { TrackMouse } from '@/common/components/Schedule/types/ScheduleActions';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { TaskEditMode } from '@/libs/constants/tasks';
import type { MousePosition } from '../GestureRecords';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import type { SplitActions } from './createSplitActions';
import { findPlace, type Place, toPlace } from './findPlace';
import { floorToQuarter } from './floorToQuarter';
import { getPointerDay } from './getPointerDay';

type Parts = {
  split: SplitActions;
  onCellDrag: () => void;
  onItemDrag: (pointerX: number) => void;
  onItemResize: () => void;
};

/** Keeps where the pointer is over the grid, and takes the gestures there. */
export const createMouseTracking = (props: ScheduleActionsProps, parts: Parts) => {
  const { dates, dispatch, dragInfo, mousePositionRef, resizeInfo, rows, splitInfo } = props;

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
    if (isOnItem) parts.split.splitItem();
    else parts.split.clearSplitItem();
  };

  const follow = ({ cellY, ...position }: Place): void => {
    const last = mousePositionRef.current;
    const isSamePlace =
      last.colIdx === position.colIdx &&
      last.rowIdx === position.rowIdx &&
      last.subCol === position.subCol;
    if (isSamePlace) Object.assign(last, position);
    else {
      const { eligibleLinkTarget } = last;
      mousePositionRef.current = { ...position, eligibleLinkTarget };
    }

    const { items, isDropped } = dragInfo.current;
    if (items && !isDropped) {
      parts.onItemDrag(position.clientX);
      sortDraggedItem(position, floorToQuarter(cellY / props.hourHeight));
    }
    if (dragInfo.current.isCreating) parts.onCellDrag();
    if (resizeInfo.current.item) parts.onItemResize();
    if (!isSamePlace) followSplit(position);
  };

  const followPointer = (clientX: number, clientY: number) => {
    const place = findPlace(props, clientX, clientY);
    if (place) follow(place);
  };

  const trackMouse: TrackMouse = (...told) => {
    const place = toPlace(props, told);
    // Rows may have moved since the cell was drawn.
    follow(findPlace(props, place.clientX, place.clientY) ?? place);
  };

  const isBusy = () => {
    const { items, isCreating } = dragInfo.current;
    const isSplitting = props.actionMode === TaskEditMode.SPLIT && splitInfo.current.item;
    return items || isCreating || resizeInfo.current.item || isSplitting;
  };

  return {
    trackMouse,

    getHeldRow: (): number | undefined => {
      const { item } = resizeInfo.current;
      // The edge that is pulled may be below the row.
      if (item) return rows.findIndex(({ id }) => id === item.rowId);
      return isBusy() ? mousePositionRef.current.rowIdx : undefined;
    },

    /** The grid has moved, perhaps under a resting pointer. */
    onGridMove: (): void => {
      const { clientX, clientY } = mousePositionRef.current;
      if (isBusy() && clientX !== undefined && clientY !== undefined) {
        followPointer(clientX, clientY);
      }
    },

    /** A gesture goes on beside the cells, too. */
    onPointerMove: ({ clientX, clientY }: MouseEvent): void => {
      const { items, isCreating } = dragInfo.current;
      if (items || isCreating || resizeInfo.current.item) followPointer(clientX, clientY);
    },
  };
};
