/*
 * Gathers components that buildItem reads from one object instead of importing them singly. Each
 * entry is typed by its props from ItemProps, not by the component itself, so a component whose
 * props drift from that contract fails to compile here, away from the place where it is drawn.
 */
import type { ComponentType } from 'react';
import LoggedTimeItem from './Item/LoggedTimeItem';
import MilestoneItem from './Item/MilestoneItem';
import PhaseItem from './Item/PhaseItem';
import { PlaceholderItem } from './Item/PlaceholderItem';
import StatusItem from './Item/StatusItem';
import TimeRangeItem from './Item/TimeRangeItem';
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

/** Items that only the grid of many people draws. */
export const gridItems: GridItems = {
  PlaceholderItem,
  LoggedTimeItem,
  MilestoneItem,
  PhaseItem,
  StatusItem,
  TimeRangeItem,
};
