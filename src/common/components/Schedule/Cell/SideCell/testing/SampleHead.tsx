import { Provider } from 'react-redux';
import { MemoryRouter } from 'react-router';
import { TAGS_LOAD_FINISH } from '@/common/actions/tags/actionTypes';
import type { InsightsEntry } from '@/common/dunavo/Data/insights/createInsightsEntry';
import {
  createPersonRow,
  type ScheduleRow,
} from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import { ScheduleContext, type ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import type { Cell } from '@/common/dunavo/types/cell';
import { getPeopleMap } from '@/common/selectors/people/people';
import { getProjectsMap } from '@/common/selectors/projects/projects';
import type { ReduxState } from '@/common/state/reduxState';
import { type AppStore, createReduxStore } from '@/common/store/createReduxStore';
import { sharedReducers } from '@/common/store/sharedReducers';
import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import { noop } from '@/libs/utils/noop';
import { makeCompany } from '../../../../../../../dev/service/company/makeCompany';
import type { GridActions } from '../../../types/GridActions';
import type { SideCellProps } from '../../../Window/renderers';
import SideCell from '../SideCell';

type Figures = Partial<InsightsEntry>;
type TimeRange = {
  loadState: string;
  insights: {
    byPerson: Record<number, Figures>;
    byProject: Record<number, Record<number, Figures>>;
  };
};

type StoreOptions = Parameters<typeof createCompanyStore>[1] & {
  firstName?: string;
  timeRange?: TimeRange;
  state?: Partial<ReduxState>;
};

export type HeadStore = AppStore<ReduxState>;

/** The store of a company whose host also works out the figures of a time range. */
export const createHeadStore = ({
  firstName = 'Olivia',
  timeRange = { loadState: 'INITIAL', insights: { byPerson: {}, byProject: {} } },
  state,
  ...company
}: StoreOptions = {}): HeadStore => {
  const store = createReduxStore<ReduxState & { timeRange: TimeRange }>(
    { ...sharedReducers, timeRange: (slice = timeRange) => slice } as never,
    { ...createCompanyStore(firstName, company).getState(), ...state },
  );
  store.dispatch({ type: TAGS_LOAD_FINISH, tags: makeCompany('2024-03-13').tags });
  return store as unknown as HeadStore;
};

type RowOptions = { personId?: number; projectId?: number } & Partial<
  Pick<Extract<ScheduleRow, { type: 'project' }>, 'isCollapsed' | 'numActivePeople'>
>;

/** A person, a person of a project, or a project. */
export const createHeadRow = (
  store: HeadStore,
  { personId, projectId, ...projectRow }: RowOptions,
): ScheduleRow => {
  const state = store.getState();
  if (personId) {
    const person = getPeopleMap(state)[personId];
    if (!person) throw new Error(`No person ${personId}`);
    return createPersonRow(person, false, projectId);
  }
  const project = projectId ? getProjectsMap(state)[projectId] : undefined;
  if (!project) throw new Error(`No project ${projectId}`);
  const numTotalPeople = project.all_people_ids.length;
  return {
    type: 'project',
    id: `project-${projectId}`,
    data: project,
    darkBackground: true,
    isCollapsed: false,
    numActivePeople: numTotalPeople,
    numTotalPeople,
    ...projectRow,
  };
};

/** Today's week of somebody with a status today. */
export const createWeekWithStatus = (status_name: string, color = 'ffb224'): Cell =>
  ({
    items: [{ type: 'status', x: 2, entity: { status_id: 1, status_name, color } }],
  }) as unknown as Cell;

type SampleHeadProps = Partial<Omit<SideCellProps, 'actions' | 'row'>> &
  RowOptions & {
    store: HeadStore;
    actions?: Partial<GridActions>;
  };

const ALL_ACTIONS = { setDragItem: noop, showSidebarMenu: noop, showProjectModal: noop };

/** The head of a row, at the left of where its weeks would be. */
export const SampleHead = ({
  store,
  personId,
  projectId,
  isCollapsed,
  numActivePeople,
  actions,
  rowHeight = 104,
  ...rest
}: SampleHeadProps) => {
  const counts = { ...(numActivePeople !== undefined && { numActivePeople }) };
  return (
    <Provider store={store as never}>
      <MemoryRouter>
        <ScheduleContext value={{ timeRange: { disabled: true } } as ScheduleContextValue}>
          <div style={{ paddingLeft: 'var(--side-width, 260px)', paddingTop: 1 }}>
            <SideCell
              row={createHeadRow(store, { personId, projectId, isCollapsed, ...counts })}
              style={{ height: rowHeight }}
              rowHeight={rowHeight}
              rowGroupTop={0}
              hourHeight={13}
              actions={{ ...ALL_ACTIONS, ...actions } as GridActions}
              dayOfWeek={2}
              logTimeView={false}
              timeRangeSettings={{ insightsPreferredUnit: 'hours' }}
              {...rest}
            />
          </div>
        </ScheduleContext>
      </MemoryRouter>
    </Provider>
  );
};
