/*
 * Builds a full set of drag handlers from permissive defaults and the caller's answers, each
 * wrapped so that a listener learns its name and arguments.
 */
import { noop } from '@/libs/utils/noop';
import type { DragActions } from '../Cell/MainCell/Item/DragItem';

type DragActionName = keyof DragActions;

const ALLOW_ALL: DragActions = {
  setDragItem: noop,
  onItemMouseDown: noop,
  isItemEditable: () => true,
  isItemDraggable: () => true,
  onItemDragStart: () => true,
  onItemDrag: noop,
  onItemDragStop: async () => {},
  onSidebarItemDragStop: noop,
  onItemClick: noop,
  toggleItemSelected: noop,
  onPersonCardDragStart: noop,
  onPersonCardDrag: noop,
  onPersonCardDragStop: noop,
  onPersonCardClick: noop,
};

/** A host that allows every drag unless `answers` say otherwise; `onCall` hears of each call. */
export const createDragActions = (
  onCall: (name: DragActionName, args: unknown[]) => void,
  answers: Partial<DragActions> = {},
) => {
  const operations = Object.entries({ ...ALLOW_ALL, ...answers });
  const heard = operations.map(([name, operation]) => {
    // Reports first and then runs the operation, so a call is heard even if the operation throws.
    // The result is passed through, which lets an answer of false or a promise reach the caller.
    const call = (...args: unknown[]) => {
      onCall(name as DragActionName, args);
      return (operation as (...args: unknown[]) => unknown)(...args);
    };
    return [name, call];
  });
  return Object.fromEntries(heard) as DragActions;
};
