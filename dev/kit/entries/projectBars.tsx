import { type ReactNode, useLayoutEffect, useReducer, useRef } from 'react';
import { Provider } from 'react-redux';
import buildItem from '@/common/components/Schedule/Cell/MainCell/buildItem';
import type { CellProps } from '@/common/components/Schedule/Cell/MainCell/ItemProps';
import { PinTarget } from '@/common/components/Schedule/styles/PinTarget';
import {
  getBarRecords,
  loadBarColors,
  makeMilestoneItem,
  makePhaseItem,
  makeTimeRangeItem,
  PROJECT_IDS,
} from '@/common/components/Schedule/testing/barItems';
import { itemActions } from '@/common/components/Schedule/testing/entityItems';
import type { ScheduleActions } from '@/common/components/Schedule/types/ScheduleActions';
import type { CellItem } from '@/common/dunavo/types/cell';
import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import { datesCreator } from '@/libs/dates/datesCreator';
import { ProjectStatus } from '@/libs/types/project';
import type { Entry } from '../Entry';
import { ScheduleFrame } from '../ScheduleFrame';

const store = createCompanyStore('Olivia');
const reduxData = getBarRecords(store.getState());
const dates = datesCreator({ mondayStart: true, leftHiddenDays: 0, rightHiddenDays: 0 });
loadBarColors();

const { draft, tentative, confirmed } = PROJECT_IDS;

type RowProps = {
  items: CellItem[];
  dayWidth?: number;
  hourHeight?: number;
  height: number;
  /** In px, how far the weeks are scrolled. */
  scrolled?: number;
  canEdit?: boolean;
  isHeader?: boolean;
};

/** A project's row, or the header with a time range, in the middle of the grid. */
const Row = ({
  items,
  dayWidth = 90,
  hourHeight = 16,
  height,
  scrolled = 0,
  canEdit = true,
  isHeader,
}: RowProps): ReactNode => {
  const [pressed, press] = useReducer((_: string, text: string) => text, '');
  const scrollWrapperRef = useRef<HTMLDivElement>(null);
  const wrapperRef = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    scrollWrapperRef.current?.scrollTo({ left: scrolled });
  }, [scrolled]);

  const actions = {
    ...itemActions,
    isItemEditable: () => canEdit,
    setDragItem: (drag) => press(`Picked up ${drag && 'item' in drag && drag.item.key}`),
    onItemResizeStart: (item, side) => press(`Resizing ${item.key} at ${side}`),
    scrollToCol: (colIdx) =>
      press(`Scrolled to week ${colIdx - dates.toDescriptor('2024-03-06')[0]}`),
    onTimeRangeRemove: () => press('Removed the range'),
  } as Partial<ScheduleActions> as ScheduleActions;
  const cell: CellProps = { actions, dayWidth, hourHeight, reduxData, totalHeight: height - 53 };
  const view = { wrapperRef, scrollWrapperRef, singleUserView: true, dates };

  return (
    <Provider store={store}>
      <div ref={scrollWrapperRef} style={{ height, overflowX: 'auto', overflowY: 'hidden' }}>
        <div style={{ position: 'relative', width: 14 * dayWidth, height: isHeader ? 53 : height }}>
          {isHeader ? (
            <>
              <PinTarget className="pin-target-left" isSideMenuDisplayed />
              <PinTarget className="pin-target-right" />
            </>
          ) : (
            <PinTarget className="pin-target" isSideMenuDisplayed />
          )}
          {/* biome-ignore lint/a11y/noStaticElementInteractions: stands for the cell */}
          <div
            ref={wrapperRef}
            style={{
              ...{ position: 'absolute', top: 0, left: 0, width: 7 * dayWidth, height: '100%' },
              background: isHeader ? undefined : 'rgba(210, 210, 210, 0.3)',
            }}
            onMouseDown={() => press('Pressed the cell')}
          >
            {items.map((item) => buildItem(cell, item, view))}
          </div>
        </div>
      </div>
      <output style={{ position: 'absolute', right: 4, bottom: 2, fontSize: 11 }}>{pressed}</output>
    </Provider>
  );
};

const draw = (props: RowProps, width = 640) => (
  <ScheduleFrame key={`${props.scrolled}`} width={width} height={props.height}>
    <Row {...props} />
  </ScheduleFrame>
);

const LONG = 'All pages of the autumn catalogue are with the printer';

const MILESTONES = [
  makeMilestoneItem({ project_id: confirmed }, { key: 'confirmed' }),
  makeMilestoneItem({ project_id: tentative, name: 'Rehearsal' }, { key: 'tentative', x: 3, y: 0 }),
  makeMilestoneItem({ project_id: draft, name: 'Opening night' }, { key: 'draft', y: 1 }),
  makeMilestoneItem({ visibleLength: 1, name: LONG }, { key: 'long', x: 3, y: 1 }),
  makeMilestoneItem({ visibleLength: 1, name: 'Launch' }, { key: 'last', x: 4, y: 1 }),
];

const PHASES = [
  makePhaseItem({}, { key: 'confirmed' }),
  makePhaseItem(
    { status: ProjectStatus.Tentative, color: '067a6f', phase_name: 'Research' },
    { key: 'tentative', y: 1 },
  ),
  makePhaseItem(
    { status: ProjectStatus.Draft, color: 'd24023', phase_name: 'Clean-up' },
    { key: 'draft', y: 2 },
  ),
  makePhaseItem(
    { active: false, phase_name: 'Site visit', visibleLength: 2 },
    { key: 'archived', x: 5, y: 0 },
  ),
  makePhaseItem({ visibleLength: 1, length: 1, phase_name: LONG }, { key: 'day', x: 5, y: 1 }),
];

const MIXED = [
  makePhaseItem({ visibleLength: 9, length: 11, phase_name: 'First templates and texts' }),
  makeMilestoneItem({ visibleLength: 4, name: 'Two weeks of rehearsals' }, { y: 1 }),
  makePhaseItem({ visibleLength: 1, length: 1 }, { key: 'short', x: 6, y: 2 }),
];

const RANGE = [makeTimeRangeItem({}, { x: 2 })];

export default {
  title: 'Milestones, phases, time range',
  group: 'Schedule',
  isAlwaysLight: true,
  overflowsBecause: 'the grid is scrolled, and cuts off long names',
  states: {
    milestones: draw({ items: MILESTONES, height: 96 }),
    phases: draw({ items: PHASES, height: 124 }),
    'low rows': draw({ items: [...PHASES], hourHeight: 8, height: 104 }),
    'in the month view': draw({ items: MIXED, dayWidth: 27, height: 124 }, 380),
    'begun out of sight': draw({ items: MIXED, height: 124, scrolled: 120 }),
    'begun out of sight, low rows': draw({
      items: MIXED,
      hourHeight: 8,
      height: 104,
      scrolled: 120,
    }),
    'a time range': draw({
      items: [makeTimeRangeItem({ visibleLength: 4 }, { x: 2 })],
      height: 120,
      isHeader: true,
    }),
    'a time range out of sight': [
      draw({ items: RANGE, height: 120, isHeader: true, scrolled: 300 }, 300),
      draw({ items: [makeTimeRangeItem({}, { x: 5 })], height: 120, isHeader: true }, 300),
    ],
  },
} satisfies Entry;
