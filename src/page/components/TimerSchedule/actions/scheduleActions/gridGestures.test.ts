// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { persistLoggedTimeChanges } from '@/common/components/Schedule/actions/persistLoggedTimeChanges';
import type { DraggedItem } from '@/common/components/Schedule/types/ScheduleActions';
import {
  createPersonRow,
  type ProjectRow,
  type ScheduleRow,
} from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import { createTestEngine, makePerson } from '@/common/dunavo/testing/createTestEngine';
import {
  FRIDAY,
  MONDAY,
  makeLoggedTime,
  makeTask,
  makeTimeoff,
  PERSON_ID,
  THURSDAY,
  TUESDAY,
  WEDNESDAY,
} from '@/common/dunavo/testing/records';
import { createScheduleStore } from '@/common/dunavo/testing/renderSchedule';
import type { TaskEntity } from '@/common/dunavo/types/entities';
import type { EnrichedPerson } from '@/libs/types/person';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import { createActionsProps } from '../testing/createActionsProps';
import { createPersonCardDrag } from './createPersonCardDrag';
import { createScheduleActions } from './createScheduleActions';
import { getItemKey } from './getItemKey';

const OTHER_ID = 8;
const DAY_WIDTH = 90;
const HOUR_HEIGHT = 64;
const TALL_ROW = 1000;
/** In px: what of the header is above the corner's foot. */
const TOP = 4;

/** Of a size that holds all that the tests point to. */
const makeContainer = () => {
  const container = document.createElement('div');
  Object.defineProperties(container, {
    clientWidth: { value: 30 * DAY_WIDTH },
    clientHeight: { value: 10 * TALL_ROW },
  });
  return container;
};

const makeBounds = (numRows: number, size: number) =>
  Array.from({ length: numRows }, (_row, index) => ({
    id: makeRow([PERSON_ID, OTHER_ID][index] ?? index).id,
    offset: index * size,
    size,
  }));

const makeRow = (people_id: number, projectId?: number) =>
  createPersonRow({ people_id, name: `Person ${people_id}` } as EnrichedPerson, false, projectId);

const createGrid = (
  tasks: readonly TaskEntity[] = [makeTask('1', { end_date: TUESDAY })],
  fields: Partial<ScheduleActionsProps> = {},
) => {
  const people = { [PERSON_ID]: makePerson(), [OTHER_ID]: makePerson() };
  const engine = createTestEngine({ people });
  engine.load('task', tasks);
  const store = createScheduleStore('Olivia');
  const { props, requests, asked } = createActionsProps(
    { store, cellsWrapper: engine, dates: engine.dates },
    {
      rows: [makeRow(PERSON_ID), makeRow(OTHER_ID)],
      baseColOffset: engine.dates.toDescriptor(MONDAY)[0],
      scrollWrapperRef: { current: makeContainer() },
      boundsHelperRef: { current: { bounds: makeBounds(2, TALL_ROW) } as never },
      ...fields,
    },
  );
  const actions = createScheduleActions(props, requests);

  /** The grid is laid out, so that the window's coordinates tell all. */
  const track = (x: number, y: number) => actions.trackMouse(0, 0, 0, 0, 0, 0, 0, x, y);
  /** `hour` counts from the top of the row. */
  const point = (day: string, { rowIdx = 0, hour = 0 } = {}) => {
    const x = engine.dates.diffDays(MONDAY, day) * DAY_WIDTH + DAY_WIDTH * 1.5;
    track(x, rowIdx * TALL_ROW + hour * HOUR_HEIGHT + TOP);
  };
  const findItem = (id: string, rowId?: string) => {
    const item = engine.readItems('task', rowId).find(({ entityId }) => entityId === id);
    if (!item) throw new Error(`Nothing shows the task ${id}`);
    return item;
  };
  const press = (item: DraggedItem, day: string, shiftKey = false) => {
    point(day);
    actions.onItemMouseDown(item);
    return actions.onItemDragStart({ item, shiftKey });
  };
  const dragTo = (day: string, rowIdx?: number) => point(day, { rowIdx });
  const readTasks = (rowId?: string) =>
    engine.readItems('task', rowId).map(({ entity }) => [entity.start_date, entity.end_date]);
  return { actions, asked, dragTo, engine, findItem, point, press, props, readTasks, track };
};

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('the pointer has a new record for each day, and belongs to the nearest cell in sight', () => {
  const { props, track } = createGrid([], { baseColOffset: 700, cornerWidth: 260 });
  const move = (x: number, y = TOP) => {
    track(x + 260, y);
    return props.mousePositionRef.current;
  };
  const first = move(95, 1200);
  expect(move(170, 1300)).toBe(first);
  expect(first).toMatchObject({ colIdx: 700, subCol: 1, rowIdx: 1, rawX: 170, y: 1296 });
  expect(move(7 * DAY_WIDTH * 2 + 10)).toMatchObject({ colIdx: 702, subCol: 0, rowIdx: 0 });
  expect(move(-200, -50)).toMatchObject({ colIdx: 700, subCol: 0, rowIdx: 0 });
  expect(move(95, 3 * TALL_ROW)).toMatchObject({ rowIdx: 1 });
});

