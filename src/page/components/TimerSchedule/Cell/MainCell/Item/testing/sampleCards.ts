import { itemRecords } from '@/common/components/Schedule/testing/entityItems';
import { makeLoggedTime, makeTask } from '@/common/dunavo/testing/records';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import type { LoggedTimeEntity, TaskReference } from '@/common/dunavo/types/entities';
import type { EntryTimer } from '@/common/dunavo/util/timerEntries';
import type { TasksState } from '@/common/state/tasks';
import { asyncNoop, noop } from '@/libs/utils/noop';
import type { ActiveTimer } from '@/page/hooks/ActiveTimerContext';
import type { TimerCardActions, TimerCardProps } from '../TimerCardProps';

type CardItem = CellItemOf<'loggedTime'>;

export const cardRecords: TimerCardProps['reduxData'] = {
  ...itemRecords,
  projects: {
    1: { project_name: 'Website relaunch', client_name: 'Alder Books', color: '2e5fe8', active: 1 },
    2: {
      project_name: 'Audio guide',
      client_name: 'Northfield Museum',
      color: '067a6f',
      active: 1,
    },
    3: { project_name: 'Studio', client_name: 'No Client', color: '344765', active: 1 },
    4: { project_name: 'Brand refresh', client_name: 'Copper Kettle', color: 'ffb224', active: 1 },
  },
  timersList: [],
};

/** The store's tasks that the cards are of. */
export const cardTasks: TasksState = {
  tasks: {
    11: makeTask('11', { hours: 4 }),
    12: makeTask('12', { hours: 2 }),
    13: makeTask('13', { hours: 1 }),
  },
  fetchedRootIds: {},
  splitting: {},
  isLoading: false,
};

export const cardActions: TimerCardActions = {
  getOverrideCursor: () => 'pointer',
  trackHoveredItem: noop,
  onItemClick: noop,
  setFocusedTimer: noop,
  toToday: noop,
};

const HEIGHT = 1.5;

/** A card of the day view; `position` counts the cards above it. */
const placeCard = (entity: CardItem['entity'], position: number): CardItem => ({
  type: 'loggedTime',
  cellKey: 'logged_time-7:0',
  key: `loggedTime:${entity.logged_time_id}`,
  entityId: entity.logged_time_id,
  entity,
  isTaskReference: entity.isTaskReference,
  isInLockPeriod: entity.isInLockPeriod,
  x: 0,
  w: 1,
  y: position * HEIGHT,
  h: HEIGHT,
  isStart: true,
  isEnd: true,
});

export const makeEntryCard = (
  id: string,
  fields: Partial<LoggedTimeEntity> = {},
  position = 0,
): CardItem => placeCard(makeLoggedTime(id, fields), position);

/** A task that is offered for logging. */
export const makeReferenceCard = (
  task_id: string,
  fields: Partial<TaskReference> = {},
  position = 0,
): CardItem => {
  const { date, hours, project_id, phase_id, billable, people_id } = makeLoggedTime('');
  const own = { date, hours, project_id, phase_id, billable, people_id, task_id, start_time: '' };
  const entity: TaskReference = {
    ...own,
    logged_time_id: `ref-${task_id}`,
    task_name: '',
    reference_date: date,
    start_date: date,
    end_date: date,
    isTaskReference: true,
    ...fields,
  };
  return placeCard(entity, position);
};

/** Of an hour, unless the fields say otherwise. */
export const makeEntryTimer = (
  loggedTime: Partial<LoggedTimeEntity>,
  fields: Partial<EntryTimer> = {},
): EntryTimer => ({
  _id: 'timer',
  active: false,
  start_timestamp: 3_600_000,
  end_timestamp: 7_200_000,
  external_meta: { id: loggedTime.logged_time_id ?? '', account_id: 1, loggedTime },
  ...fields,
});

export const idleTimer: ActiveTimer = {
  activeTimer: undefined,
  activeMs: 0,
  startTimer: asyncNoop,
  stopTimer: noop,
  getActiveTimerForLoggedTime: () => undefined,
  settledCommands: 0,
};
