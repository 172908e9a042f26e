/*
 * Draws a working schedule grid over made-up people and tasks. `SampleGrid` prepares the engine,
 * the query client and the context, then renders `WindowOnGrid` beneath the providers, so that its
 * hooks run inside them. There `useWindow` gets the rows, the engine's cells and the simple cell
 * renderers, and the elements it returns are placed in the styled frame. Rows and engine records
 * are made apart from each other and agree only through the people's numbers, from 1 to
 * `numPeople`.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { Resources } from '@/common/api3/Resources';
import type { Timeframe } from '@/common/api3/timeframes';
import type { PersonRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import {
  ScheduleContext,
  type ScheduleContextValue,
  useScheduleContext,
} from '@/common/dunavo/ScheduleContext';
import { createTestEngine, makePerson } from '@/common/dunavo/testing/createTestEngine';
import { MONDAY, makeTask } from '@/common/dunavo/testing/records';
import { getNumVisibleWeeks } from '@/common/dunavo/view/getNumVisibleWeeks';
import type { DateText } from '@/libs/types/dateText';
import { noop } from '@/libs/utils/noop';
import { Content, ContentWrapper, GridContainer, ScrollWrapper, StickyTop } from '../styles/frame';
import { SIDE_COLUMN_WIDTH } from '../styles/layout';
import { PinTarget } from '../styles/PinTarget';
import { PlaceholderRow, RowGroup, SideCellShadowLayer } from '../styles/rows';
import type { GridActions } from '../types/GridActions';
import { ViewportContextProvider } from '../util/ViewportContext';
import type { MainCellProps, SideCellProps, TopCellProps } from '../Window/renderers';
import { useWindow } from '../Window/useWindow';
import type { ScheduleWindow, WindowOptions } from '../Window/windowOptions';
import { corner, sampleItem, sideCell, topCell } from './sampleGrid.css';

/**
 * Shared by the context, the background and the heads, so that a week has the same days in all
 * three.
 */
const NUM_DAYS = 7;
const MONTH_DAY_WIDTH = 27;
const COLORS = ['#3451b2', '#067a6f', '#a15c07', '#8145b5', '#d24023'];
const NAMES = ['Ada Moreau', 'Ben Okafor', 'Chloe Lindqvist', 'Dario Conti', 'Emi Tanaka'];

/** Some people with a task in every week; each third has a long day in some of them. */
const createSampleEngine = (numPeople: number, numVisibleWeeks: number, hourHeight: number) => {
  // Starts at 1 to match `people_id` in the rows that `WindowOnGrid` makes.
  const ids = Array.from({ length: numPeople }, (_, index) => index + 1);
  const people = Object.fromEntries(ids.map((id) => [id, makePerson()]));
  const engine = createTestEngine({ people, numVisibleWeeks, hourHeight });
  const tasks = ids.flatMap((id) =>
    Array.from({ length: 30 }, (_, week) => {
      // Weeks run from 10 before `MONDAY` to 19 after it, and `id % 3` moves the start by up to
      // two days. For id 4 and week 12 that is 7 * 2 + 1 = 15 days after `MONDAY`.
      const start = engine.dates.addDays(MONDAY, 7 * (week - 10) + (id % 3));
      // The end falls one or two days after the start. Hours lie between 2 and 6, apart from the
      // long days of 12: person 3 has 12 in week 6, and 2 + (13 % 5) = 5 in week 7.
      return makeTask(`${id}-${week}`, {
        people_ids: [id],
        start_date: start,
        end_date: engine.dates.addDays(start, 1 + ((id + week) % 2)),
        hours: id % 3 === 0 && week % 6 === 0 ? 12 : 2 + ((id * 2 + week) % 5),
      });
    }),
  );
  engine.load('task', tasks, { lazyProcessing: true });
  return engine;
};

/**
 * Items count `x` and `w` in days, `y` and `h` in hours. With 90 pixels a day and 8 an hour, x 1,
 * w 2, y 0 and h 4 give left 92, top 1, width 177 and height 30, so neighbours don't touch.
 * `parseInt` stops at the dash of an id such as `3-12` and gives 3, so the tasks of one person
 * share a colour.
 */
