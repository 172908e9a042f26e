/*
 * Builds the records, host stub and items that stand in for a real schedule around a grid item.
 * Each item builder passes `fields` to a record factory to shape the entity, then lays `placing`
 * over `ONE_DAY` and the item's own keys, so `placing` has the last word on the item.
 * `itemRecords` is what the store is to hold, `itemActions` answers for the host, and
 * `loadItemColors` has to run before drawing where colours must be there from the start.
 */
import { createPersonRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import {
  makeLoggedTime,
  makeStatus,
  makeTask,
  makeTimeoff,
  PERSON_ID,
} from '@/common/dunavo/testing/records';
import type { CellItem, CellItemOf } from '@/common/dunavo/types/cell';
import type {
  LoggedTimeEntity,
  StatusEntity,
  TaskEntity,
  TimeoffEntity,
} from '@/common/dunavo/types/entities';
import { cellColorsCache } from '@/common/lib/cellColors/cache/cellColorsCache';
import { generateColors } from '@/common/lib/cellColors/worker/cellColors';
import { AccountType } from '@/libs/constants/accounts';
import { TaskEditMode } from '@/libs/constants/tasks';
import type { EnrichedPerson } from '@/libs/types/person';
import { asyncNoop, noop } from '@/libs/utils/noop';

/** What items read of the store: a running project (1), an archived one (2), no active filter. */
export const itemRecords = {
  user: { account_tid: AccountType.Admin, account_id: 1, timeoff_approvals: true, prefs: {} },
  projects: {
    1: { project_name: 'Website relaunch', client_name: 'Alder Books', color: '2e5fe8', active: 1 },
    2: { project_name: 'Audio guide', client_name: 'No Client', color: '067a6f', active: 0 },
  },
  phases: {
    5: { phase_id: 5, phase_name: 'Design', active: 1 },
    6: { phase_id: 6, phase_name: 'Research', active: 0 },
  },
  timeoffTypes: {
    1: { timeoff_type_id: 1, timeoff_type_name: 'Vacation', color: '32c75a', active: 1 as const },
    2: { timeoff_type_id: 2, timeoff_type_name: 'Jury duty', color: '32c75a', active: 0 as const },
  },
  filters: [] as object[],
  filteredEntities: {
    task: new Set<string>(),
    timeoff: new Set<string>(),
    loggedTime: new Set<string>(),
  },
};

/** The boxes of the running project's tasks then show at once. */
export const loadItemColors = () => {
  // The same text is the cache key and the input of the colours, so it must stay exactly as the
  // project record has it. The archived project's colour isn't put in.
  const { color } = itemRecords.projects[1];
  cellColorsCache.set(color, generateColors(color));
};

/** A host that allows everything; the item with the key "selected" is selected. */
export const itemActions = {
  actionMode: TaskEditMode.ADD_EDIT,
  linkInfo: null as { base: CellItem } | null,
  getOverrideCursor: () => undefined,
  // The builders use the item's type as its key, so a selected task is `makeTaskItem({}, { key:
  // 'selected' })`.
  isItemSelected: ({ key }: CellItem) => key === 'selected',
  trackHoveredItem: noop,
  setDragItem: noop,
  isItemEditable: () => true,
  hideResize: () => false,
  onItemResizeStart: noop,
  logTime: asyncNoop,
  onItemClick: noop,
  isItemTooltipEnabled: () => true,
  linkDelete: noop,
};

/**
 * Made once when the module loads and shared by its importers, so a change to it would show in the
 * others too. The cast is needed because a person has more fields than the two given here.
 */
export const personRow = createPersonRow(
  { people_id: PERSON_ID, name: 'Ines Marlow' } as EnrichedPerson,
  false,
);

/**
 * Column 0, one column wide and 2 high, which fits the two hours of the default records. With both
 * `isStart` and `isEnd` true, this one box is the whole item.
 */
const ONE_DAY = {
  cellKey: 'person-7:0',
  x: 0,
  w: 1,
  y: 0,
  h: 2,
  isStart: true,
  isEnd: true,
} as const;

/** Two hours of one day. */
export const makeTaskItem = (
  fields: Partial<TaskEntity> = {},
  placing: Partial<CellItemOf<'task'>> = {},
): CellItemOf<'task'> => {
  // `hours: 4` in `fields` changes the entity, but the box stays 2 high; a matching box also needs
  // `h: 4` in `placing`.
  const entity = makeTask('a', { name: 'Page templates', hours: 2, ...fields });
  // The id is read back from the entity, so a `task_id` in `fields` reaches the item too.
  return { ...ONE_DAY, key: 'task', type: 'task', entityId: entity.task_id, entity, ...placing };
};

/** Two hours of one day, unless the fields make it a full day. */
export const makeTimeoffItem = (
  fields: Partial<TimeoffEntity> = {},
  placing: Partial<CellItemOf<'timeoff'>> = {},
): CellItemOf<'timeoff'> => {
  const entity = makeTimeoff(3, { full_day: 0, hours: 2, ...fields });
  // The id is the number given to `makeTimeoff`, not read back from the entity; another one has to
  // come through `placing`.
  return { ...ONE_DAY, key: 'timeoff', type: 'timeoff', entityId: 3, entity, ...placing };
};

/** An entry of two hours. */
export const makeLoggedTimeItem = (
  fields: Partial<LoggedTimeEntity> = {},
  placing: Partial<CellItemOf<'loggedTime'>> = {},
): CellItemOf<'loggedTime'> => {
  const entity = makeLoggedTime('entry', { task_name: 'Page templates', ...fields });
  // Unlike the other builders, this one takes the height from the entity: `hours: 3` gives `h: 3`,
  // unless `placing` sets `h` itself.
  return {
    ...{ ...ONE_DAY, key: 'loggedTime', type: 'loggedTime', entityId: entity.logged_time_id },
    ...{ entity, h: entity.hours, ...placing },
  };
};

/** A task that is offered for logging. */
export const makeOfferedItem = (
  hours: number,
  placing: Partial<CellItemOf<'loggedTime'>> = {},
): CellItemOf<'loggedTime'> => {
  // Task 'a' is the default task of `makeTaskItem`, so the offer and that task belong together.
  const fields = { logged_time_id: 'ref-a.7.2024-05-07', task_id: 'a', isTaskReference: true };
  // The flag is set on both the entity and the item. The hours go through the entity to the
  // height, so an offer of 5 hours is 5 high.
  return makeLoggedTimeItem({ ...fields, hours }, { isTaskReference: true, ...placing });
};

export const makeStatusItem = (
  fields: Partial<StatusEntity> = {},
  placing: Partial<CellItemOf<'status'>> = {},
): CellItemOf<'status'> => {
  const entity = makeStatus(4, { status_type_name: 'Remote', color: '067a6f', ...fields });
  return { ...ONE_DAY, key: 'status', type: 'status', entityId: 4, entity, ...placing };
};
