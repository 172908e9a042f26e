// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { waitingRecords } from '@/common/dunavo/Data/useCells/load/unsavedEdits';
import { createTestEngine } from '@/common/dunavo/testing/createTestEngine';
import {
  MONDAY,
  makeLoggedTime,
  makeStatus,
  makeTask,
  makeTimeoff,
  PERSON_ID,
} from '@/common/dunavo/testing/records';
import { createScheduleStore } from '@/common/dunavo/testing/renderSchedule';
import type { CellItem } from '@/common/dunavo/types/cell';
import type { TaskEditMode } from '@/libs/constants/tasks';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import type { RecordEdit } from '../ScheduleEdit';
import { createActionsProps } from '../testing/createActionsProps';
import { createScheduleActions } from './createScheduleActions';

const persisted = vi.hoisted((): RecordEdit[] => []);
vi.mock('../persistChanges', () => ({
  default: () => async (changes: RecordEdit[]) => void persisted.push(...changes),
}));

beforeEach(() => {
  persisted.length = 0;
});

const create = (fields: Partial<ScheduleActionsProps> = {}, name = 'Olivia') => {
  const engine = createTestEngine();
  const store = createScheduleStore(name);
  const given = createActionsProps({ store, cellsWrapper: engine, dates: engine.dates }, fields);
  return { ...given, engine, actions: createScheduleActions(given.props, given.requests) };
};

const toItem = (type: CellItem['type'], entityId: number | string, entity: object) =>
  ({
    type,
    entityId,
    entity,
    cellKey: `person-${PERSON_ID}:748`,
    rowId: `person-${PERSON_ID}`,
    key: 'k',
    x: 1,
    w: 1,
  }) as CellItem;

const ITEMS: Record<string, () => CellItem> = {
  entry: () => toItem('loggedTime', 'e1', makeLoggedTime('e1')),
  suggestion: () =>
    toItem('loggedTime', 'ref-1', { ...makeLoggedTime('ref-1'), isTaskReference: true }),
  task: () => toItem('task', 't1', makeTask('t1')),
  tentative: () => toItem('task', 't1', makeTask('t1', { status: 1 })),
  unsaved: () => toItem('task', 't1', makeTask('t1', { temporaryId: 'x' })),
  waiting: () => {
    const task = makeTask('t1');
    waitingRecords.add(task);
    return toItem('task', 't1', task);
  },
  timeoff: () => toItem('timeoff', 3, makeTimeoff(3)),
  status: () => toItem('status', 4, makeStatus(4)),
  milestone: () =>
    toItem('milestone', 5, { milestone_id: 5, name: 'M', project_id: 1, date: MONDAY }),
};

const FORM = 'showEditTaskModal';
const LOG_FORM = 'showLogTimeModal';
const MILESTONE = 'showEditMilestoneModal';

test.each<[kind: string, Partial<Record<TaskEditMode, string | object | undefined>>]>([
  ['entry', { addEdit: LOG_FORM, log_time: undefined, delete: { hours: 0 }, insert: undefined }],
  ['suggestion', { addEdit: LOG_FORM, log_time: { hours: 2 }, delete: { hours: 0 } }],
  ['task', { addEdit: FORM, log_time: FORM, delete: { isRemove: true }, complete: { status: 3 } }],
  ['tentative', { complete: FORM, insert: FORM }],
  ['unsaved', { addEdit: undefined, delete: undefined, split: 'showSingleDaySplitModal' }],
  ['waiting', { addEdit: undefined, delete: undefined }],
  ['timeoff', { addEdit: FORM, delete: { isRemove: true }, complete: FORM }],
  ['status', { addEdit: FORM, delete: { isRemove: true } }],
  ['milestone', { addEdit: MILESTONE, delete: MILESTONE, split: MILESTONE }],
])('a click on %s', (kind, outcomes) => {
  for (const [mode, outcome] of Object.entries(outcomes)) {
    const { actions, asked } = create({ actionMode: mode as TaskEditMode });
    const item = ITEMS[kind]?.() as CellItem;
    actions.onItemClick(item);
    const changes = persisted.splice(0).map(({ entity, isRemove }) => ({ ...entity, isRemove }));
    const isChange = typeof outcome === 'object';
    expect(changes, mode).toMatchObject(isChange ? [outcome] : []);
    expect(
      asked.map(([name]) => name),
      mode,
    ).toEqual(isChange || !outcome ? [] : [outcome]);
  }
});

