import { type MouseEvent, memo, useMemo, useRef } from 'react';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { MIN_OWN_DAY_WIDTH } from '@/common/dunavo/view/viewPreferences';
import type { DatesManager } from '@/libs/dates/DatesManager';
import { useToday } from '@/libs/hooks/useToday';
import { areEqualExtractStyle } from '../../util/areEqualExtractStyle';
import type { TopCellProps } from '../../Window/renderers';
import { isInside } from '../isInside';
import { isFormControl } from '../MainCell/Item/helpers/isFormControl';
import { trackPointer } from '../trackPointer';
import { TopCellInner } from './TopCellInner';
import { frame } from './topCell.css';

const getVisibleDates = (dates: DatesManager, colIdx: number) => {
  dates.ensureRange(colIdx, colIdx + 1);
  return dates.extractVisibleRange(dates.fromNum(colIdx * 7), dates.fromNum((colIdx + 1) * 7));
};

export const TopCellComponent = (props: TopCellProps) => {
  const { style, colIdx, dayWidth, actions } = props;
  const { dates, availableWidth, logMyTimeView, logTimeView, scrollWrapperRef } =
    useScheduleContext();
  const today = useToday();
  const frameRef = useRef<HTMLDivElement>(null);
  const dateRange = useMemo(() => getVisibleDates(dates, colIdx), [dates, colIdx]);

  const press = (event: MouseEvent) => {
    if (event.button !== 0 || !isInside(event) || isFormControl(event.target)) return;
    actions.onTimeRangeCellMouseDown();
  };
  const move = (event: MouseEvent) => {
    // A frame has no parent while it isn't shown.
    if (!isInside(event) || !frameRef.current?.offsetParent) return;
    trackPointer(event, props, frameRef.current, scrollWrapperRef.current);
  };

  // One's own week fills the window, unless its days are as narrow as they get.
  const fillsWindow = logMyTimeView && dayWidth !== MIN_OWN_DAY_WIDTH;
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the time range has its own picker
    <div
      ref={frameRef}
      className={frame}
      style={{ left: style.left, width: fillsWindow ? availableWidth : style.width }}
      data-tavroid={`top:${colIdx}`}
      onMouseDown={logMyTimeView ? undefined : press}
      onMouseMove={logMyTimeView ? undefined : move}
    >
      <TopCellInner
        dateRange={dateRange}
        dayWidth={dayWidth}
        dates={dates}
        today={today}
        colIdx={colIdx}
        actions={actions}
        logMyTimeView={logMyTimeView}
        logTimeView={logTimeView}
        totalHeight={props.totalHeight}
        cell={props.cell}
        suvPersonCell={props.suvPersonCell}
        disableTooltips={props.disableTooltips}
        wrapperRef={frameRef}
      />
    </div>
  );
};

/** The head of one week column: its months, its days, and what is marked on them. */
export default memo(TopCellComponent, areEqualExtractStyle);