test('where the grid can’t be measured, a cell tells the place, also on a bar that goes on for weeks', () => {
  const { actions, props } = createGrid([], {
    cornerWidth: 260,
    containerX: 10,
    cornerHeight: 49,
    scrollWrapperRef: { current: null },
  });
  const move = (x: number) => {
    actions.trackMouse(700, 1, x + 270, 200, 150, 1000, 300, x, 0);
    return props.mousePositionRef.current;
  };
  expect(move(95)).toMatchObject({ colIdx: 700, subCol: 1, rowIdx: 1, rawX: 1095, y: 200 - 113 });
  expect(move(7 * DAY_WIDTH * 2 + 10)).toMatchObject({ colIdx: 702, subCol: 0 });
});

test('a pointer that has left the row before the drag begins gives nobody else’s time away', async () => {
  const { actions, dragTo, findItem, point, readTasks } = createGrid(undefined, {
    logTimeView: true,
  });
  const item = findItem('1');
  point(MONDAY);
  actions.onItemMouseDown(item);
  dragTo(TUESDAY, 1);
  actions.onItemDragStart({ item, shiftKey: false });
  dragTo(WEDNESDAY, 1);
  await actions.onItemDragStop();
  expect(readTasks(`person-${PERSON_ID}`)).toEqual([[WEDNESDAY, THURSDAY]]);
});

test('a task moves by days and rows, and is told to the host once it is dropped', async () => {
  const { actions, dragTo, engine, findItem, press, props, readTasks } = createGrid();
  expect(press(findItem('1'), TUESDAY)).toBe(true);
  expect(props.disableTooltips.current).toBe(true);
  dragTo(THURSDAY);
  expect(readTasks()).toEqual([[WEDNESDAY, THURSDAY]]);
  dragTo(FRIDAY, 1);
  expect(readTasks(`person-${OTHER_ID}`)).toEqual([[THURSDAY, FRIDAY]]);
  await actions.onItemDragStop();
  expect(engine.getState().changes).toMatchObject([
    { id: '1', entity: { people_ids: [OTHER_ID] }, originalEntity: { start_date: MONDAY } },
  ]);
  expect(props.dragInfo.current).toEqual({});
  expect(props.disableTooltips.current).toBe(false);
});

