import { animated } from '@react-spring/web';
import { type MouseEvent, type ReactNode, useContext, useRef, useState } from 'react';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { useIsAfterFirstPicture } from '../../hooks/useIsAfterFirstPicture';
import { useIsDayKnown, WeekLoadedContext } from '../../lib/missingLoads';
import { atTop, ground, list, panel, panels, still } from './singleDayView.css';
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

type Day = { num: number; height: number; isWeekLoaded: boolean; content: ReactNode };

/** The day's list between those of its neighbours; a swipe leads there. */
export const DayPager = ({
  dayNum,
  dayWidth,
  height,
  contents: [previous, current, next],
  showDay,
  onClick,
}: DayPagerProps) => {
  const isWeekLoaded = useContext(WeekLoadedContext);
  const shown = { num: dayNum, height, isWeekLoaded, content: current };
  const last = useRef<Day>(shown);
  const [former, setFormer] = useState<Day>();
  if (last.current.num !== dayNum) setFormer(last.current);
  last.current = shown;

  const { handlers, style } = useSwipe({
    position: dayNum,
    width: dayWidth,
    onSwipe: showDay,
    // A needless change may still wait in React's queue, and then undoes the one above.
    onRest: () => former && setFormer(undefined),
    yieldsToScrolling: true,
  });
  const hasNeighbours = useIsAfterFirstPicture();
  const isKnown = useIsDayKnown();

  const draw = (side: -1 | 0 | 1, content: ReactNode) => {
    // However far away it lies, the day before slides out from beside this one, as it was.
    const isLeaving = former && Math.sign(former.num - dayNum) === side;
    const day = isLeaving ? former : { ...shown, num: dayNum + side, content };
    return (
      <div
        key={day.num}
        className={panel}
        style={{ left: (dayNum + side) * dayWidth, width: dayWidth }}
        inert={side !== 0}
      >
        {/* biome-ignore lint/a11y: a click beside the cards; the header's button adds work, too */}
        <div
          // Cards that leave go with the focus, which is led on only then.
          key={side === 0 ? 'shown' : 'beside'}
          className={joinClasses(ground, side !== 0 && !isLeaving && atTop)}
          style={{ height: day.height }}
          onClick={side === 0 ? onClick : undefined}
        >
          <WeekLoadedContext value={day.isWeekLoaded}>{day.content}</WeekLoadedContext>
        </div>
      </div>
    );
  };

  return (
    <div {...handlers} className={joinClasses(list, !isKnown && still)}>
      <animated.div className={panels} style={style}>
        {draw(-1, hasNeighbours && previous)}
        {draw(0, current)}
        {draw(1, hasNeighbours && next)}
      </animated.div>
    </div>
  );
};
