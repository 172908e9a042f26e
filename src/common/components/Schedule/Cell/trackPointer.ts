import type { MouseEvent } from 'react';
import type { ScheduleActions } from '../types/ScheduleActions';

type CellPlace = {
  colIdx: number;
  rowIdx: number;
  rowGroupTop: number;
  actions: Pick<ScheduleActions, 'trackMouse'>;
};

/** Tells the host where the pointer is over a cell of the scrolled grid. */
export const trackPointer = (
  { clientX, clientY }: MouseEvent,
  { colIdx, rowIdx, rowGroupTop, actions }: CellPlace,
  cell: HTMLElement | null,
  container: HTMLElement | null,
): void => {
  if (!container || !cell) return;
  const { offsetLeft } = cell;
  const parent = cell.offsetParent as HTMLElement | null;
  const cellY = clientY - container.offsetTop - (rowGroupTop - container.scrollTop);
  actions.trackMouse(
    colIdx,
    rowIdx,
    clientX - offsetLeft + container.scrollLeft,
    clientY - (parent?.offsetTop ?? 0),
    cellY,
    offsetLeft,
    Number(parent?.dataset.translateY ?? 0) + cellY,
    clientX,
    clientY,
  );
};