test('what the pointer holds goes along with the grid that is scrolled under it', () => {
  const { actions, dragTo, findItem, point, press, props, readTasks } = createGrid();
  const scroll = (scrollLeft: number, scrollTop = 0) => {
    Object.assign(props.scrollWrapperRef.current ?? {}, { scrollLeft, scrollTop });
    actions.onGridMove();
  };
  press(findItem('1'), MONDAY);
  dragTo(TUESDAY);
  scroll(DAY_WIDTH, TALL_ROW);
  expect(readTasks(`person-${OTHER_ID}`)).toEqual([[WEDNESDAY, THURSDAY]]);
  actions.onItemDragStop();

  scroll(0);
  point(TUESDAY);
  actions.onItemResizeStart(findItem('1', `person-${OTHER_ID}`), 'R');
  scroll(3 * DAY_WIDTH);
  window.dispatchEvent(new MouseEvent('mouseup'));
  expect(readTasks(`person-${OTHER_ID}`)).toEqual([[WEDNESDAY, FRIDAY]]);
});

test('where no cell reports the pointer nothing is dragged', () => {
  const { actions, findItem } = createGrid();
  const item = findItem('1');
  actions.onItemMouseDown(item);
  expect(actions.onItemDragStart({ item, shiftKey: false })).toBe(false);
});

test('selected tasks come along and keep their rows', () => {
  const other = makeTask('2', { end_date: MONDAY, people_ids: [OTHER_ID] });
  const selectedItems: ScheduleActionsProps['selectedItems'] = {};
  const { dragTo, findItem, press, readTasks } = createGrid(
    [makeTask('1', { end_date: MONDAY }), other],
    { selectedItems },
  );
  for (const item of [findItem('1'), findItem('2', `person-${OTHER_ID}`)]) {
    Object.assign(selectedItems, { [getItemKey(item)]: { ...item, fullDayTimeoff: false } });
  }
  press(findItem('1'), MONDAY);
  dragTo(WEDNESDAY, 1);
  expect([readTasks(), readTasks(`person-${OTHER_ID}`)]).toEqual([
    [[WEDNESDAY, WEDNESDAY]],
    [[WEDNESDAY, WEDNESDAY]],
  ]);
});

test('with Shift a copy moves', async () => {
  const { actions, dragTo, engine, findItem, press, readTasks } = createGrid();
  press(findItem('1'), MONDAY, true);
  dragTo(THURSDAY);
  expect(readTasks().sort()).toEqual([
    [MONDAY, TUESDAY],
    [THURSDAY, FRIDAY],
  ]);
  await actions.onItemDragStop();
  expect(engine.getState().changes).toMatchObject([{ isCreate: true }]);
});

test.each([
  ['partly over', TUESDAY, [{ id: 9, end_date: MONDAY }]],
  ['back on', MONDAY, []],
])('a time off whose copy is put %s it', async (_where, day, conflicts) => {
  const { actions, dragTo, engine, press } = createGrid([]);
  engine.load('timeoff', [makeTimeoff(9, { start_date: MONDAY, end_date: WEDNESDAY })]);
  const [item = expect.unreachable()] = engine.readItems('timeoff');
  press(item, MONDAY, true);
  dragTo(WEDNESDAY);
  dragTo(day);
  await actions.onItemDragStop();
  expect(engine.getState().changes).toMatchObject([{ isCreate: true }, ...conflicts]);
});

test.each<[string, Partial<ScheduleActionsProps>, boolean]>([
  ['the plan of projects, to another project', { viewType: 'projects' }, false],
  ['the log-time view, to another person', { logTimeView: true }, false],
  ['the view of people', {}, true],
])('in %s', (_, view, isMoved) => {
  const rows: ScheduleRow[] = [makeRow(PERSON_ID, 1), makeRow(OTHER_ID, 2)];
  const { dragTo, findItem, press, readTasks } = createGrid(undefined, { rows, ...view });
  press(findItem('1'), MONDAY);
  dragTo(TUESDAY, 1);
  expect(readTasks(`person-${OTHER_ID}`)).toHaveLength(isMoved ? 1 : 0);
});

