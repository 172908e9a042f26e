import { memo } from 'react';
import { useLinearCyclesIntegrationConfig } from '@/common/api3/cyclesIntegration';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import type { DatesManager } from '@/libs/dates/DatesManager';
import type { DateText } from '@/libs/types/dateText';
import buildItem from '../MainCell/buildItem';
import type { TopCellInnerProps } from './TopCellInnerProps';
import { divider, month, topBar, weekOfYear } from './topBar.css';

type WeekLabelsProps = { dateRange: readonly DateText[]; dates: DatesManager };

const WeekLabels = memo(({ dateRange, dates }: WeekLabelsProps) => {
  const [first, last] = [dateRange[0], dateRange.at(-1)];
  if (!first || !last) return null;
  const months = new Set([dates.toMonthShort(first), dates.toMonthShort(last)]);
  return (
    <>
      <span className={weekOfYear}>{dates.toWeekOfYear(first)}</span>
      <span className={month}>{[...months].join(' - ')}</span>
      <span className={divider} />
    </>
  );
});

type TopBarProps = Pick<
  TopCellInnerProps,
  'actions' | 'cell' | 'colIdx' | 'dateRange' | 'dayWidth' | 'totalHeight' | 'wrapperRef'
>;

/** The week's number and months, with the time range where it begins. */
export const TopBar = (props: TopBarProps) => {
  const { cell, dateRange, wrapperRef } = props;
  const context = useScheduleContext();
  const { linearCyclesIntegrationConfig } = useLinearCyclesIntegrationConfig();
  if (context.logMyTimeView) return <div className={topBar} />;

  const { boundaryRef, dates, printMode, scrollWrapperRef, singleUserView, suvSingleDay } = context;
  const { logTimeView, viewType } = context;
  const { cells } = context.cellsWrapper;
  const view = {
    boundaryRef,
    wrapperRef,
    scrollWrapperRef,
    printMode,
    suvSingleDay,
    singleUserView,
    logTimeView,
    viewType,
    cells,
    dates,
  };
  return (
    <div className={topBar}>
      {!linearCyclesIntegrationConfig?.active && <WeekLabels dateRange={dateRange} dates={dates} />}
      {cell.items?.map((item, itemIdx) => buildItem(props, item, { ...view, itemIdx }))}
    </div>
  );
};
