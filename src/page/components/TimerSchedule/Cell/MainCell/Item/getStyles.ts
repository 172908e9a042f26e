import type { CSSProperties } from 'react';
import type { ScheduleActions } from '@/common/components/Schedule/types/ScheduleActions';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { TaskStatusEnum } from '@/libs/constants/tasks';
import { type CardColors, type ColorRecords, getBackgroundAndColor } from './getBackgroundAndColor';

const getOpacity = ({ status, isSplitting, temporaryId }: ScheduleEntity) => {
  if (isSplitting || temporaryId) return 0.75;
  return status === TaskStatusEnum.Complete ? 0.5 : 1;
};

/** The inline style of a card's box. Its borders take its own colour. */
export const getStyles = (
  item: CellItemOf<'loggedTime'>,
  reduxData: ColorRecords,
  _row: ScheduleRow,
  actions: Pick<ScheduleActions, 'getOverrideCursor'>,
  _printMode?: boolean,
): CSSProperties & CardColors => {
  const { background, color } = getBackgroundAndColor(item, reduxData);
  const border = `1px solid ${background}`;
  return {
    background,
    color,
    borderTop: border,
    borderBottom: border,
    borderRight: border,
    borderLeft: border,
    opacity: getOpacity(item.entity),
    cursor: actions.getOverrideCursor(item),
  };
};
