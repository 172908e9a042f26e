import type { RefObject } from 'react';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import type { CellStore } from '@/common/dunavo/types/engine';
import { BaseEntityLayer, type BaseEntityLayerProps } from './BaseEntityLayer';

export type LinkProps = {
  /** The cell's outer element. */
  wrapperRef?: RefObject<HTMLElement | null>;
  /** The surface that links are drawn on. */
  linkedArrowTargetRef?: RefObject<Element | null>;
  cells?: CellStore;
};

type LinkedLayerProps = BaseEntityLayerProps &
  LinkProps & { item: CellItemOf<'task'>; row: ScheduleRow; reduxData: object };

/** The layer of a task that belongs to a chain. */
const LinkedLayer = ({
  item: _item,
  row: _row,
  reduxData: _reduxData,
  wrapperRef: _wrapperRef,
  linkedArrowTargetRef: _linkedArrowTargetRef,
  cells: _cells,
  ...layerProps
}: LinkedLayerProps) => <BaseEntityLayer {...layerProps} />;

export default LinkedLayer;
