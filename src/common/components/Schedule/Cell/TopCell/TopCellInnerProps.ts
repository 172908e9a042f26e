import type { RefObject } from 'react';
import type { ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import type { DateText } from '@/libs/types/dateText';
import type { TopCellProps } from '../../Window/renderers';

export type TopCellInnerProps = Pick<
  TopCellProps,
  'dayWidth' | 'totalHeight' | 'colIdx' | 'cell' | 'suvPersonCell' | 'actions' | 'disableTooltips'
> &
  Pick<ScheduleContextValue, 'dates' | 'today' | 'logMyTimeView' | 'logTimeView'> & {
    /** The visible ones. */
    dateRange: readonly DateText[];
    /** The frame of the whole head. */
    wrapperRef: RefObject<HTMLDivElement | null>;
  };
