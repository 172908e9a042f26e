import type { ReactNode } from 'react';
import { CyclesOnDemand } from '../Cycles/CyclesOnDemand';
import { EMPTY_OBJECT } from './emptyCell';
import type { ColRange } from './useWindowRanges';
import type { WindowContext, WindowOptions } from './windowOptions';

/** Heads are cheap, and stay in sight however fast the user scrolls. */
const HEADER_COL_OVERSCAN = 8;

type TopRowInputs = ColRange &
  Pick<WindowOptions, 'actions' | 'cells' | 'disableTooltips' | 'renderers' | 'renderersConfig'> &
  Pick<
    WindowContext,
    | 'baseColOffset'
    | 'numCols'
    | 'numDays'
    | 'dayWidth'
    | 'dates'
    | 'timeRange'
    | 'logMyTimeView'
    | 'suvPersonId'
  > & {
    /** Of all rows. */
    totalHeight: number;
    /** Of the company's issue tracker. */
    showCycles: boolean;
  };

/** Where the time range begins, unless that week has its head already. */
const findFarTimeRange = ({ timeRange, dates }: TopRowInputs, first: number, end: number) => {
  if (timeRange.disabled || !timeRange.start_date) return [];
  const [column] = dates.toDescriptor(timeRange.start_date);
  return column < first || column >= end ? [column] : [];
};

const buildCycles = ({ dates, baseColOffset, numCols, ...inputs }: TopRowInputs, first: number) => (
  <CyclesOnDemand
    key="cycles"
    offset={inputs.numDays * inputs.dayWidth * (first - baseColOffset)}
    startDate={dates.fromDescriptor(first, 0)}
    endDate={dates.fromDescriptor(first + numCols, 0)}
  />
);

/** The heads of the weeks in sight, with what lies above them. */
export const buildTopRow = (inputs: TopRowInputs): ReactNode[] => {
  const { cells, dayWidth, baseColOffset, numCols, suvPersonId, renderers } = inputs;
  const { pinTarget: PinTarget, top: TopCell } = renderers;
  const colWidth = inputs.numDays * dayWidth;
  const first = Math.max(baseColOffset, inputs.colStart - HEADER_COL_OVERSCAN);
  const end = Math.min(inputs.colStop + HEADER_COL_OVERSCAN, baseColOffset + numCols);

  const buildTopCell = (colIdx: number) => {
    const key = `top:${colIdx}` as const;
    const hasPersonCell = inputs.logMyTimeView && suvPersonId !== null;
    return (
      <TopCell
        key={key}
        rowIdx={0}
        rowGroupTop={0}
        colIdx={colIdx}
        dayWidth={dayWidth}
        totalHeight={inputs.totalHeight}
        style={{ left: colWidth * (colIdx - baseColOffset), width: colWidth }}
        cell={cells[key] ?? EMPTY_OBJECT}
        actions={inputs.actions}
        disableTooltips={inputs.disableTooltips.current}
        suvPersonCell={hasPersonCell ? cells[`logged_time-${suvPersonId}:${colIdx}`] : undefined}
      />
    );
  };

  const columns = Array.from({ length: Math.max(0, end - first) }, (_, index) => first + index);
  return [
    <PinTarget
      key="pin-target-left"
      className="pin-target-left"
      isSideMenuDisplayed={inputs.renderersConfig?.pinTarget?.isSideMenuDisplayed}
    />,
    <PinTarget key="pin-target-right" className="pin-target-right" />,
    ...(inputs.showCycles ? [buildCycles(inputs, first)] : []),
    ...[...columns, ...findFarTimeRange(inputs, first, end)].map(buildTopCell),
  ];
};
