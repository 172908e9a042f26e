import type { MouseEvent as ReactMouseEvent } from 'react';
import { handleLinkClick } from '@/common/components/Schedule/actions/linkTasks';
import { getEntityMeta } from '@/common/dunavo/Data/useCells/cellStore/entityMeta';
import type { CellItem, CellItemOf } from '@/common/dunavo/types/cell';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { deepCopy } from '@/common/dunavo/util/deepCopy';
import { milestoneEditable } from '@/common/lib/rights/projects';
import { TaskEditMode } from '@/libs/constants/tasks';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import { noop } from '@/libs/utils/noop';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import type { PersistChanges, RecordEdit } from '../ScheduleEdit';
import type { ScheduleRequests } from '../ScheduleRequests';
import type { AddMilestone } from './createAddMilestone';
import type { ItemRules } from './createItemRules';
import type { LoggedTimeActions } from './createLoggedTimeActions';
import type { SplitActions } from './createSplitActions';
import { getClickedPersonId, getEditedItem } from './getEditedItem';
import { getItemKey } from './getItemKey';
import { getPointerDay } from './getPointerDay';
import { findProject, isProjectActive } from './rowRecords';
import { toChange } from './toChange';

type ItemClick = MouseEvent | ReactMouseEvent | null;

type Parts = {
  requests: ScheduleRequests;
  rules: ItemRules;
  split: SplitActions;
  clickLoggedTime: LoggedTimeActions['clickLoggedTime'];
  persistChanges: PersistChanges;
  addMilestoneOn: AddMilestone;
};

const { COMPLETE, DELETE, LINK, SPLIT } = TaskEditMode;

const isInsideTimeRange = (event: ItemClick | undefined): boolean =>
  Boolean((event?.target as Element | null)?.classList.contains('time-range-box'));

/** What a click on an item does in each edit mode. */
export const createItemClicks = (
  props: ScheduleActionsProps,
  { requests, rules, split, clickLoggedTime, persistChanges, addMilestoneOn }: Parts,
) => {
  const { actionMode, logTimeView, reduxData, selectedItems, splitInfo } = props;
  const { isGhostItem, isItemCompleteable, isItemEditable, isItemWaiting } = rules;

  /** Somebody else may have changed the record since the button went down on it. */
  const findNewest = (item: CellItem): CellItem =>
    props.cells[item.cellKey]?.items.find(({ key }) => key === item.key) ?? item;

  /** The user hears of a failure from the saving itself. */
  const persist = (change: RecordEdit) => void persistChanges([change]).catch(noop);

  const clickTimeRange = (event: ItemClick | undefined) => {
    // Its pinned arrows have a click of their own.
    if (!isInsideTimeRange(event)) return;
    const { startMousePosition = {} } = props.dragInfo.current;
    const nativeEvent = event && 'nativeEvent' in event ? event.nativeEvent : event;
    addMilestoneOn(getPointerDay(props.dates, startMousePosition), nativeEvent ?? undefined);
  };

  /** In the split mode. Whether the click was meant for that. */
  const clickSplit = ({ type }: CellItem): boolean => {
    const { item, duplicateItem } = splitInfo.current;
    if (duplicateItem) split.confirmSplitItem();
    else if (!item && type !== 'milestone') requests.showSingleDaySplitModal();
    else return false;
    return true;
  };

  const toggleCompletion = (item: CellItemOf<'task'>) => {
    const originalEntity = deepCopy(item.entity);
    const { Complete, Scheduled } = TaskStatusEnum;
    item.entity.status = item.entity.status === Scheduled ? Complete : Scheduled;
    persist(toChange(item, { originalEntity }));
  };

  const remove = (item: CellItem) =>
    persist(
      toChange(item, {
        originalEntity: deepCopy(item.entity),
        isRemove: true,
        clickedOnPersonId: getClickedPersonId(item),
      }),
    );

  /** Whether the edit mode has changed the item, or leaves it alone: then no form opens. */
  const editAtOnce = (item: CellItem): boolean => {
    const { type } = item;
    if (actionMode === COMPLETE && type === 'task') {
      if (isGhostItem(item)) return true;
      if (!isItemCompleteable(item)) return false;
      toggleCompletion(item);
      return true;
    }
    if (actionMode === DELETE && type !== 'milestone' && type !== 'phase') {
      if (isGhostItem(item)) return true;
      if (!isItemEditable(item)) return false;
      remove(item);
      return true;
    }
    return false;
  };

  const openForm = (item: CellItem) => {
    const { type, entity } = item;
    if (type !== 'milestone' && type !== 'phase') {
      requests.showEditTaskModal(getEditedItem(item, props));
      return;
    }
    const project = findProject(reduxData, entity.project_id);
    if (!milestoneEditable(project, reduxData.user)) return;
    if (type === 'phase') requests.showEditPhaseModal(project, entity, logTimeView);
    else {
      const settings = { allowPhaseSelection: true, readOnly: logTimeView };
      requests.showEditMilestoneModal(entity, settings);
    }
  };

  return {
    onItemClick: (pressed: CellItem, event?: ItemClick): void => {
      // A double click is meant for one item, though the first press may have put another there.
      if (event && event.detail > 1) return;
      const item = findNewest(pressed);
      if (item.type === 'timeRange') clickTimeRange(event);
      else if (actionMode === LINK) handleLinkClick(props, item);
      else if (actionMode === SPLIT && clickSplit(item)) return;
      else if (getEntityMeta(item.entity, 'temporaryId') || isItemWaiting(item)) return;
      else if (item.type === 'loggedTime') clickLoggedTime(item);
      else if (!editAtOnce(item)) openForm(item);
    },

    onItemMouseDown: (_item: CellItem): void => {
      // Anew: the last drag may still wait for its chain, and then ends its own record.
      props.dragInfo.current = { startMousePosition: props.mousePositionRef.current };
    },

    /** Repeating and linked items are edited alone. */
    toggleItemSelected: (item: CellItem): void => {
      const { type, entityId, rowId } = item;
      const entity: ScheduleEntity = item.entity;
      if (entity.repeat_state || entity.root_task_id) return;
      if (entity.project_id && !(isProjectActive(reduxData, entity) && isItemEditable(item)))
        return;
      const { [getItemKey(item)]: selected, ...others } = selectedItems;
      const fullDayTimeoff = type === 'timeoff' && Boolean(entity.full_day);
      const selection = { type, entityId, rowId, fullDayTimeoff, entity: item.entity };
      props.setSelectedItems(
        selected ? others : { ...selectedItems, [getItemKey(item)]: selection },
      );
    },
  };
};