const MainCell = ({ cell, dayWidth, hourHeight, style, ...props }: MainCellProps) => (
  <div
    data-tavroid={props['data-tavroid']}
    style={{ position: 'absolute', top: 0, height: '100%', ...style }}
  >
    {cell.items?.map(({ key, x, w, y = 0, h = 0, entityId }) => (
      <div
        key={key}
        className={sampleItem}
        style={{
          left: x * dayWidth + 2,
          top: y * hourHeight + 1,
          width: w * dayWidth - 3,
          height: h * hourHeight - 2,
          background: COLORS[Number.parseInt(String(entityId), 10) % COLORS.length],
        }}
      >
        {h} h
      </div>
    ))}
  </div>
);

const SideCell = ({ row, rowHeight, style }: SideCellProps) => (
  <div className={sideCell} style={style} data-row-height={rowHeight}>
    {row.type === 'person' && row.data.name}
  </div>
);

const TopCell = ({ colIdx, dayWidth, style }: TopCellProps) => {
  const { dates } = useScheduleContext();
  return (
    <div className={topCell} style={style} data-tavroid={`top:${colIdx}`}>
      {Array.from({ length: NUM_DAYS }, (_, day) => {
        const date = dates.fromDescriptor(colIdx, day);
        return (
          <span key={date} style={{ width: dayWidth }}>
            {dayWidth > MONTH_DAY_WIDTH && dates.toDayString(date)} {dates.extractDay(date)}
          </span>
        );
      })}
    </div>
  );
};

type GridProps = {
  numPeople?: number;
  width?: number;
  height?: number;
  dayWidth?: number;
  hourHeight?: number;
  /** What else the schedule's context says. */
  view?: Partial<ScheduleContextValue>;
  /**
   * Spread last into the argument of `useWindow`, so an entry replaces the whole value: an own
   * `renderers` isn't merged with the sample ones.
   */
  options?: Partial<WindowOptions>;
  onWindow?: (scheduleWindow: ScheduleWindow) => void;
  /** Else the elements are built but not placed, as in the timer. */
  isPlaced?: boolean;
  /** Of the first week in sight, if not of the one that the tests look at. */
  firstDay?: DateText;
  /** Of the company's issue tracker, drawn while their flag is on. */
  cycles?: readonly Timeframe[];
};

/**
 * `SampleGrid` hands on its props without its defaults, so those for people, width and height here
 * have to equal the ones there.
 */
const WindowOnGrid = ({
  numPeople = 20,
  width = 900,
  height = 420,
  isPlaced = true,
  onWindow = noop,
  options,
  engine,
  context,
}: GridProps & {
  engine: ReturnType<typeof createTestEngine>;
  context: ScheduleContextValue;
}) => {
  const rows = useMemo(
    () =>
      Array.from({ length: numPeople }, (_, index) => {
        const id = `person-${index + 1}`;
        // Names repeat after five people: person 6 is called the same as person 1, so tell rows
        // apart by id.
        const data = { name: NAMES[index % NAMES.length], people_id: index + 1 };
        return { type: 'person', id, key: id, data, darkBackground: false } as PersonRow;
      }),
    [numPeople],
  );
  // The window flips this through the `animations` callbacks, and the scroll wrapper receives the
  // opposite as `disableAnimation`.
  const [hasAnimations, setHasAnimations] = useState(true);
  const [disableTooltips, draggedRowGroupRef, linkedArrowTargetRef] = [
    useRef(false),
    useRef<HTMLDivElement>(null),
    useRef<SVGSVGElement>(null),
  ];

  const scheduleWindow = useWindow({
    containerWidth: width,
    containerHeight: height,
    containerY: 0,
    rows,
    rowMetas: engine.rowMetas,
    cells: engine.cells,
    renderers: {
      rowGroup: RowGroup,
      placeholderRow: PlaceholderRow,
      pinTarget: PinTarget,
      main: MainCell,
      side: isPlaced && SideCell,
      top: TopCell,
    },
    actions: { scrollToCol: noop } as Partial<GridActions> as GridActions,
    helpers: { isColumnFetched: () => true },
    animations: {
      enable: () => setHasAnimations(true),
      disable: () => setHasAnimations(false),
    },
    disableTooltips,
    draggedRowGroupRef,
    linkedArrowTargetRef,
    ...options,
  });
  // Without a dependency list this runs after every render, and it stands before the early return,
  // so the callback gets the latest window even when nothing is placed. A callback that sets new
  // state each time would keep the grid rendering without end.
  useEffect(() => onWindow(scheduleWindow));
  if (!isPlaced) return null;

  const { dayWidth } = context;
  const { elements, totalHeight, totalWidth } = scheduleWindow;
  return (
    <ScrollWrapper
      ref={context.scrollWrapperRef as React.RefObject<HTMLDivElement | null>}
      headerHeight={0}
      dayWidth={dayWidth}
      disableAnimation={!hasAnimations}
      data-testid="scroll"
      style={{ isolation: 'isolate' }}
    >
      <Content style={{ width: totalWidth + SIDE_COLUMN_WIDTH }}>
        <StickyTop style={{ background: 'white' }}>
          <Content style={{ left: SIDE_COLUMN_WIDTH, width: totalWidth, height: 0 }}>
            {elements.top}
          </Content>
          <div className={corner} />
        </StickyTop>
        <GridContainer
          dayWidth={dayWidth}
          numDays={NUM_DAYS}
          style={{ width: totalWidth, height: totalHeight }}
        />
        <ContentWrapper height={totalHeight} scrollbarSize={0}>
          {elements.main}
        </ContentWrapper>
      </Content>
    </ScrollWrapper>
  );
};

