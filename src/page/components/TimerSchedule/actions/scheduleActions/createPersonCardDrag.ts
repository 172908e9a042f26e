/*
 * Lets a held row be moved up or down among its neighbours and stores where it ends. The start of
 * the drag fills the `personCardDragInfo` ref; without that record a move does nothing and a stop
 * saves nothing. A move shifts the element to follow the pointer, looks for the index it now
 * covers, and reorders `rows` in place before the list is drawn again. The autoscroller calls the
 * same move handler with the last pointer distance, so scrolling alone also carries the row along.
 * The stop empties the ref and sends the last index.
 */
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import { now } from '@/common/dunavo/util/now';
import { logFailure } from '@/common/lib/logFailure';
import { clamp } from '@/common/lib/math';
import { handleFail } from '@/common/lib/request/handleFail';
import type { PersonCardDragInfo } from '../GestureRecords';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import type { ScheduleRequests } from '../ScheduleRequests';

type Requests = Pick<ScheduleRequests, 'updatePersonCustomPosition'>;

/**
 * Rows are compared by this key and not by identity, so a row is still found after the list has
 * been rebuilt with new objects.
 */
const getRowKey = (row: ScheduleRow): string => (row.type === 'person' ? row.key : row.id);

/** Moves a person's row among the others, by its head. */
export const createPersonCardDrag = (
  props: ScheduleActionsProps,
  { updatePersonCustomPosition }: Requests,
) => {
  const { autoscroller, boundsHelperRef, draggedRowGroupRef, personCardDragInfo, rows } = props;
  const getScrollTop = () => props.scrollWrapperRef.current?.scrollTop ?? 0;

  // Catches its own failure, so the stop handler can call it without awaiting it.
  const save = async ({ row, destIdx }: PersonCardDragInfo) => {
    try {
      await updatePersonCustomPosition(getRowKey(row), destIdx);
    } catch (error) {
      logFailure('Failed to save the order of the rows', error);
      handleFail('the saving of the new order');
    }
  };

  const follow = (info: PersonCardDragInfo, delta: number, scrollTop: number) => {
    // With nothing moved, the direction stays as it was; the comparison below would otherwise turn
    // it to upward. Scrolling counts as movement: a delta of 40 at scroll 100 followed by 40 at
    // scroll 120 gives 160 > 140, which is downward.
    if (delta === info.prevDelta && scrollTop === info.prevScrollTop) return;
    info.downward = delta + scrollTop > info.prevDelta + info.prevScrollTop;
    info.prevDelta = delta;
    info.prevScrollTop = scrollTop;
  };

  /** A row gives way once the dragged one covers its middle; a project never does. */
  const findPlace = ({ destIdx, downward, rowHeight }: PersonCardDragInfo, top: number) => {
    const bounds = boundsHelperRef.current?.bounds ?? [];
    const step = downward ? 1 : -1;
    let place = destIdx;
    for (;;) {
      const next = bounds[place + step];
      if (!next || rows[place + step]?.type !== 'person') return place;
      const middle = next.offset + next.size / 2;
      // Downward the card's lower edge decides, upward its top edge. With rows of 100 px, a card
      // going down from index 0 with its top at 60 ends at 160: past the middle of row 1 (150) but
      // not of row 2 (250), so the place is 1. The loop lets a fast move pass several rows at
      // once.
      if (downward ? top + rowHeight <= middle : middle <= top) return place;
      place += step;
    }
  };

  const onPersonCardDrag = ([, delta]: [x: number, y: number]): void => {
    const element = draggedRowGroupRef.current;
    const info = personCardDragInfo.current;
    if (!element || !info) return;
    const scrollTop = getScrollTop();
    const lowest = boundsHelperRef.current?.bounds.at(-1)?.offset ?? 0;
    // Adds what has been scrolled since the press to the pointer's way: a row from 200, moved by
    // 30 while the list scrolled by 50, is drawn at 280. It can't go above the first row or below
    // the last one's top.
    const top = clamp(delta + scrollTop - info.startScrollTop + info.startY, 0, lowest);
    // Has to come before `findPlace`, which reads the direction set here.
    follow(info, delta, scrollTop);
    element.style.transition = 'none';
    element.style.transform = `translate3d(0, ${top}px, 0)`;

    const place = findPlace(info, top);
    if (place === info.destIdx) return;
    // The inner splice runs first, so the target index applies to the shortened list: moving A in
    // [A, B, C] from 0 to 2 leaves [B, C], then gives [B, C, A]. The array itself is changed,
    // hence the forced update below.
    rows.splice(place, 0, ...rows.splice(info.destIdx, 1));
    rows._customSortUpdatedAt = now();
    info.destIdx = place;
    props.forceUpdate();
  };

  return {
    onPersonCardDragStart: (row: ScheduleRow, rowGroupTop: number, rowHeight: number): void => {
      const startScrollTop = getScrollTop();
      const rowKey = getRowKey(row);
      personCardDragInfo.current = {
        startScrollTop,
        startY: rowGroupTop,
        row,
        // The list may have been built anew since the press.
        destIdx: rows.findIndex((each) => getRowKey(each) === rowKey),
        rowHeight,
        downward: true,
        prevDelta: 0,
        prevScrollTop: startScrollTop,
      };
      props.setDraggedRowId(rowKey);
      // The held card passes further rows while the list scrolls below it.
      autoscroller.enableVertical(() =>
        onPersonCardDrag([0, personCardDragInfo.current?.prevDelta ?? 0]),
      );
    },

    onPersonCardDrag,

    onPersonCardDragStop: (): void => {
      autoscroller.disableVertical();
      const element = draggedRowGroupRef.current;
      if (element) Object.assign(element.style, { transform: '', transition: '' });
      const info = personCardDragInfo.current;
      // Emptied before the saving starts, so that a late call from the autoscroller finds no drag
      // to go on with; `info` still holds the record to save.
      personCardDragInfo.current = null;
      if (info) save(info);
      props.setDraggedRowId(null);
    },
  };
};
