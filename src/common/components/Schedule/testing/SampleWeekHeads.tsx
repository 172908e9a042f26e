/*
 * Renders the schedule's own `TopCell` for some weeks side by side. An engine, a store and a query
 * client are built once per mount and filled before the first head is drawn. The date picks the
 * first column, later heads count on from it, and each head looks up its cells in the engine by
 * that column.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { Provider } from 'react-redux';
import { Resources } from '@/common/api3/Resources';
import { ScheduleContext, type ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import { createTestEngine } from '@/common/dunavo/testing/createTestEngine';
import { loadProjectRows } from '@/common/dunavo/testing/loadProjectRows';
import { PERSON_ID } from '@/common/dunavo/testing/records';
import type { DataType, MilestoneEntity, ScheduleEntity } from '@/common/dunavo/types/entities';
import { createTestStore, type TestState } from '@/common/store/testing/createTestStore';
import type { DateText } from '@/libs/types/dateText';
import TopCell from '../Cell/TopCell/TopCell';
import { HEADER_HEIGHT } from '../styles/layout';
import type { GridActions } from '../types/GridActions';
import type { TopCellProps } from '../Window/renderers';

type SampleWeekHeadsProps = {
  /** In the first week. */
  date: DateText;
  numWeeks?: number;
  dayWidth?: number;
  /**
   * Shortens the week at both ends: [1, 1] leaves 5 days, which at 90 pixels make a head 450 wide.
   */
  hiddenDays?: [left: number, right: number];
  records?: Partial<Record<DataType, readonly ScheduleEntity[]>> & {
    milestone?: MilestoneEntity[];
  };
  state?: TestState;
  view?: Partial<ScheduleContextValue>;
  actions?: Partial<GridActions>;
  areCyclesActive?: boolean;
  /**
   * Spread last on each head, so a value here replaces the computed one in all of them.
   */
  changes?: Partial<TopCellProps>;
};

/** Heads of weeks in a row, over an engine and a store of their own. */
export const SampleWeekHeads = ({
  date,
  numWeeks = 1,
  dayWidth = 90,
  hiddenDays: [leftHiddenDays, rightHiddenDays] = [0, 0],
  records = {},
  state,
  view,
  actions,
  areCyclesActive = false,
  changes,
}: SampleWeekHeadsProps) => {
  const scrollWrapperRef = useRef<HTMLDivElement>(null);
  // The initialiser runs on the first render only, so new records, state or hidden days need a new
  // mount to reach the engine and the store.
  const [{ engine, store, queryClient }] = useState(() => {
    const engine = createTestEngine({ leftHiddenDays, rightHiddenDays });
    // Milestones are split off because they go in together with the project rows; the other types
    // follow in the order of their keys.
    const { milestone, ...others } = records;
    loadProjectRows(engine, { milestone });
    for (const [type, entities] of Object.entries(others)) {
      engine.load(type as DataType, entities);
    }
    // With an infinite stale time the flag set below counts as fresh, so reading it doesn't start
    // a request.
    const queryClient = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity } } });
    queryClient.setQueryData([Resources.LinearCyclesIntegrationConfig], {
      active: areCyclesActive,
    });
    return { engine, store: createTestStore(state), queryClient };
  });
  const { dates, cells } = engine;
  // The day within the week is dropped, so a date in the middle of a week still starts with that
  // week's head.
  const [firstCol] = dates.toDescriptor(date);
  const width = (7 - leftHiddenDays - rightHiddenDays) * dayWidth;

  const context = {
    dates,
    scrollWrapperRef,
    availableWidth: numWeeks * width,
    cellsWrapper: { cells },
    logMyTimeView: false,
    logTimeView: false,
    viewType: 'people',
    ...view,
  } as Partial<ScheduleContextValue> as ScheduleContextValue;

  return (
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <ScheduleContext value={context}>
          {/* Heads are for the mouse, as all of the grid's ground. */}
          <div
            ref={scrollWrapperRef}
            tabIndex={-1}
            style={{ position: 'relative', width: numWeeks * width, height: HEADER_HEIGHT }}
          >
            {Array.from({ length: numWeeks }, (_, index) => {
              // Used in both cell keys below. A missing top cell is replaced by an empty object,
              // while the person's logged time is passed on even if there is none.
              const colIdx = firstCol + index;
              return (
                <TopCell
                  key={colIdx}
                  rowIdx={0}
                  rowGroupTop={0}
                  colIdx={colIdx}
                  dayWidth={dayWidth}
                  totalHeight={0}
                  style={{ left: index * width, width }}
                  cell={cells._getCell(`top:${colIdx}`) ?? {}}
                  suvPersonCell={cells._getCell(`logged_time-${PERSON_ID}:${colIdx}`)}
                  actions={actions as GridActions}
                  disableTooltips={false}
                  {...changes}
                />
              );
            })}
          </div>
        </ScheduleContext>
      </QueryClientProvider>
    </Provider>
  );
};
