import { useCallback, useState } from 'react';
import { getCellKeyRowId, getPersonId } from '@/common/dunavo/Data/useCells/keys/cellKeys';
import type { CellItem, CellItemOf } from '@/common/dunavo/types/cell';
import type { CellStore } from '@/common/dunavo/types/engine';
import { isSameId } from '@/common/lib/acl/ids';
import type { TimerItem } from './SingleDayItem';

type Card = CellItemOf<'loggedTime'>;

const isCard = (item: CellItem): item is Card => item.type === 'loggedTime';

/** A planned task makes way for its first entry, and is back when that is gone. */
const isInPlaceOf = (card: Card, { isTaskReference, entity }: Card) =>
  Boolean(card.isTaskReference) !== Boolean(isTaskReference) &&
  Boolean(entity.task_id && entity.reference_date) &&
  isSameId(card.entity.task_id, entity.task_id) &&
  card.entity.reference_date === entity.reference_date;

/** What the day has of the item by now; the same item where that is nothing new. */
const findCurrent = (cells: CellStore, item: TimerItem): TimerItem | null => {
  const cell = cells[item.cellKey];
  // It is only being loaded anew.
  if (!cell || !cells._allLoaded) return item;
  const cards = cell.items.filter(isCard);
  const card =
    cards.find(({ entityId }) => entityId === item.entityId) ??
    cards.find((each) => isInPlaceOf(each, item));
  if (!card) return null;
  const isSame = card.entity === item.entity && card.isInLockPeriod === item.isInLockPeriod;
  return isSame ? item : { ...card, _shouldBeExtended: item._shouldBeExtended ?? false };
};

type Focus = {
  item: TimerItem | null;
  /** Somebody is typing times of the item: it stays, even when the day has lost it. */
  isHeld: boolean;
  /** Came into focus meanwhile. */
  next?: TimerItem | null;
};

/** The item in the drawer: always one that the person's day has, unless somebody is typing in it. */
export const useFocusedTimer = (cells: CellStore, personId: number | null) => {
  const [focus, setFocus] = useState<Focus>({ item: null, isHeld: false });
  const { item, isHeld } = focus;

  const isOwn = item && getPersonId(getCellKeyRowId(item.cellKey)) === personId;
  const found = isOwn ? findCurrent(cells, item) : null;
  const current = isHeld ? (found ?? item) : found;
  if (current !== item) setFocus({ ...focus, item: current });

  const setFocusedTimer = useCallback(
    (next: TimerItem | null) =>
      setFocus((now) => (now.isHeld ? { ...now, next } : { item: next, isHeld: false })),
    [],
  );
  const hold = useCallback(
    (isTyping: boolean) =>
      setFocus((now) => {
        if (now.isHeld === isTyping) return now;
        const { item, next = item } = now;
        return { item: isTyping ? item : next, isHeld: isTyping };
      }),
    [],
  );
  return { focusedTimer: current, setFocusedTimer, isHeld, hold };
};
