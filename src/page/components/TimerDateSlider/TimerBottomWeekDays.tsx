import { format } from 'date-fns';
import { parseTavroDate } from '@/libs/dates/dateText';
import type { DateText } from '@/libs/types/dateText';
import { capitalize } from '@/libs/utils/string';
import { bottomDay, dayOfMonth, todayDot, weekDays } from './timerBottomWeekDays.css';

interface BottomWeekDaysProps {
  days?: readonly DateText[];
  today: DateText;
  activeDay: DateText;
  setActiveDay: (day: DateText) => void;
  isCompanyWorkDay: (day: DateText) => boolean;
}

const getLook = (day: DateText, { today, activeDay, isCompanyWorkDay }: BottomWeekDaysProps) => {
  if (day === activeDay) return 'selected';
  if (day === today) return 'today';
  return isCompanyWorkDay(day) ? 'workDay' : 'freeDay';
};

const BottomWeekDays = (props: BottomWeekDaysProps) => (
  <div className={weekDays}>
    {props.days?.map((day) => {
      const date = parseTavroDate(day);
      const weekday = capitalize(format(date, 'EEEEEE'));
      return (
        <button
          key={day}
          type="button"
          className={bottomDay({ look: getLook(day, props) })}
          aria-label={`${weekday} ${format(date, 'd MMMM')}`}
          aria-pressed={day === props.activeDay}
          aria-current={day === props.today ? 'date' : undefined}
          onClick={() => props.setActiveDay(day)}
        >
          <span>{weekday}</span> <span className={dayOfMonth}>{date.getDate()}</span>
          {day === props.today && <span className={todayDot} />}
        </button>
      );
    })}
  </div>
);

export default BottomWeekDays;
