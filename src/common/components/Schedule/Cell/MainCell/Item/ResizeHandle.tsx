import type { MouseEvent, ReactNode } from 'react';
import type { CellItem } from '@/common/dunavo/types/cell';
import { preventDefaultAndStopPropagation } from '@/libs/web/events';
import type { ResizeSide, ScheduleActions } from '../../../types/ScheduleActions';
import { bottomResize, leftResize, rightResize } from './item.css';

type ResizeHandleProps = {
  item: CellItem;
  side: ResizeSide;
  actions: Pick<ScheduleActions, 'onItemResizeStart'>;
  /** In place of the handle's usual look. */
  className?: string;
  children?: ReactNode;
};

const CLASSES = { L: leftResize, R: rightResize, B: bottomResize };

/** The edge that makes an item longer or shorter. */
export const ResizeHandle = ({
  item,
  side,
  actions,
  className = CLASSES[side],
  children,
}: ResizeHandleProps) => {
  const press = (event: MouseEvent) => {
    if (event.button !== 0) {
      preventDefaultAndStopPropagation(event);
      return;
    }
    event.stopPropagation();
    actions.onItemResizeStart(item, side);
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the item's form changes its dates too
    <div className={className} onMouseDown={press}>
      {children}
    </div>
  );
};
