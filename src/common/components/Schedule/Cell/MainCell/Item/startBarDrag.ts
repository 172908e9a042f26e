import type { MouseEvent, ReactNode } from 'react';
import type { CellItem } from '@/common/dunavo/types/cell';
import type { ScheduleActions } from '../../../types/ScheduleActions';

type BarPress = {
  event: MouseEvent;
  item: CellItem;
  /** The bar itself, none once it is gone. */
  box: HTMLElement | null;
  picture: ReactNode;
  actions: Pick<ScheduleActions, 'setDragItem'>;
};

/** Hands the pressed bar to the host, which tells a click from a drag. */
export const startBarDrag = ({ event, item, box, picture, actions }: BarPress): void => {
  if (!box) return;
  const { left, top } = box.getBoundingClientRect();
  const { clientX, clientY } = event;
  actions.setDragItem({
    item,
    element: picture,
    offsetX: left,
    offsetY: top,
    clientX,
    clientY,
  });
};
