import { fetchLinkedEntities } from '@/common/actions/tasks/loadTasks';
import type { DraggedItem } from '@/common/components/Schedule/types/ScheduleActions';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import { isSameId } from '@/common/lib/acl/ids';
import { logFailure } from '@/common/lib/logFailure';
import type { DateText } from '@/libs/types/dateText';
import { untilInCells } from '../../untilInCells';
import type { DragInfo, DragInfoItem } from '../GestureRecords';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import type { ItemRules } from './createItemRules';
import { createSidebarDrag } from './createSidebarDrag';
import { loadDragged, type TakenItem, toDragInfoItem } from './dragInfoItems';
import { duplicateItem } from './duplicateItem';
import { getItemKey } from './getItemKey';
import { getPointerDay } from './getPointerDay';
import { getRowProjectId } from './rowRecords';

const getPeopleId = (row: ScheduleRow | undefined): number | undefined =>
  row?.type === 'person' ? row.peopleId : undefined;

/** Moves items by days and rows, the selected ones along with the one under the pointer. */
export const createItemDrag = (
  props: ScheduleActionsProps,
  { isRowEditable }: Pick<ItemRules, 'isRowEditable'>,
) => {
  const { autoscroller, cells, dates, disableTooltips, dispatch, dragInfo, logTimeView } = props;
  const { mousePositionRef, reduxDispatch, rows, selectedItems, viewType } = props;
  const sidebar = createSidebarDrag(props);

  /** A fast pointer is in another row by the time that the drag begins. */
  const getPressedRowIdx = () => dragInfo.current.startMousePosition?.rowIdx ?? -1;

  const takeItems = (item: DraggedItem, shiftKey: boolean): DragInfoItem[] => {
    const { [getItemKey(item)]: _itself, ...others } = selectedItems;
    const taken: TakenItem[] = [item, ...Object.values(others)];
    const row = rows[getPressedRowIdx()];
    const records = taken.map((each) => toDragInfoItem(shiftKey ? duplicateItem(each) : each, row));
    // The copies move, the originals stay.
    if (shiftKey) {
      // An entry that names the planned day takes the place of its suggestion.
      for (const { entity } of records) Reflect.deleteProperty(entity, 'reference_date');
      loadDragged(cells, records);
    }
    return records;
  };

  /** The tasks of the chain move along, also those of weeks that haven't been shown. */
  const loadChain = async (info: DragInfo, taskId: number | string) => {
    try {
      await reduxDispatch(fetchLinkedEntities(String(taskId)));
    } catch (error) {
      logFailure('Failed to load the chain of a dragged task', error);
    }
    info.pending = undefined;
  };

  const begin = (records: DragInfoItem[], item: DraggedItem, rowIdx: number, day: DateText) => {
    const { startMousePosition } = dragInfo.current;
    const [first] = records;
    if (!first) return;
    Object.assign(first, {
      isStart: item.isStart,
      colIdx: startMousePosition?.colIdx,
      instanceCount: first.entity.instanceCount,
      activeDragged: true,
    });
    const row = rows[rowIdx];
    const { date, start_date = date ?? day } = first.entity;
    const info: DragInfo = {
      startMousePosition,
      items: records,
      dayStart: day,
      dayDelta: first.isSidebarItem ? 0 : dates.diffDays(start_date, day),
      curRowIdx: rowIdx,
      priorityUpdates: {},
      originalProjectId: row && getRowProjectId(row),
      originalPeopleId: getPeopleId(row),
    };
    dragInfo.current = info;
    autoscroller.enable();
    disableTooltips.current = true;
    const { task_id, root_task_id } = first.entity;
    if (task_id && root_task_id) info.pending = loadChain(info, task_id);
  };

  /** The row that the items come to; several ones keep theirs. */
  const findRowIdx = ({ items = [], curRowIdx, ...origin }: DragInfo): number | undefined => {
    const { rowIdx } = mousePositionRef.current;
    const row = rows[rowIdx ?? -1];
    const [item, ...others] = items;
    if (others.length > 0 || !isRowEditable(row)) return curRowIdx;
    const isInReach =
      viewType !== 'projects' ||
      (row?.type === 'person' && isSameId(row.projectId, origin.originalProjectId));
    const isForPerson =
      !logTimeView || item?.isSidebarItem || isSameId(getPeopleId(row), origin.originalPeopleId);
    return isInReach && isForPerson ? rowIdx : curRowIdx;
  };

  const end = (info: DragInfo) => {
    // While this one waited for its chain, another may have begun.
    if (dragInfo.current === info) dragInfo.current = {};
    if (!dragInfo.current.items) disableTooltips.current = false;
  };

  const drop = (info: DragInfo, items: DragInfo['items']) => {
    try {
      if (items) dispatch({ type: 'DRAG_ENTITY_STOP', items });
    } finally {
      end(info);
    }
  };

  return {
    onItemDragStart: ({ item, shiftKey }: { item: DraggedItem; shiftKey: boolean }): boolean => {
      const { startMousePosition } = dragInfo.current;
      const day = startMousePosition && getPointerDay(dates, startMousePosition);
      if (!day || !Number.isFinite(startMousePosition.subCol)) return false;
      if (item.isSidebarItem) {
        const taken = sidebar.take(item, day);
        if (taken) begin([taken.record], item, taken.rowIdx, day);
        return Boolean(taken);
      }
      begin(takeItems(item, shiftKey), item, getPressedRowIdx(), day);
      return true;
    },

    onItemDrag: (pointerX: number): void => {
      const info = dragInfo.current;
      const { items, dayStart, dayDelta: lastDelta = 0, direction: lastDirection } = info;
      const day = getPointerDay(dates, mousePositionRef.current);
      if (!items || !dayStart || !day) return;

      const dayDelta = dates.diffDays(dayStart, day);
      const rowIdx = findRowIdx(info);
      const hasMoved = !lastDirection || dayDelta !== lastDelta || rowIdx !== info.curRowIdx;
      if (!hasMoved && !items.some(sidebar.isInSidebar)) return;

      let direction = lastDirection ?? 'L';
      if (dayDelta !== lastDelta) direction = dayDelta > lastDelta ? 'R' : 'L';
      Object.assign(info, { dayDelta, previousDayDelta: lastDelta, direction, curRowIdx: rowIdx });
      if (!sidebar.enterGrid(items, pointerX)) return;
      const rowId = rows[rowIdx ?? -1]?.id ?? items[0]?.rowId ?? '';
      dispatch({ type: 'DRAG_ENTITY', items, direction, dayDelta, rowId });
    },

    onItemDragStop: async (): Promise<void> => {
      const info = dragInfo.current;
      autoscroller.disable();
      if (info.pending) {
        info.isDropped = true;
        await info.pending;
        await untilInCells();
      }
      drop(info, info.items);
    },

    onSidebarItemDragStop: (): void => {
      const info = dragInfo.current;
      autoscroller.disable();
      const [item] = info.items ?? [];
      if (item?.hasLeftSidebar) sidebar.settle(item, info.curRowIdx);
      drop(info, item?.hasLeftSidebar ? [item] : undefined);
    },
  };
};
