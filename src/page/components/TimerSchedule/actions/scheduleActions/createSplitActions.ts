/*
 * Previews, undoes or confirms the cutting of an item in two. The gesture lives in `splitInfo`,
 * where `splitItem` expects the item to be set already and adds a copy for the second piece and
 * the record as it was. As the pointer moves, SPLIT is dispatched with the day under it; clearing
 * dispatches it with no day, and confirming sends SPLIT_CONFIRM with the former record. Both of
 * these end the gesture by emptying `splitInfo`.
 */
import { getEntityMeta } from '@/common/dunavo/Data/useCells/cellStore/entityMeta';
import type { CellItem } from '@/common/dunavo/types/cell';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { deepCopy } from '@/common/dunavo/util/deepCopy';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import type { ItemRules } from './createItemRules';
import { duplicateItem } from './duplicateItem';
import { getPointerDay } from './getPointerDay';
import { isProjectActive } from './rowRecords';

type SplitProps = Pick<
  ScheduleActionsProps,
  'dates' | 'dispatch' | 'mousePositionRef' | 'reduxData' | 'splitInfo'
>;

/** Cuts the item under the pointer in two, at the day that it points to. */
export const createSplitActions = (
  { dates, dispatch, mousePositionRef, reduxData, splitInfo }: SplitProps,
  { isItemEditable }: Pick<ItemRules, 'isItemEditable'>,
) => {
  const isSplittable = (item: CellItem): boolean => {
    const entity: ScheduleEntity = item.entity;
    // Repeating items and those that still have a temporary id can't be cut.
    if (entity.repeat_state || getEntityMeta(entity, 'temporaryId')) return false;
    return (item.type !== 'task' || isProjectActive(reduxData, entity)) && isItemEditable(item);
  };

  return {
    splitItem: (): void => {
      const { item, mousePosition } = splitInfo.current;
      if (!item || !isSplittable(item)) return;
      // Set only once in a gesture, as is the copy below: later moves keep the first record and
      // the same second piece, with its one temporary id.
      splitInfo.current.originalEntity ??= deepCopy(item.entity);
      splitInfo.current.duplicateItem ??= duplicateItem(item);
      const copy = splitInfo.current.duplicateItem;

      const position = mousePositionRef.current;
      // Compared by identity: as long as the ref holds the object handled last, nothing is
      // dispatched again.
      if (position === mousePosition) return;
      splitInfo.current.mousePosition = position;
      const day = getPointerDay(dates, position);
      const { end_date }: ScheduleEntity = copy.entity;
      // The days are compared as texts. A day after the item's end gives no cut, and neither does
      // an item without an end.
      if (!day || day > (end_date ?? '')) return;
      dispatch({ type: 'SPLIT', item, duplicateItem: copy, day });
    },

    /** Joins the pieces again. */
    clearSplitItem: (): void => {
      const { item, duplicateItem: copy } = splitInfo.current;
      if (item) dispatch({ type: 'SPLIT', item, duplicateItem: copy ?? undefined, day: null });
      splitInfo.current = {};
    },

    confirmSplitItem: (): void => {
      const { item, duplicateItem: copy, originalEntity } = splitInfo.current;
      // All three are there only after `splitItem` has run for the item; otherwise nothing is
      // confirmed and the gesture is left as it is.
      if (!item || !copy || !originalEntity) return;
      dispatch({ type: 'SPLIT_CONFIRM', item, originalEntity, duplicateItem: copy });
      splitInfo.current = {};
    },
  };
};

export type SplitActions = ReturnType<typeof createSplitActions>;
