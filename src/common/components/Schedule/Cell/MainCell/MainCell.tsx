/*
 * Draws the outer element of one week in a row and hands its content everything needed to draw the
 * items. Row, column and sizes come from the props, view settings and the engine's cells from the
 * schedule context, and records from a hook. The element itself listens to the pointer: moves are
 * tracked, a press may begin a selection, and entering a project's row has its task names fetched.
 */
import { type MouseEvent, memo, useRef } from 'react';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { useTaskMetasPrefetch } from '@/common/lib/hooks/useTaskMetasPrefetch';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { areEqualExtractStyleAndReduxData } from '../../util/areEqualExtractStyle';
import type { MainCellProps } from '../../Window/renderers';
import { isInside } from '../isInside';
import { trackPointer } from '../trackPointer';
import CellContent from './CellContent';
import { isFormControl } from './Item/helpers/isFormControl';
import { wrapper } from './mainCell.css';
import { useCellRecords } from './useCellRecords';

/** Links find the cell of an item by it. */
const CELL_CLASS = 'MainCell-Wrapper';

/** One week of one row of the grid. */
const MainCell = ({ 'data-tavroid': tavroId, style, ...props }: MainCellProps) => {
  const { actions, colIdx, row } = props;
  const context = useScheduleContext();
  const { scrollWrapperRef } = context;
  const reduxData = useCellRecords();
  const { prefetchTaskMetas } = useTaskMetasPrefetch();
  // Shared with the content, and measured against when the pointer moves.
  const wrapperRef = useRef<HTMLDivElement>(null);

  const move = (event: MouseEvent) => {
    if (isInside(event)) trackPointer(event, props, wrapperRef.current, scrollWrapperRef.current);
  };
  const press = (event: MouseEvent) => {
    // A press on a button or field in the cell must reach that control without also beginning a
    // selection, and other mouse buttons begin none.
    if (event.button !== 0 || !isInside(event) || isFormControl(event.target)) return;
    actions.onCellMouseDown();
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the schedule's ground; forms have its keys
    <div
      ref={wrapperRef}
      className={joinClasses(CELL_CLASS, wrapper)}
      style={style}
      data-tavroid={tavroId}
      onMouseMove={move}
      onMouseDown={press}
      onMouseEnter={() => {
        // Asked for on entry, ahead of any press on an item.
        if (row.type === 'project') prefetchTaskMetas(row.data.project_id);
      }}
    >
      <CellContent
        actions={actions}
        colIdx={colIdx}
        reduxData={reduxData}
        row={row}
        scrollWrapperRef={scrollWrapperRef}
        wrapperRef={wrapperRef}
        cell={props.cell}
        cells={context.cellsWrapper.cells}
        dates={context.dates}
        boundaryRef={context.boundaryRef}
        dayWidth={props.dayWidth}
        hourHeight={props.hourHeight}
        numDays={context.numDays}
        isColumnFetched={props.isColumnFetched}
        linkedArrowTargetRef={props.linkedArrowTargetRef}
        rowMeta={props.rowMeta}
        viewType={props.viewType}
        printMode={context.printMode}
        singleUserView={context.singleUserView}
        suvSingleDay={context.suvSingleDay}
        logTimeView={context.logTimeView}
        logMyTimeView={context.logMyTimeView}
      />
    </div>
  );
};

/**
 * The comparison covers props alone. A change in the context, or in what the record hook returns,
 * still draws the week again.
 */
export default memo(MainCell, areEqualExtractStyleAndReduxData);
