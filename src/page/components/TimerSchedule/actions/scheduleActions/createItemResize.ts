import type { ResizeSide } from '@/common/components/Schedule/types/ScheduleActions';
import type { CellItem } from '@/common/dunavo/types/cell';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { deepCopy } from '@/common/dunavo/util/deepCopy';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import { floorToQuarter } from './floorToQuarter';
import { getItemKey } from './getItemKey';
import { getPointerDay } from './getPointerDay';

const getEdgeDay = (entity: ScheduleEntity, edge: ResizeSide) => {
  const { date, start_date = date, end_date } = entity;
  return edge === 'R' ? (end_date ?? start_date) : start_date;
};

/** Moves one edge of an item, until the button is released, wherever the pointer is by then. */
export const createItemResize = (props: ScheduleActionsProps) => {
  const { animations, autoscroller, dates, disableTooltips, dispatch, hourHeight } = props;
  const { boundsHelperRef, mousePositionRef, resizeInfo } = props;

  /** From the top of the item's row, which other rows may move meanwhile. */
  const getPointerY = ({ rowId }: CellItem) => {
    const row = boundsHelperRef.current?.bounds.find(({ id }) => id === rowId);
    return Number(mousePositionRef.current.y) - (row?.offset ?? 0);
  };

  const pullDown = (item: CellItem, originalEntity: ScheduleEntity) => {
    const y = getPointerY(item);
    const { startMouseY, hourDelta: lastDelta } = resizeInfo.current;
    const hourDelta = floorToQuarter((y - Number(startMouseY)) / hourHeight);
    if (Number.isNaN(hourDelta)) {
      const values = { 'mpr.y': y, 'ri.startMouseY': startMouseY, hourHeight };
      const lines = Object.entries(values).map(([label, value]) => `${label}:[${value}]`);
      throw new Error(['Bad hourDelta,', ...lines].join('\n'));
    }
    if (hourDelta === lastDelta) return;
    resizeInfo.current.hourDelta = hourDelta;
    dispatch({ type: 'RESIZE_ENTITY_VERTICAL', item, originalEntity, hourDelta });
  };

  const pullSideways = (item: CellItem, originalEntity: ScheduleEntity, edge: 'L' | 'R') => {
    const { dayStart, dayDelta: lastDelta } = resizeInfo.current;
    const day = getPointerDay(dates, mousePositionRef.current);
    const dayDelta = day && dayStart ? dates.diffDays(dayStart, day) : lastDelta;
    if (dayDelta === undefined || dayDelta === lastDelta) return;
    resizeInfo.current.dayDelta = dayDelta;
    dispatch({ type: 'RESIZE_ENTITY_HORIZONTAL', item, originalEntity, edge, dayDelta });
  };

  const onItemResize = (): void => {
    const { item, originalEntity, edge } = resizeInfo.current;
    if (!item || !originalEntity || !edge) return;
    if (edge === 'B') pullDown(item, originalEntity);
    else pullSideways(item, originalEntity, edge);
  };

  return {
    onItemResize,

    onItemResizeStart: (item: CellItem, edge: ResizeSide): void => {
      const { item: resized } = resizeInfo.current;
      if (resized && getItemKey(resized) === getItemKey(item)) return;
      const originalEntity: ScheduleEntity = deepCopy(item.entity);

      const upHandler = () => {
        animations.enable();
        disableTooltips.current = false;
        try {
          dispatch({ type: 'RESIZE_ENTITY_STOP', item, originalEntity });
        } finally {
          autoscroller.disable();
          resizeInfo.current = {};
        }
      };

      resizeInfo.current = {
        item,
        originalEntity,
        edge,
        startMouseY: getPointerY(item),
        hourDelta: 0,
        dayDelta: 0,
        dayStart: getEdgeDay(originalEntity, edge),
        upHandler,
      };
      animations.disable();
      disableTooltips.current = true;
      if (edge !== 'B') autoscroller.enableHorizontal();
      window.addEventListener('mouseup', upHandler, { once: true });
    },
  };
};
