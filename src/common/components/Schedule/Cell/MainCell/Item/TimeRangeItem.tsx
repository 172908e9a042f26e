import { type MouseEvent, memo, useMemo, useRef } from 'react';
import { insightsDisabled } from '@/common/actions/timeRange/timeRange';
import { useAppDispatchDecorator } from '@/common/store';
import type { DateText } from '@/libs/types/dateText';
import { preventDefaultAndStopPropagation } from '@/libs/web/events';
import CloseSmall from '@/ui/deprecated/Icons/icon-close';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { useSideColumnWidth } from '../../../hooks/useSideColumnWidth';
import type { TimeRangeItemProps } from '../ItemProps';
import { hasRoomInside } from './getProjectBarBox';
import { PinnedArrow } from './PinnedArrow';
import { ResizeHandle } from './ResizeHandle';
import { startBarDrag } from './startBarDrag';
import {
  box,
  closeArrow,
  closePlace,
  leftBorder,
  leftResize,
  resizeInner,
  rightBorder,
  rightResize,
  startMark,
} from './timeRangeItem.css';
import { usePinnedArrow } from './usePinnedArrow';

/** A click on the band opens the form of a new milestone; one on what lies above it doesn't. */
const MARKER_CLASS = 'time-range-box';

const NO_ELEMENT = { current: null };

const CloseButton = ({ item, actions }: Pick<TimeRangeItemProps, 'item' | 'actions'>) => {
  const disableInsights = useAppDispatchDecorator(insightsDisabled);
  const remove = (event: MouseEvent) => {
    preventDefaultAndStopPropagation(event);
    actions.onTimeRangeRemove(item.entity);
    disableInsights();
  };
  return (
    <button
      type="button"
      className={closeArrow}
      aria-label="Remove the time range"
      onMouseDown={remove}
    >
      <CloseSmall size={20} color="#fff" />
    </button>
  );
};

const TimeRangeBand = ({
  item,
  dayWidth,
  totalHeight,
  actions,
  wrapperRef,
  scrollWrapperRef = NO_ELEMENT,
  singleUserView,
  dates,
}: TimeRangeItemProps) => {
  const boxRef = useRef<HTMLDivElement>(null);
  const startRef = useRef<HTMLDivElement>(null);
  const { x = 0, w, entity } = item;
  const left = x * dayWidth;
  const width = (entity.visibleLength ?? 0) * dayWidth + 1;
  const { leftArrow, rightArrow, outsideViewport } = usePinnedArrow({
    isStart: item.isStart,
    scrollWrapperRef,
    boxRef,
    startRef,
    sideColumnSize: useSideColumnWidth(singleUserView),
  });

  const picture = useMemo(
    () => (
      <div className={box} style={{ width }}>
        {hasRoomInside(dayWidth, w) && (
          <>
            <div className={leftBorder} />
            <div className={rightBorder} />
          </>
        )}
      </div>
    ),
    [dayWidth, w, width],
  );

  const press = (event: MouseEvent) => {
    event.stopPropagation();
    if (event.button !== 0 || event.shiftKey) return;
    startBarDrag({ event, item, box: boxRef.current, picture, actions });
  };

  const scrollTo = (date: DateText) => {
    if (dates) actions.scrollToCol(dates.toDescriptor(date)[0]);
  };

  const isEditable = actions.isItemEditable(item);
  const handleProps = { item, actions, children: <div className={resizeInner} /> };
  return (
    <>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the schedule has hotkeys of its own */}
      <div
        ref={boxRef}
        className={joinClasses('ItemWrapper', MARKER_CLASS, box)}
        style={{ left, width }}
        data-tavroid={item.key}
        data-show-left-edge={!leftArrow}
        data-show-right-edge={!outsideViewport}
        onMouseDown={press}
      >
        {!leftArrow && <div className={leftBorder} style={{ height: totalHeight }} />}
        {!outsideViewport && <div className={rightBorder} style={{ height: totalHeight }} />}
        <PinnedArrow
          direction="left"
          isShown={leftArrow}
          wrapperRef={wrapperRef}
          onClick={() => scrollTo(entity.start_date)}
        />
        <PinnedArrow
          direction="right"
          isShown={rightArrow}
          wrapperRef={wrapperRef}
          onClick={() => scrollTo(entity.end_date)}
        />
        {isEditable && <ResizeHandle side="L" className={leftResize} {...handleProps} />}
        {isEditable && <ResizeHandle side="R" className={rightResize} {...handleProps} />}
      </div>
      <div className={closePlace} style={{ left, width }} data-has-arrow={rightArrow}>
        <CloseButton item={item} actions={actions} />
      </div>
      <div ref={startRef} className={startMark} style={{ left }} />
    </>
  );
};

/** The range of days that the user's figures cover, drawn by the week in which it begins. */
const TimeRangeItem = (props: TimeRangeItemProps) =>
  props.item.isStart ? <TimeRangeBand {...props} /> : null;

export default memo(TimeRangeItem);
