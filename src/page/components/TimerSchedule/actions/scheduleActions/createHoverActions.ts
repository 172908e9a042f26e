import { getEntityMeta } from '@/common/dunavo/Data/useCells/cellStore/entityMeta';
import type { CellItem } from '@/common/dunavo/types/cell';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { isEligibleLinkTarget } from '@/common/lib/scheduled/linkRules';
import { TaskEditMode } from '@/libs/constants/tasks';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import type { ItemRules } from './createItemRules';
import type { SplitActions } from './createSplitActions';
import { getItemKey } from './getItemKey';
import { findProject } from './rowRecords';

type HoverProps = Pick<
  ScheduleActionsProps,
  'actionMode' | 'cells' | 'linkInfo' | 'mousePositionRef' | 'reduxData' | 'splitInfo'
>;

const { ADD_EDIT, COMPLETE, DELETE, INSERT, LINK, REPLACE, SPLIT } = TaskEditMode;

const hasSeveralDays = ({ entity }: CellItem): boolean => {
  const { date, start_date = date, end_date }: ScheduleEntity = entity;
  return Boolean(end_date) && start_date !== end_date;
};

/** Follows the pointer from item to item. */
export const createHoverActions = (
  { actionMode, cells, linkInfo, mousePositionRef, reduxData, splitInfo }: HoverProps,
  { isItemCompleteable, isItemEditable }: ItemRules,
  { clearSplitItem, splitItem }: SplitActions,
) => {
  const trackLinkTarget = (item: CellItem | null) => {
    if (!linkInfo?.base) return;
    const isEligible = item && isEligibleLinkTarget(linkInfo, item)[0];
    const target = isEligible ? cells._helpers.getLinkTargetItem(item) : undefined;
    mousePositionRef.current.eligibleLinkTarget = target ?? null;
  };

  const isBeingSplit = (item: CellItem): boolean => {
    const { item: whole, duplicateItem } = splitInfo.current;
    return [whole, duplicateItem].some((each) => each && getItemKey(each) === getItemKey(item));
  };

  return {
    trackHoveredItem: (item: CellItem | null): void => {
      if (actionMode === LINK) {
        trackLinkTarget(item);
        return;
      }
      if (item && !isBeingSplit(item)) {
        if (splitInfo.current.duplicateItem) clearSplitItem();
        if (hasSeveralDays(item)) splitInfo.current.item = item;
      }
      if (splitInfo.current.item) splitInfo.current.isLeft = !item || !isBeingSplit(item);
      if (item && actionMode === SPLIT) splitItem();
    },

    /** None where the item keeps the cursor of its mode. */
    getOverrideCursor: (item: CellItem): 'pointer' | 'default' | undefined => {
      const entity: ScheduleEntity = item.entity;
      const project = findProject(reduxData, entity.project_id);
      if (item.type === 'milestone' || (project && !project.active)) return 'pointer';
      const isUnsaved = Boolean(getEntityMeta(entity, 'temporaryId'));
      switch (actionMode) {
        case COMPLETE:
          return isItemCompleteable(item) ? undefined : 'pointer';
        case DELETE:
          return isItemEditable(item) ? undefined : 'pointer';
        case SPLIT:
          if (entity.repeat_state) return 'pointer';
          return isUnsaved || isItemEditable(item) ? undefined : 'pointer';
        case INSERT:
        case REPLACE:
          return isUnsaved ? 'default' : 'pointer';
        case ADD_EDIT:
          return 'pointer';
        default:
          return undefined;
      }
    },
  };
};