/** A schedule grid at work, with people of its own. */
export const SampleGrid = (props: GridProps) => {
  const { numPeople = 20, width = 900, height = 420, dayWidth = 90, hourHeight = 8 } = props;
  const scrollWrapperRef = useRef<HTMLDivElement>(null);
  // Read ahead of the context because the number of visible weeks, and with it the engine, depends
  // on it.
  const singleUserView = Boolean(props.view?.singleUserView);
  const numVisibleWeeks = getNumVisibleWeeks(
    { singleUserView, numDays: NUM_DAYS, dayWidth },
    width,
  );
  // Built on the first render only. Later changes to the people, the width or the hour height
  // don't reach this engine; mount the grid anew, say with another `key`, to apply them.
  const [engine] = useState(() => createSampleEngine(numPeople, numVisibleWeeks, hourHeight));
  // Begins 50 columns before that of the first week, which is half of the 100 in `numCols`.
  const [baseColOffset, setBaseColOffset] = useState(
    () => engine.dates.toDescriptor(props.firstDay ?? MONDAY)[0] - 50,
  );
  const [numCols, setNumCols] = useState(100);
  const [queryClient] = useState(() => {
    // Data set by hand never goes stale with this setting, so a query that mounts on it doesn't
    // fetch.
    const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity } } });
    const { cycles } = props;
    client.setQueryData([Resources.LinearCyclesIntegrationConfig], { active: !!cycles });
    // Null counts as data, whereas the client ignores an update with undefined and the query would
    // be left empty.
    client.setQueryData([Resources.Timeframes], cycles ?? null);
    return client;
  });

  // `view` comes last and wins. A `dayWidth` in it changes what is drawn, but the number of
  // visible weeks is still worked out from the prop.
  const context = {
    scrollWrapperRef,
    baseColOffset,
    setBaseColOffset,
    numCols,
    setNumCols,
    numDays: NUM_DAYS,
    dayWidth,
    hourHeight,
    dates: engine.dates,
    scrollbarSize: 0,
    singleUserView: false,
    suvPersonId: null,
    suvWeek: 0,
    logMyTimeView: false,
    logTimeViewType: false,
    printMode: false,
    viewType: 'people',
    timeRange: { disabled: true },
    timeRangeSettings: { insightsPreferredUnit: 'hours' },
    ...props.view,
  } as Partial<ScheduleContextValue> as ScheduleContextValue;

  return (
    <QueryClientProvider client={queryClient}>
      <ScheduleContext value={context}>
        <ViewportContextProvider>
          <SampleFrame width={width} height={height}>
            <WindowOnGrid {...props} engine={engine} context={context} />
          </SampleFrame>
        </ViewportContextProvider>
      </ScheduleContext>
    </QueryClientProvider>
  );
};

type FrameProps = { width: number; height: number; children: ReactNode };

/** The pieces take their height from the window; here it is the frame's. */
const SampleFrame = ({ width, height, children }: FrameProps) => (
  <div
    style={{
      position: 'relative',
      width,
      height,
      overflow: 'hidden',
      ...{ '--screen-height': `${height}px` },
    }}
  >
    {children}
    <SideCellShadowLayer />
  </div>
);
