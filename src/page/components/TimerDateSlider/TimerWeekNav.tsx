import { t } from '@/libs/i18n/t';
import Left from '@/ui/deprecated/Icons/icon-chevron-left';
import Right from '@/ui/deprecated/Icons/icon-chevron-right';
import { colors } from '../../theme';
import { arrow, arrowIcon, weekNav } from './timerWeekNav.css';

const AHEAD = '{weeks, plural, one {# week ahead} other {# weeks ahead}}';
const AGO = '{weeks, plural, one {# week ago} other {# weeks ago}}';

export const getWeekLabel = (weeksFromToday: number): string => {
  const weeks = Math.abs(weeksFromToday);
  if (weeks === 0) return t('yByRxz', 'This week');
  if (weeksFromToday === 1) return t('IT903p', 'Next week');
  if (weeksFromToday === -1) return t('j9tmna', 'Last week');
  return weeksFromToday > 0 ? t('tS3flA', AHEAD, { weeks }) : t('QoHy+T', AGO, { weeks });
};

interface WeekNavProps {
  /** Of the week on show; negative for weeks that are over. */
  weeksFromToday: number;
  toPrevWeek: () => void;
  toNextWeek: () => void;
}

export const WeekNav = ({ weeksFromToday, toPrevWeek, toNextWeek }: WeekNavProps) => (
  <div className={weekNav}>
    <button
      type="button"
      className={arrow}
      aria-label={t('mmShHA', 'Previous week')}
      onClick={toPrevWeek}
    >
      <Left color={colors.dark} className={arrowIcon} />
    </button>
    <span aria-live="polite">{getWeekLabel(weeksFromToday)}</span>
    <button
      type="button"
      className={arrow}
      aria-label={t('IT903p', 'Next week')}
      onClick={toNextWeek}
    >
      <Right color={colors.dark} className={arrowIcon} />
    </button>
  </div>
);
