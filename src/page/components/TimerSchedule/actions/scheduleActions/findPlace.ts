import type { TrackMouse } from '@/common/components/Schedule/types/ScheduleActions';
import { clamp } from '@/common/lib/math';
import type { MousePosition } from '../GestureRecords';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';

type GridProps = Pick<
  ScheduleActionsProps,
  | 'baseColOffset'
  | 'boundsHelperRef'
  | 'containerX'
  | 'cornerHeight'
  | 'cornerWidth'
  | 'dayWidth'
  | 'numDays'
  | 'scrollWrapperRef'
>;

/** In px: as much higher than its corner is the header. */
const BELOW_CORNER = 4;
/** In px: what the window has above the grid, if that can't be measured. */
const NAVIGATION_HEIGHT = 60;

export type Place = Required<Omit<MousePosition, 'eligibleLinkTarget'>> & {
  /** In px below the row's top. */
  cellY: number;
};

/**
 * Where a point of the window lies in the grid as it is scrolled now. Beside the cells in sight, it
 * belongs to the nearest of them. Gives nothing where no grid is laid out.
 */
export const findPlace = (
  props: GridProps,
  clientX: number,
  clientY: number,
): Place | undefined => {
  const { baseColOffset, boundsHelperRef, cornerHeight, cornerWidth, dayWidth, numDays } = props;
  const container = props.scrollWrapperRef.current;
  if (!container?.clientWidth) return undefined;
  const { clientHeight, clientWidth, scrollLeft, scrollTop } = container;
  const { left, top } = container.getBoundingClientRect();
  const x = clientX - left - cornerWidth;
  const y = clientY - top - cornerHeight - BELOW_CORNER;

  const visibleX = scrollLeft + clamp(x, 0, clientWidth - cornerWidth - 1);
  const rows = boundsHelperRef.current?.bounds ?? [];
  const { offset: lastTop = 0, size: lastSize = 0 } = rows.at(-1) ?? {};
  const visibleY = Math.min(
    scrollTop + clamp(y, 0, clientHeight - cornerHeight - BELOW_CORNER - 1),
    lastTop + lastSize - 1,
  );
  const day = Math.floor(visibleX / dayWidth);
  const rowIdx = rows.findIndex(({ offset, size }) => visibleY < offset + size);
  return {
    colIdx: baseColOffset + Math.floor(day / numDays),
    subCol: day % numDays,
    rowIdx,
    rawX: scrollLeft + x,
    rawY: scrollTop + y,
    y: scrollTop + y,
    clientX,
    clientY,
    cellY: visibleY - (rows[rowIdx]?.offset ?? 0),
  };
};

/** The same from what a cell tells of the pointer. */
export const toPlace = (
  { containerX = 0, cornerHeight, cornerWidth, dayWidth, numDays }: GridProps,
  [cellColIdx, rowIdx, x, y, cellY, offsetLeft, rawY, clientX, clientY]: Parameters<TrackMouse>,
): Place => {
  const rowsTop = NAVIGATION_HEIGHT + cornerHeight + BELOW_CORNER;
  const cellX = x - cornerWidth - containerX;
  // A bar belongs to the cell in which it begins, however far it goes.
  const day = Math.floor(cellX / dayWidth);
  const weeksAway = Math.floor(day / numDays);
  return {
    colIdx: cellColIdx + weeksAway,
    subCol: day - weeksAway * numDays,
    rowIdx,
    rawX: offsetLeft + cellX,
    rawY: rawY - rowsTop,
    y: y - rowsTop,
    clientX,
    clientY,
    cellY: cellY - rowsTop,
  };
};
