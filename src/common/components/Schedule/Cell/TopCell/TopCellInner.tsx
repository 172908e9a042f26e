import { memo } from 'react';
import { InnerComponentWithTooltip } from './InnerComponentWithTooltip';
import { TopBar } from './TopBar';
import type { TopCellInnerProps } from './TopCellInnerProps';
import { gridBackground } from './topCell.css';

export const TopCellInner = memo((props: TopCellInnerProps) => {
  const { dateRange, dayWidth, totalHeight, colIdx, cell, actions, wrapperRef } = props;
  const { dates, today, suvPersonCell, disableTooltips, logMyTimeView, logTimeView } = props;
  return (
    <>
      <TopBar
        cell={cell}
        dayWidth={dayWidth}
        totalHeight={totalHeight}
        dateRange={dateRange}
        colIdx={colIdx}
        actions={actions}
        wrapperRef={wrapperRef}
      />
      <div className={gridBackground}>
        {dateRange.map((date, dayIndex) => (
          <InnerComponentWithTooltip
            key={date}
            dayWidth={dayWidth}
            dates={dates}
            actions={actions}
            suvPersonCell={suvPersonCell}
            disableTooltips={disableTooltips}
            logMyTimeView={logMyTimeView}
            logTimeView={logTimeView}
            date={date}
            isToday={date === today}
            dayIndex={dayIndex}
            highlights={cell.highlights}
          />
        ))}
      </div>
    </>
  );
});
