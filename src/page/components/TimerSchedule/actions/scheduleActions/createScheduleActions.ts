/*
 * Assembles the handlers of the schedule from smaller factories and returns them as one flat
 * object. The factories share the state in `props`, mostly through refs, and some need what others
 * return, so the order of creation matters: the item rules come before splitting, scrolling before
 * the time range, and the cell press before the mouse tracking. Changes to be stored go through
 * `persistChanges`, which outside the single day view also has the budgets fetched again.
 */
import type { MouseEvent as ReactMouseEvent } from 'react';
import { handleConnectorClick } from '@/common/components/Schedule/actions/linkTasks';
import type { ScheduleActions } from '@/common/components/Schedule/types/ScheduleActions';
import type { CellItem } from '@/common/dunavo/types/cell';
import { refreshBudgets } from '@/common/store/budgets/refreshBudgets';
import createPersistChanges from '../persistChanges';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import { isRecordEdit, type PersistChanges } from '../ScheduleEdit';
import type { ScheduleRequests } from '../ScheduleRequests';
import { createAddMilestone } from './createAddMilestone';
import { createCellPress } from './createCellPress';
import { createHoverActions } from './createHoverActions';
import { createItemClicks } from './createItemClicks';
import { createItemDrag } from './createItemDrag';
import { createItemResize } from './createItemResize';
import { createItemRules } from './createItemRules';
import { createLoggedTimeActions } from './createLoggedTimeActions';
import { createMouseTracking } from './createMouseTracking';
import { createNonWorkDayClick } from './createNonWorkDayClick';
import { createPersonCardDrag } from './createPersonCardDrag';
import { createRequestNewItem } from './createRequestNewItem';
import { createScrollActions } from './createScrollActions';
import { createSplitActions } from './createSplitActions';
import { createTimeRangeActions } from './createTimeRangeActions';

/** The grid shows what is used of budgets. A change that seems to have failed may be saved, too. */
const keepBudgets =
  ({ reduxDispatch }: ScheduleActionsProps, persistChanges: PersistChanges): PersistChanges =>
  async (changes) => {
    // Both the new and the former project are taken, as moving a record changes two budgets: from
    // project 5 to 7 gives [7, 5]. Edits that aren't of records are left out.
    const ids = changes
      .filter(isRecordEdit)
      .flatMap(({ entity, originalEntity }) => [entity.project_id, originalEntity?.project_id]);
    try {
      // The `await` matters: without it the `finally` block would run while the saving is still
      // under way, and the budgets would be asked for too early.
      return await persistChanges(changes);
    } finally {
      // Runs after success and failure alike, and isn't awaited, so the caller gets the result or
      // the error of the saving without waiting for the budgets.
      void reduxDispatch(refreshBudgets(ids.filter((id) => id != null)));
    }
  };

/**
 * What the items, rows and views of a schedule call for every press, click and hover. The host makes
 * it anew when an answer of it would change.
 */
export const createScheduleActions = (props: ScheduleActionsProps, requests: ScheduleRequests) => {
  const persist = createPersistChanges(props, requests);
  // The view of a single day uses the plain saving, with no refresh of budgets.
  const persistChanges = props.suvSingleDay ? persist : keepBudgets(props, persist);
  const rules = createItemRules(props);
  const split = createSplitActions(props, rules);
  const scrolling = createScrollActions(props);
  const timeRange = createTimeRangeActions(props, persistChanges, scrolling.scrollToCol);
  const addMilestoneOn = createAddMilestone(props, requests);
  const requestNewItem = createRequestNewItem(props, requests);
  // `clickLoggedTime` is taken out of the group because it is handed to the item clicks below; the
  // rest is spread into the result.
  const { clickLoggedTime, ...logging } = createLoggedTimeActions(
    props,
    rules,
    requests,
    persistChanges,
  );

  const parts = { requests, rules, split, timeRange, addMilestoneOn, persistChanges };
  const cellPress = createCellPress(props, { ...parts, requestNewItem });
  const itemDrag = createItemDrag(props, rules);
  const itemResize = createItemResize(props);
  const { setActionMode, setDragItem, setLinkInfo, linkInfo, actionMode } = props;

  // Where two groups have a key of the same name, the later one wins, so moving a spread can
  // change which handler is called.
  const actions = {
    persistChanges,
    ...rules,
    ...split,
    ...scrolling,
    ...timeRange,
    ...logging,
    ...createMouseTracking(props, { split, ...cellPress, ...itemDrag, ...itemResize }),
    ...itemDrag,
    ...itemResize,
    ...createPersonCardDrag(props, requests),
    ...createHoverActions(props, rules, split),
    ...createItemClicks(props, { ...parts, clickLoggedTime }),
    ...cellPress,
    onNonWorkDayClick: createNonWorkDayClick(props, parts),
    onPersonCardClick: requests.showPersonModal,
    linkDelete: (item: CellItem): void => handleConnectorClick(props, item),

    onContextMenu: (event: MouseEvent | ReactMouseEvent): void => {
      event.preventDefault();
      event.stopPropagation();
      // The browser's own menu has been held back by now, so during a drag or a resize no menu
      // opens at all.
      if (props.dragInfo.current.items || props.resizeInfo.current.item) return;
      props.setContextMenuPosition({ left: event.clientX, top: event.clientY });
    },

    setActionMode,
    setDragItem,
    setLinkInfo,
    linkInfo,
    actionMode,
  };
  // Checks the object against `ScheduleActions` but keeps its inferred type, so callers still see
  // the exact handlers.
  return actions satisfies ScheduleActions;
};