test('a dropped task waits where it is for the rest of its chain, even when that can’t be loaded', async () => {
  const linked = makeTask('1', { end_date: TUESDAY, root_task_id: '9' });
  const { actions, dragTo, engine, findItem, press, props, readTasks } = createGrid([linked]);
  press(findItem('1'), MONDAY);
  dragTo(TUESDAY);
  const { pending } = props.dragInfo.current;
  expect(pending).toBeInstanceOf(Promise);
  const stopped = actions.onItemDragStop();
  dragTo(THURSDAY, 1);
  expect(readTasks()).toEqual([[TUESDAY, WEDNESDAY]]);
  expect(engine.getState().changes).toEqual([]);
  // The user goes on with the next one.
  actions.onItemMouseDown(findItem('1'));
  await stopped;
  expect(engine.getState().changes).toMatchObject([{ id: '1' }]);
  expect(props.dragInfo.current).toEqual({ startMousePosition: props.mousePositionRef.current });
});

test('an item from the list beside the grid is made once it is clear of the list', () => {
  const { actions, dragTo, engine, findItem, press, readTasks, track } = createGrid();
  const { entity, ...item } = findItem('1');
  const offered: DraggedItem = { ...item, entity: { ...entity }, isSidebarItem: true, days: 2 };
  press(offered, WEDNESDAY);
  track(window.innerWidth - 390, TOP);
  actions.onSidebarItemDragStop();
  expect([readTasks(), engine.getState().changes]).toEqual([[[MONDAY, TUESDAY]], []]);

  press(offered, WEDNESDAY);
  dragTo(THURSDAY);
  actions.onSidebarItemDragStop();
  expect(engine.getState().changes).toMatchObject([
    { isCreate: true, entity: { start_date: THURSDAY, end_date: FRIDAY, hours: 4 } },
  ]);
});

test('a suggestion from the list beside the grid is logged on its own day, too', async () => {
  const { actions, dragTo, engine, press } = createGrid([], { logTimeView: true });
  const entity = makeLoggedTime('ref-1', { isTaskReference: true });
  const offered = { type: 'loggedTime', entityId: 'ref-1', entity, isSidebarItem: true };
  press(offered as DraggedItem, TUESDAY);
  dragTo(TUESDAY);
  actions.onSidebarItemDragStop();
  const reduxDispatch = vi.fn();
  await persistLoggedTimeChanges({ reduxDispatch }, engine.getState().changes as never);
  expect(reduxDispatch).toHaveBeenCalledOnce();
});

test('an edge is pulled by days and by quarters of an hour, until the button is up', () => {
  const { actions, engine, findItem, point, props } = createGrid();
  const { entity } = findItem('1');
  point(TUESDAY, { hour: 4 });
  actions.onItemResizeStart(findItem('1'), 'R');
  point(THURSDAY);
  window.dispatchEvent(new MouseEvent('mouseup'));
  expect(props.resizeInfo.current).toEqual({});

  point(TUESDAY, { hour: 4 });
  actions.onItemResizeStart(findItem('1'), 'B');
  point(TUESDAY, { hour: 4.2 });
  expect(entity.hours).toBe(4);
  point(TUESDAY, { hour: 5.6 });
  window.dispatchEvent(new MouseEvent('mouseup'));
  point(TUESDAY);
  expect(entity).toMatchObject({ end_date: THURSDAY, hours: 5.5 });
  expect(engine.getState().changes).toMatchObject([{ id: '1', originalEntity: { hours: 4 } }]);
});

