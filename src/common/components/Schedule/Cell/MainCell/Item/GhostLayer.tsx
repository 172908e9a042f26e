import type { CSSProperties, Ref } from 'react';
import type { CellItem } from '@/common/dunavo/types/cell';
import { stopPropagation } from '@/libs/web/events';
import type { ScheduleActions } from '../../../types/ScheduleActions';
import { BaseEntityLayer, type BaseEntityLayerProps } from './BaseEntityLayer';
import { ghostBox } from './ghostLayer.css';

type GhostLayerProps = Pick<BaseEntityLayerProps, 'isStart' | 'isEnd' | 'tooltipProps'> & {
  ref?: Ref<HTMLDivElement>;
  item: CellItem;
  dimensions: CSSProperties;
  actions: Pick<ScheduleActions, 'onItemClick'>;
};

/** Keeps the place of an item that doesn't belong to what its row or the filters show. */
const GhostLayer = ({
  ref,
  item,
  dimensions,
  isStart,
  isEnd,
  tooltipProps,
  actions,
}: GhostLayerProps) => (
  <BaseEntityLayer
    ref={ref}
    type="ghost"
    rounded
    isStart={isStart}
    isEnd={isEnd}
    style={dimensions}
    data-tavroid={item.key}
    tooltipProps={tooltipProps}
    // The cell below would begin a selection.
    onMouseDown={stopPropagation}
    // The second press of a double click may hit what has moved up.
    onClick={({ detail }) => detail < 2 && actions.onItemClick(item)}
  >
    <div className={ghostBox} data-is-start={Boolean(isStart)} data-is-end={Boolean(isEnd)} />
  </BaseEntityLayer>
);

export default GhostLayer;
