import type { MouseEvent } from 'react';
import type { TrackMouse } from '../types/ScheduleActions';

type CellPlace = {
  colIdx: number;
  rowIdx: number;
  rowGroupTop: number;
  actions: { trackMouse: TrackMouse };
};

/** Tells the host where the pointer is over a cell of the scrolled grid. */
export const trackPointer = (
  { clientX, clientY }: MouseEvent,
  { colIdx, rowIdx, rowGroupTop, actions }: CellPlace,
  cell: HTMLElement | null,
  container: HTMLElement | null,
): void => {
  if (!container || !cell) return;
  const parent = cell.offsetParent as HTMLElement | null;
  const { offsetLeft } = cell;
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

/** React hands over the events of tooltips, too, which lie elsewhere on the page. */
export const isInside = ({ currentTarget, target }: MouseEvent): boolean =>
  currentTarget.contains(target as Element);