test('deleting and completing keep the record from before', () => {
  const { actions } = create({ actionMode: 'complete' });
  const item = toItem('task', 't1', makeTask('t1', { status: 3 }));
  actions.onItemClick(item);
  expect(persisted).toMatchObject([{ entity: { status: 2 }, originalEntity: { status: 3 } }]);
  expect(persisted[0]?.entity).toBe(item.entity);
});

test('a double click deletes one item, not the next one, which has moved up', () => {
  const { actions } = create({ actionMode: 'delete' });
  actions.onItemClick(
    toItem('task', 't1', makeTask('t1')),
    new MouseEvent('mouseup', { detail: 1 }),
  );
  actions.onItemClick(
    toItem('task', 't2', makeTask('t2')),
    new MouseEvent('mouseup', { detail: 2 }),
  );
  expect(persisted.map(({ id }) => id)).toEqual(['t1']);
});

test('repeating and linked items stay out of a selection', () => {
  const { actions, asked } = create();
  actions.toggleItemSelected(toItem('task', 't1', makeTask('t1', { repeat_state: 1 })));
  actions.toggleItemSelected(toItem('task', 't1', makeTask('t1', { root_task_id: 't0' })));
  expect(asked).toEqual([]);
  actions.toggleItemSelected(toItem('timeoff', 3, makeTimeoff(3)));
  expect(asked).toMatchObject([['setSelectedItems', { 'timeoff-3': { fullDayTimeoff: true } }]]);
});

test('a press on empty cells draws out the days of a new task and time off', () => {
  const { engine, props, asked, requests } = create({}, 'Olivia');
  const person = props.reduxData.allPeople[PERSON_ID];
  if (!person) throw new Error('Nobody has the id');
  props.rows.push({
    type: 'person',
    id: `person-${PERSON_ID}`,
    key: `person-${PERSON_ID}`,
    data: person,
    peopleId: PERSON_ID,
    isLogTimeRow: false,
    darkBackground: false,
  });
  const [colIdx] = engine.dates.toDescriptor(MONDAY);
  props.mousePositionRef.current = { colIdx, rowIdx: 0, subCol: 3 };
  const actions = createScheduleActions(props, requests);
  actions.onCellMouseDown();
  props.mousePositionRef.current = { colIdx, rowIdx: 0, subCol: 0 };
  actions.onCellDrag();
  window.dispatchEvent(new MouseEvent('mouseup'));
  // Sunday is no work day.
  const days = { start_date: MONDAY, end_date: '2024-05-08' };
  expect(asked).toMatchObject([
    ['showAddTaskModal', person, days],
    ['showAddTimeoffModal', person, days],
  ]);
  expect(props.dragInfo.current).toEqual({});
  expect(engine.cells._helpers.getCurrentSelection()).toBeUndefined();
});

test.each([
  [5, 'showEditMilestoneModal'],
  [20, 'setTimeRange'],
])('a press on the header that moves %i px: %s', (distance, name) => {
  const { actions, asked, engine, props } = create();
  const [colIdx] = engine.dates.toDescriptor(MONDAY);
  props.mousePositionRef.current = { colIdx, subCol: 1, rawX: 100 };
  actions.onTimeRangeCellMouseDown();
  props.mousePositionRef.current = { colIdx, subCol: 2, rawX: 100 + distance };
  actions.onCellDrag();
  window.dispatchEvent(new MouseEvent('mouseup'));
  const [[request, record] = []] = asked;
  expect(request).toBe(name);
  expect(record).toMatchObject({ [distance > 10 ? 'start_date' : 'date']: MONDAY });
});
