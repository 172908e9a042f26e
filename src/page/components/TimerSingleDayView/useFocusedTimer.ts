import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import {
  getCellKeyRowId,
  getLogTimeRowId,
  getPersonId,
  toCellKey,
} from '@/common/dunavo/Data/useCells/keys/cellKeys';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import type { CellItem, CellItemOf } from '@/common/dunavo/types/cell';
import type { CellStore } from '@/common/dunavo/types/engine';
import { isSameId } from '@/common/lib/acl/ids';
import { getLoggedTime } from '@/common/selectors/loggedTimes';
import { getActiveTimer } from '@/common/selectors/timer';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import type { DateText } from '@/libs/types/dateText';
import { WINDOW_SIGHT } from '@/messenger/messages';
import { useMainListener } from '@/messenger/useMainListener';
import { isSomebodyThere } from '../../lib/untilNobodyIsBusy';
import { useTimerAppSelectorStrict } from '../../store';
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
const findCurrent = (cells: CellStore, item: TimerItem): TimerItem | undefined => {
  const cell = cells[item.cellKey];
  // It is only being loaded anew.
  if (!cell || !cells._allLoaded) return item;
  const cards = cell.items.filter(isCard);
  const card =
    cards.find(({ entityId }) => entityId === item.entityId) ??
    cards.find((each) => isInPlaceOf(each, item));
  const isSame = card?.entity === item.entity && card.isInLockPeriod === item.isInLockPeriod;
  return isSame ? item : card && { ...card, _shouldBeExtended: item._shouldBeExtended ?? false };
};

/** Also where it goes on on another day. */
const isSameWork = ({ entity: one }: TimerItem, { entity: other }: TimerItem) =>
  one.project_id === other.project_id &&
  one.phase_id === other.phase_id &&
  one.task_name === other.task_name;

type Focus = {
  item: TimerItem | null;
  /** The date on which somebody chose it; a timer that runs brings its card by itself. */
  since?: DateText;
  /** Somebody is typing times of the item: it stays, even when the day has lost it. */
  isHeld?: boolean;
  /** The running timer's item has come meanwhile, and waits until the drawer is closed. */
  isCalled?: boolean;
};

/**
 * The item in the drawer: always one that the person's day has, unless somebody is typing in it. With
 * a new day on show it goes on to the same task's card there; without one, the running timer's shows.
 */
export const useFocusedTimer = (cells: CellStore, personId: number | null) => {
  const { dates, today, suvSingleDay } = useScheduleContext();
  const shownDay = suvSingleDay ?? today;
  const timer = useTimerAppSelectorStrict(getActiveTimer);
  const runningId = timer?.external_meta?.id;
  const running = useTimerAppSelectorStrict((state) => getLoggedTime(state, runningId ?? ''));
  const isIntroduced = useTimerAppSelectorStrict(({ onboarding }) => onboarding.completed);
  const [focus, setFocus] = useState<Focus>({ item: null });
  const { item, since, isHeld = false } = focus;
  const [isOpen, setIsOpen] = useState(false);

  const findCard = (day: DateText, isWanted: (card: Card) => boolean) => {
    const [week] = dates.toDescriptor(day);
    const cell = personId && cells[toCellKey(getLogTimeRowId(personId), week)];
    return cell ? cell.items.filter(isCard).find(isWanted) : undefined;
  };
  const findNewest = (shown: TimerItem) => {
    const { entity, entityId } = shown;
    const isOvertaken = shownDay === today && since !== today && entity.date !== today;
    const isInUse = isHeld || (isOpen && isSomebodyThere());
    if (!isOvertaken || isInUse || entityId === runningId) return findCurrent(cells, shown);
    return findCard(
      today,
      (card) => card.entity.date === today && isSameId(card.entity.task_id, entity.task_id),
    );
  };

  const isOwn = item && getPersonId(getCellKeyRowId(item.cellKey)) === personId;
  const current = (isOwn && findNewest(item)) || (isHeld ? item : null);
  if (current !== item) setFocus({ ...focus, item: current });

  const toFocus = (chosen: TimerItem | null): Focus =>
    chosen?.entityId === runningId ? { item: chosen } : { item: chosen, since: today };
  /** What comes by itself changes no open details, unless that is where their own start `leads`. */
  const setFocusedTimer = (chosen: TimerItem | null, leads = chosen?.entity.date === shownDay) =>
    setFocus((now) => {
      const isOther = chosen && now.item && !(leads && isSameWork(now.item, chosen));
      return now.isHeld || (isOpen && isOther) ? { ...now, isCalled: true } : toFocus(chosen);
    });

  const runningCard =
    running && findCard(running.date, ({ entityId }) => entityId === running.logged_time_id);

  // The running timer comes into focus with its start, with each day that shows or adjoins its own, and
  // where nothing else is.
  const isNear = running && Math.abs(dates.toNum(running.date) - dates.toNum(shownDay)) <= 1;
  const occasion = `${timer?._id} ${isNear && shownDay}`;
  const lastOccasion = useRef<string>(undefined);
  useLayoutEffect(() => {
    // Its drawer would lie over the introduction.
    if (!runningCard || !isIntroduced) return;
    const isCalled = isNear && occasion !== lastOccasion.current;
    lastOccasion.current = occasion;
    if (isCalled || !current) setFocusedTimer(runningCard);
  });

  // Whoever opens the window again to stop the timer finds it where it was, whatever they looked at since.
  useMainListener(WINDOW_SIGHT, (isInSight) => {
    if (!isInSight && runningCard) setFocusedTimer(runningCard, false);
  });

  return {
    focusedTimer: current,
    setFocusedTimer,
    isHeld,
    hold: useCallback((isTyping: boolean) => setFocus((now) => ({ ...now, isHeld: isTyping })), []),
    /** For the drawer to tell of its details. */
    setIsOpen: useCallbackRef((isNowOpen: boolean) => {
      setIsOpen(isNowOpen);
      if (isNowOpen) return;
      setFocus(({ isCalled, ...now }) => (isCalled && runningCard ? toFocus(runningCard) : now));
    }),
  };
};
