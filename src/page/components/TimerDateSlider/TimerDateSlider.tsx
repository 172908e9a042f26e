import { animated } from '@react-spring/web';
import { useState } from 'react';
import type { DatesManager } from '@/libs/dates/DatesManager';
import type { DateText } from '@/libs/types/dateText';
import { useSwipe } from '../TimerSingleDayView/useSwipe';
import BottomWeekDays from './TimerBottomWeekDays';
import { WeekNav } from './TimerWeekNav';
import { band, slidingBand, strip, weekRow } from './timerDateSlider.css';
import { useWeeks } from './useWeeks';

export { useWeeks } from './useWeeks';

interface DateSliderProps {
  dates: DatesManager;
  /** The selected day. */
  day: DateText;
  setDay: (day: DateText) => void;
  today: DateText;
  /** Left out of each week, but for today and the selected day. */
  leftHiddenDays: number;
  rightHiddenDays: number;
  /** Of the window, in pixels. */
  width: number;
  isCompanyWorkDay: (day: DateText) => boolean;
}

/** The days of one week to choose from; arrows and swipes show another week and choose nothing. */
const DateSlider = ({
  dates,
  day,
  setDay,
  today,
  leftHiddenDays,
  rightHiddenDays,
  width,
  isCompanyWorkDay,
}: DateSliderProps) => {
  const [selectedColIdx, position] = dates.toDescriptor(day);
  const [visibleColIdx, setVisibleColIdx] = useState(selectedColIdx);
  const [todayColIdx] = dates.toDescriptor(today);
  const shownDay = dates.fromDescriptor(visibleColIdx, position);
  const weeks = useWeeks(shownDay, dates, leftHiddenDays, rightHiddenDays);
  /** Today and the selected day are shown even where their weekday is hidden. */
  const getDays = (column: number) => {
    const marked = [today, day].filter((date) => dates.toDescriptor(date)[0] === column);
    return [...new Set([...(weeks[column] ?? []), ...marked])].sort();
  };
  const { handlers, style } = useSwipe({
    position: visibleColIdx,
    width,
    onSwipe: setVisibleColIdx,
  });

  return (
    <div className={strip}>
      <WeekNav
        weeksFromToday={visibleColIdx - todayColIdx}
        toPrevWeek={() => setVisibleColIdx((column) => column - 1)}
        toNextWeek={() => setVisibleColIdx((column) => column + 1)}
      />
      <div {...handlers} className={band}>
        <animated.div className={slidingBand} style={style}>
          {[visibleColIdx - 1, visibleColIdx, visibleColIdx + 1].map((column) => (
            <div
              key={column}
              className={weekRow}
              style={{ left: column * width, width }}
              inert={column !== visibleColIdx}
            >
              <BottomWeekDays
                days={getDays(column)}
                today={today}
                activeDay={day}
                setActiveDay={setDay}
                isCompanyWorkDay={isCompanyWorkDay}
              />
            </div>
          ))}
        </animated.div>
      </div>
    </div>
  );
};

export default DateSlider;
