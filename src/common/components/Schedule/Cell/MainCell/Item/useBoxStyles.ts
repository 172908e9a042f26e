import { useMemo } from 'react';
import { useCellStyles } from '@/common/lib/cellStylesManager/hooks/useCellStyles';
import {
  getCellStylesConfig,
  type StyledRecords,
} from '@/common/lib/cellStylesManager/utils/getCellStylesConfig';
import type { ScheduleActions } from '../../../types/ScheduleActions';
import type { BoxRecords } from './box/BoxItem';

export type StyledBoxProps<Item> = {
  item: Item;
  actions: Pick<
    ScheduleActions,
    'actionMode' | 'linkInfo' | 'getOverrideCursor' | 'isItemSelected'
  >;
  reduxData: StyledRecords & BoxRecords;
  printMode?: boolean;
};

/** The inline style of an item's box, which stays hidden until its colours are known. */
export const useBoxStyles = <Item extends Parameters<ScheduleActions['isItemSelected']>[0]>({
  item,
  actions,
  reduxData,
  printMode = false,
}: StyledBoxProps<Item>) => {
  const { color, config } = useMemo(
    () => getCellStylesConfig(item, reduxData, actions, printMode),
    [item, reduxData, actions, printMode],
  );
  return useCellStyles(item, color, config);
};
