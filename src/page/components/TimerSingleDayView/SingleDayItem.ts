import type { CellItem, CellItemOf } from '@/common/dunavo/types/cell';

/**
 * A cell item cut down to one day of its own. All but its `entity` is a copy: loading and deleting
 * know records by identity.
 */
export type SingleDayItem<Item extends CellItem = CellItem> = Item & {
  /** The drawer opens extended for the item, and clears this. */
  _shouldBeExtended?: boolean;
};

/** An entry, or a task that can be logged. */
export type TimerItem = SingleDayItem<CellItemOf<'loggedTime'>>;
