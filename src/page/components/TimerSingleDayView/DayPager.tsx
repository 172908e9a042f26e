import { animated } from '@react-spring/web';
import type { MouseEvent, ReactNode, UIEvent } from 'react';
import { useIsAfterFirstPicture } from '../../hooks/useIsAfterFirstPicture';
import { list, panel, panels } from './singleDayView.css';
import { useSwipe } from './useSwipe';

type DayPagerProps = {
  /** Number of the day on show. */
  dayNum: number;
  dayWidth: number;
  /** The day's own height; its neighbours are cut at it. */
  height: number;
  /** Of the day before, the day on show and the day after. */
  contents: readonly [ReactNode, ReactNode, ReactNode];
  showDay: (dayNum: number) => void;
  onClick: (event: MouseEvent) => void;
};

/** Who tabs into a day that is still sliding in would leave it scrolled aside. */
const keepFromScrollingAside = ({ currentTarget }: UIEvent) => {
  currentTarget.scrollLeft = 0;
};

/** The day's list between those of its neighbours; a swipe leads there. */
export const DayPager = ({
  dayNum,
  dayWidth,
  height,
  contents: [previous, current, next],
  showDay,
  onClick,
}: DayPagerProps) => {
  const { handlers, style } = useSwipe({
    position: dayNum,
    width: dayWidth,
    onSwipe: showDay,
    yieldsToScrolling: true,
  });
  const hasNeighbours = useIsAfterFirstPicture();
  const place = (num: number) => ({ left: num * dayWidth, width: dayWidth, height });

  return (
    <div className={list} onScroll={keepFromScrollingAside}>
      <animated.div {...handlers} className={panels} style={style}>
        <div className={panel} style={place(dayNum - 1)} inert>
          {hasNeighbours && previous}
        </div>
        {/* biome-ignore lint/a11y: a click beside the cards; the header's button adds work, too */}
        <div className={panel} style={place(dayNum)} onClick={onClick}>
          {current}
        </div>
        <div className={panel} style={place(dayNum + 1)} inert>
          {hasNeighbours && next}
        </div>
      </animated.div>
    </div>
  );
};
