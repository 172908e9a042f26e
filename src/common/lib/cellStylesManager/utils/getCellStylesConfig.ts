import { DEFAULT_COLOR } from '@/libs/constants/colors';
import { TaskEditMode } from '@/libs/constants/tasks';
import type { ById } from '@/libs/types/byId';
import type { TimeoffType } from '@/libs/types/timeoffType';
import type { RightsUser } from '../../acl/types';
import type { ScheduleRecords } from '../../rights/entities';
import { isEligibleLinkSource, isEligibleLinkTarget } from '../../scheduled/linkRules';
import type { CellStylesConfig, StyledItem } from '../types';

type Colored = { color?: string | null };

/** What the schedule hands its items of the store. */
export type StyledRecords = ScheduleRecords & {
  user: RightsUser;
  phases: ById<Colored>;
  projects: ById<Colored>;
  timeoffTypes: ById<TimeoffType>;
};

/** What the schedule lets its items do, as far as their look depends on it. */
export type StylingActions<Item extends StyledItem = StyledItem> = {
  actionMode: TaskEditMode;
  getOverrideCursor: (item: Item) => string | undefined;
  isItemSelected: (item: Item) => boolean;
  linkInfo?: { base?: Item } | null;
};

const getColor = ({ entity }: StyledItem, { phases, projects }: StyledRecords): string => {
  const phase = phases[Number(entity.phase_id)];
  const project = projects[Number(entity.project_id)];
  return (phase?.color || project?.color || DEFAULT_COLOR).toLowerCase();
};

export const getCellStylesConfig = <Item extends StyledItem>(
  item: NoInfer<Item>,
  reduxData: StyledRecords,
  actions: StylingActions<Item>,
  isPrintMode: boolean,
): { color: string; config: CellStylesConfig } => {
  const { actionMode, linkInfo } = actions;
  const base = linkInfo?.base;
  const isLinkOrigin = base !== undefined && base.entityId === item.entityId;
  const config: CellStylesConfig = {
    actionMode,
    cursor: actions.getOverrideCursor(item),
    isLinking: base,
    isLinkOrigin,
    isSelectedAsLink: isLinkOrigin,
    isPrintMode,
    isSelected: actions.isItemSelected(item),
    timeOffType: reduxData.timeoffTypes[Number(item.entity.timeoff_type_id)],
  };
  if (!base && actionMode === TaskEditMode.LINK) {
    config.isEligibleLinkSource = isEligibleLinkSource(reduxData, item);
  }
  if (base && !isLinkOrigin) {
    [config.isEligibleLinkTarget] = isEligibleLinkTarget({ base }, item);
  }
  return { color: getColor(item, reduxData), config };
};
