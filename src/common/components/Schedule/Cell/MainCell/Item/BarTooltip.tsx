import { type ComponentProps, type ReactElement, type ReactNode, useState } from 'react';
import type { CellItem } from '@/common/dunavo/types/cell';
import { TextTooltip } from '@/ui/deprecated/Tooltip/TextTooltip';
import type { ScheduleActions } from '../../../types/ScheduleActions';
import type { ViewProps } from '../ItemProps';
import { TOOLTIP_DELAY } from './helpers/itemConstants';

type BarTooltipProps = Pick<ViewProps, 'boundaryRef'> & {
  item: CellItem;
  actions: Pick<ScheduleActions, 'isItemTooltipEnabled'>;
  content: ReactNode;
  placement?: ComponentProps<typeof TextTooltip>['placement'];
  /** In ms. */
  delay?: number;
  children: ReactElement;
};

/** The tooltip of a milestone, phase or status; it stays closed while the host is busy with a gesture. */
export const BarTooltip = ({
  item,
  actions,
  boundaryRef,
  content,
  placement = 'bottom',
  delay = TOOLTIP_DELAY,
  children,
}: BarTooltipProps) => {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <TextTooltip
      content={content}
      placement={placement}
      delay={delay}
      distance={5}
      collisionBoundary={boundaryRef?.current}
      closesOnLeave
      open={isOpen}
      onOpenChange={(isOpening) => setIsOpen(isOpening && actions.isItemTooltipEnabled(item))}
    >
      {children}
    </TextTooltip>
  );
};
