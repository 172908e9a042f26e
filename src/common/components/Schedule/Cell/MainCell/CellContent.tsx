import { memo, type ReactElement, type RefObject } from 'react';
import type { ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import type { CellStore } from '@/common/dunavo/types/engine';
import type { MainCellProps } from '../../Window/renderers';
import { buildDayMarkers } from './buildDayMarkers';
import buildItem from './buildItem';
import { getProjectShading } from './getProjectShading';
import type { CellProps } from './ItemProps';
import { positioner, printModeGrid } from './mainCell.css';
import { ProjectRowDates } from './ProjectRowDates/ProjectRowDates';
import type { CellRecords } from './useCellRecords';

type CellContentProps = Pick<
  MainCellProps,
  | 'actions'
  | 'cell'
  | 'colIdx'
  | 'dayWidth'
  | 'hourHeight'
  | 'isColumnFetched'
  | 'linkedArrowTargetRef'
  | 'row'
  | 'rowMeta'
  | 'viewType'
> &
  Pick<
    ScheduleContextValue,
    | 'boundaryRef'
    | 'dates'
    | 'logMyTimeView'
    | 'logTimeView'
    | 'numDays'
    | 'printMode'
    | 'scrollWrapperRef'
    | 'singleUserView'
    | 'suvSingleDay'
  > & {
    cells: CellStore;
    reduxData: CellRecords;
    /** The cell's outer element. */
    wrapperRef: RefObject<HTMLElement | null>;
  };

/** Printers leave out the background that shows the days otherwise. */
const buildDayLines = ({ numDays, dayWidth }: CellContentProps): ReactElement[] =>
  Array.from({ length: numDays - 1 }, (_, index) => {
    const left = (index + 1) * dayWidth - 1;
    return <div key={`day-line:${left}`} className={printModeGrid} style={{ left }} />;
  });

const buildItems = (props: CellContentProps, cellProps: CellProps) => {
  const { row, cell, isColumnFetched } = props;
  if (!isColumnFetched && row.type !== 'project') return [];
  const { boundaryRef, cells, dates, scrollWrapperRef, viewType, wrapperRef } = props;
  const { logMyTimeView, printMode, singleUserView, suvSingleDay } = props;
  return cell.items?.map((item, itemIdx) =>
    buildItem(cellProps, item, {
      boundaryRef,
      cells,
      dates,
      scrollWrapperRef,
      viewType,
      wrapperRef,
      logMyTimeView,
      printMode,
      singleUserView,
      suvSingleDay,
      itemIdx,
    }),
  );
};

const CellContent = (props: CellContentProps) => {
  const { actions, cell, colIdx, dates, dayWidth, hourHeight, numDays } = props;
  const { linkedArrowTargetRef, reduxData, row, rowMeta } = props;
  const { logMyTimeView, logTimeView, singleUserView, suvSingleDay } = props;
  const cellProps = {
    actions,
    dayWidth,
    hourHeight,
    linkedArrowTargetRef,
    reduxData,
    row,
    rowMeta,
  };
  const view = { logMyTimeView, logTimeView, singleUserView, suvSingleDay };
  const { background, isWhole, hasEdge } = getProjectShading(props);
  const project = row.type === 'project' ? row.data : undefined;

  return (
    <div
      className={positioner}
      data-visible={!props.isColumnFetched}
      data-dark={isWhole || row.darkBackground}
      style={{ background }}
    >
      {hasEdge && project?.start_date && project.end_date && (
        <ProjectRowDates
          colIdx={colIdx}
          dayWidth={dayWidth}
          startDate={project.start_date}
          endDate={project.end_date}
        />
      )}
      {props.printMode && buildDayLines(props)}
      {rowMeta &&
        buildDayMarkers(
          { cellProps, rowMeta, cell, colIdx, numDays, dates, view },
          dates.fromDescriptor(colIdx, 0),
        )}
      {buildItems(props, cellProps)}
    </div>
  );
};

/** The schedule says something new with every rebuild of any cell; most cells then stay as they are. */
export default memo(CellContent);
