/*
 * Renders the schedule's own `MainCell` for consecutive weeks of one row, over an engine and a
 * store that the caller owns. The component subscribes to the engine, so a change there renders
 * the weeks again with the new cells. Row, column and cell are tied together by one key, and the
 * widths of the weeks follow from the days shown and the day width.
 */
import { useMemo, useRef, useSyncExternalStore } from 'react';
import { Provider } from 'react-redux';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { ProjectRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import { ScheduleContext, type ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import type { TestEngine } from '@/common/dunavo/testing/createTestEngine';
import { MONDAY } from '@/common/dunavo/testing/records';
import type { TestStore } from '@/common/store/testing/createTestStore';
import type { DateText } from '@/libs/types/dateText';
import { noop } from '@/libs/utils/noop';
import MainCell from '../Cell/MainCell/MainCell';
import type { GridActions } from '../types/GridActions';
import { ViewportContextProvider } from '../util/ViewportContext';
import { EMPTY_OBJECT } from '../Window/emptyCell';
import type { MainCellProps } from '../Window/renderers';
import { itemActions } from './entityItems';

/**
 * Handlers that do nothing are enough for a cell that is only drawn or pressed. The cast hides
 * that the other actions are absent, so a test that triggers one of them has to supply it through
 * `cell`.
 */
export const sampleCellActions = {
  ...itemActions,
  trackMouse: noop,
  onCellMouseDown: noop,
  onNonWorkDayClick: noop,
} as Partial<GridActions> as GridActions;

type SampleWeeksProps = {
  row: ScheduleRow;
  engine: TestEngine;
  store: TestStore;
  weeks?: number;
  height?: number;
  /**
   * Spread last over the props of every week. `dayWidth` and `hourHeight` are also read from it
   * for the context, and the former for the places of the weeks, so that all of them agree.
   */
  cell?: Partial<MainCellProps>;
  /** What else the schedule's context says. */
  view?: Partial<ScheduleContextValue>;
};

/** A project's row; its dates may be missing. */
export const makeProjectRow = (start_date: DateText | null, end_date: DateText | null) =>
  ({
    type: 'project',
    id: 'project-1',
    data: { project_id: 1, start_date, end_date },
    darkBackground: true,
  }) as ProjectRow;

/** Weeks of one row, from that of `MONDAY` on, as the grid's window places them. */
export const SampleWeeks = ({
  row,
  engine,
  store,
  weeks = 1,
  height = 160,
  cell,
  view,
}: SampleWeeksProps) => {
  const { dates, rowMetas, cells } = engine;
  // React compares the results of `getState` by identity: it has to return the same object until
  // something changes, or the component would render again and again.
  const state = useSyncExternalStore(engine.subscribe, engine.getState);
  const scrollWrapperRef = useRef<HTMLDivElement>(null);
  const boundaryRef = useRef<HTMLDivElement>(null);
  const linkedArrowTargetRef = useRef<SVGSVGElement>(null);
  const { dayWidth = 90, hourHeight = 16 } = cell ?? {};
  // Fewer days make narrower weeks: 5 at 90 pixels give 450. Pass a `view` that keeps its
  // identity, since a fresh object in each render rebuilds the context below.
  const numDays = view?.numDays ?? 7;

  // As in the schedule, every rebuild of any cell makes a new one.
  const context = useMemo(
    () =>
      ({
        ...{ boundaryRef, dates, dayWidth, hourHeight, numDays, rowMetas, scrollWrapperRef },
        cellsWrapper: state,
        ...{ printMode: false, singleUserView: false, suvSingleDay: null },
        ...{ logTimeView: false, logMyTimeView: false },
        ...view,
      }) as Partial<ScheduleContextValue> as ScheduleContextValue,
    [dates, dayWidth, hourHeight, numDays, rowMetas, state, view],
  );

  const firstColumn = dates.toDescriptor(MONDAY)[0];
  const width = numDays * dayWidth;
  return (
    <Provider store={store}>
      <ScheduleContext value={context}>
        <ViewportContextProvider>
          <div id="schedule-container" ref={scrollWrapperRef}>
            <div
              data-translate-y={0}
              style={{ position: 'relative', width: weeks * width, height, overflow: 'hidden' }}
            >
              {Array.from({ length: weeks }, (_, week) => {
                // One key, such as `project-1:12`, finds the cell in the engine and marks its
                // element. A week without a cell gets the shared `EMPTY_OBJECT`, whose identity
                // stays the same from render to render.
                const key = `${row.id}:${firstColumn + week}` as const;
                return (
                  <MainCell
                    key={key}
                    data-tavroid={key}
                    style={{
                      left: week * width,
                      width,
                      overflow: row.type === 'project' ? 'visible' : undefined,
                    }}
                    rowIdx={0}
                    rowGroupTop={0}
                    colIdx={firstColumn + week}
                    row={row}
                    rowMeta={rowMetas.get(row.id)}
                    cell={cells[key] ?? EMPTY_OBJECT}
                    dayWidth={dayWidth}
                    numDays={numDays}
                    hourHeight={hourHeight}
                    viewType={row.type === 'project' ? 'projects' : 'people'}
                    actions={sampleCellActions}
                    isColumnFetched
                    linkedArrowTargetRef={linkedArrowTargetRef}
                    {...cell}
                  />
                );
              })}
            </div>
          </div>
        </ViewportContextProvider>
      </ScheduleContext>
    </Provider>
  );
};
