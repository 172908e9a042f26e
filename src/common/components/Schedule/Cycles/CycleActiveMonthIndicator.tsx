import { MONTH_SHORT } from '@/libs/dates/datesCreator';
import { formatDate } from '@/libs/dates/formatDate';
import type { DateText } from '@/libs/types/dateText';
import {
  ACTIVE_MONTH_INDICATOR_OFFSET_LEFT,
  ACTIVE_MONTH_INDICATOR_WIDTH,
} from './Cycles.constants';
import { activeMonth as activeMonthHolder, activeMonthLabel } from './cycles.css';

type Props = { activeMonth: DateText; leftStickyBoundary: number };

export const CycleActiveMonthIndicator = ({ activeMonth, leftStickyBoundary }: Props) => (
  <div
    className={activeMonthHolder}
    style={{
      left: leftStickyBoundary + ACTIVE_MONTH_INDICATOR_OFFSET_LEFT,
      width: ACTIVE_MONTH_INDICATOR_WIDTH,
    }}
  >
    <div className={activeMonthLabel}>{formatDate(activeMonth, `${MONTH_SHORT} yyyy`)}</div>
  </div>
);
