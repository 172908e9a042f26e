import type { ComponentType } from 'react';
import type {
  LoggedTimeItemProps,
  MilestoneItemProps,
  PhaseItemProps,
  PlaceholderItemProps,
  StatusItemProps,
  TimeRangeItemProps,
} from './ItemProps';

type GridItems = {
  PlaceholderItem: ComponentType<PlaceholderItemProps>;
  LoggedTimeItem: ComponentType<LoggedTimeItemProps>;
  MilestoneItem: ComponentType<MilestoneItemProps>;
  PhaseItem: ComponentType<PhaseItemProps>;
  StatusItem: ComponentType<StatusItemProps>;
  TimeRangeItem: ComponentType<TimeRangeItemProps>;
};

/** Items that only the grid of many people draws. None is built yet: a cell leaves them out. */
export const gridItems: Partial<GridItems> = {};