test('a task that is pulled longer grows with the pointer alone, though rows above it do, too', () => {
  const { actions, findItem, point, props } = createGrid([
    makeTask('1', { people_ids: [OTHER_ID] }),
  ]);
  const item = findItem('1', `person-${OTHER_ID}`);
  point(MONDAY, { rowIdx: 1, hour: 4 });
  actions.onItemResizeStart(item, 'B');
  // By then the pointer may be on the next row.
  point(MONDAY, { rowIdx: 0 });
  expect(actions.getHeldRow()).toBe(1);

  point(MONDAY, { rowIdx: 1, hour: 5 });
  const [first, second] = makeBounds(2, TALL_ROW);
  const bounds = [first, { ...second, offset: TALL_ROW + HOUR_HEIGHT }];
  Object.assign(props.boundsHelperRef, { current: { bounds } });
  Object.assign(props.scrollWrapperRef.current ?? {}, { scrollTop: HOUR_HEIGHT });
  actions.onGridMove();
  expect(item.entity.hours).toBe(5);
});

const ROW_HEIGHT = 100;

/** Four people, with a project between the last two. */
const createRowDrag = () => {
  const project = { type: 'project', id: 'project-1', data: {} } as ProjectRow;
  const rows = [makeRow(1), makeRow(2), makeRow(3), project, makeRow(4)];
  const element = document.createElement('div');
  const container = { scrollTop: 0 } as HTMLElement;
  const bounds = rows.map(({ id }, index) => ({ id, offset: index * ROW_HEIGHT, size: 100 }));
  const grid = createGrid([], {
    rows,
    draggedRowGroupRef: { current: element },
    scrollWrapperRef: { current: container },
    boundsHelperRef: { current: { bounds } as never },
  });
  const readRows = () => grid.props.rows.map(({ id }) => id.replace(/\w+-/, '')).join('');
  return { ...grid, container, element, readRows, rows };
};

test('a row passes those whose middle it covers, however fast, but no project', () => {
  const { actions, asked, element, props, readRows, rows } = createRowDrag();
  const [first] = rows;
  if (!first) return;
  // As when the list was built anew since the press.
  actions.onPersonCardDragStart({ ...first }, 0, ROW_HEIGHT);
  actions.onPersonCardDrag([0, 50]);
  expect([readRows(), element.style.transform]).toEqual(['12314', 'translate3d(0, 50px, 0)']);
  actions.onPersonCardDrag([0, 390]);
  expect(readRows()).toBe('23114');
  expect(props.rows._customSortUpdatedAt).toBeGreaterThan(0);
  actions.onPersonCardDrag([0, 140]);
  expect(readRows()).toBe('21314');
  actions.onPersonCardDragStop();
  expect(asked).toEqual([['updatePersonCustomPosition', 'person-1', 1]]);
  expect(element.style.transform).toBe('');
});

test('the user hears when the new order can’t be saved', async () => {
  const { props, rows } = createRowDrag();
  vi.spyOn(console, 'error').mockReturnValue();
  const tell = vi.fn();
  vi.stubGlobal('reduxStoreDispatch', tell);
  const updatePersonCustomPosition = () => Promise.reject(new Error('Offline'));
  const drag = createPersonCardDrag(props, { updatePersonCustomPosition });
  const [first] = rows;
  if (first) drag.onPersonCardDragStart(first, 0, ROW_HEIGHT);
  drag.onPersonCardDragStop();
  await vi.waitFor(() => expect(tell).toHaveBeenCalledOnce());
});

test('a row that is held still passes others while the list scrolls', () => {
  const enableVertical = vi.fn<(onStep: () => void) => void>();
  const { container, props, readRows, rows } = createRowDrag();
  const { requests } = createActionsProps({
    store: createScheduleStore('Olivia'),
    cellsWrapper: createTestEngine(),
    dates: props.dates,
  });
  const autoscroller = { ...props.autoscroller, enableVertical };
  const actions = createScheduleActions({ ...props, autoscroller }, requests);
  const [first] = rows;
  if (first) actions.onPersonCardDragStart(first, 0, ROW_HEIGHT);
  actions.onPersonCardDrag([0, 20]);
  container.scrollTop = 60;
  enableVertical.mock.calls[0]?.[0]();
  expect(readRows()).toBe('21314');
});
