/*
 * Measures single steps of a drag on the schedule's engine, without drawing anything. On import
 * the engine is filled with the company's tasks over three weeks, a task of its own for each of
 * 200 people, a chain of linked tasks and a day off. An act then dispatches one DRAG_ENTITY and
 * reads the cells in sight, so that work put off until a cell is read counts too. The drags share
 * the engine and run on from each other's state.
 */
import { createTestEngine } from '@/common/dunavo/testing/createTestEngine';
import type { DataType, EntityId, ScheduleEntity } from '@/common/dunavo/types/entities';
import type { DragItem } from '@/common/dunavo/types/reducer';
import { company, OWNER } from './largeStore';
import type { Speed } from './speed';

const FIRST_DAY = '2024-01-01';
const ROWS = 200;

const engine = createTestEngine({
  people: { ...company.people },
  numVisibleWeeks: 3,
  hourHeight: 16,
});
const { cells, dates } = engine;
const [FIRST_WEEK] = dates.toDescriptor(FIRST_DAY);

/** The company's records in the weeks that are shown. */
const spread = <Item extends object>(records: Record<string, Item>) =>
  Object.values(records).map((record, index) => {
    // As 13 and 21 have no common factor, 21 records in a row start on 21 different days. Record 2
    // starts 26 % 21 = 5 days after the first day and ends 2 days later.
    const start_date = dates.addDays(FIRST_DAY, (index * 13) % 21);
    return { ...record, start_date, end_date: dates.addDays(start_date, index % 5) };
  });

const CHAIN = ['1', '2', '3', '4', '5'];
const rows = Array.from({ length: ROWS }, (_row, index) => index + 1);
const tasks: ScheduleEntity[] = spread(company.tasks);
const template = tasks[0] as ScheduleEntity;
/**
 * The given fields come after the template's, so they can replace dates and links, but the id and
 * the person come last and cannot be replaced.
 */
const addTask = (task_id: string, personId: number, fields: object = {}) =>
  tasks.push({
    ...template,
    start_date: FIRST_DAY,
    end_date: '2024-01-04',
    ...fields,
    task_id,
    people_ids: [personId],
  });
for (const id of rows) addTask(`own-${id}`, id);
for (const [index, id] of CHAIN.entries()) {
  // The root is task 1 throughout, and the parent is the task before: "3" has "2", while "1" finds
  // nothing at index -1 and gets null.
  addTask(id, index + 1, { root_task_id: '1', parent_task_id: CHAIN[index - 1] ?? null });
}
const dayOff = { ...spread(company.timeoffs)[0], timeoff_id: 1, full_day: 1, people_ids: [1] };

engine.dispatch({
  type: 'LOAD_HELPER_DATA',
  data: { ...cells._helperData, user: OWNER } as typeof cells._helperData,
});
// Among equal ids the last entry wins in Object.fromEntries, so the added tasks, which stand at
// the end, take the place of company tasks with the same id.
engine.dispatch({
  type: 'LOAD_BULK_DATA',
  lazyProcessing: true,
  dataMap: {
    task: Object.fromEntries(tasks.map((task) => [String(task.task_id), task])),
    timeoff: { 1: dayOff as ScheduleEntity },
  },
});

/** All that is in sight, as a render reads it. */
const readGrid = () => {
  // 200 rows of 3 weeks make 600 cells for each step.
  for (const id of rows) {
    for (let week = 0; week < 3; week += 1) cells._getCell(`person-${id}:${FIRST_WEEK + week}`);
  }
};

/** Two weeks back and forth over the rows. */
const createDrag = (type: DataType, ids: readonly EntityId[]) => {
  let items: DragItem[] | undefined;
  return (round: number) => {
    // Taken at the first round and then kept, so later steps start from the entity as it was when
    // the drag began and not from where the last step put it.
    items ??= ids.map((entityId, index) => {
      const entity = engine.getProps().maps[type][entityId] as ScheduleEntity;
      const rowId = `person-${entity.people_ids?.[0]}`;
      return { type, entityId, entity, rowId, activeDragged: index === 0, isStart: true };
    });
    // Runs from 14 down to 0 and up again over 28 rounds: round 0 gives 14, round 14 gives 0 and
    // round 20 gives 6.
    const dayDelta = Math.abs((round % 28) - 14);
    // Several items stay with the row of the first one. A single item goes one row down each
    // round: round 199 is over person 200, and round 200 is back at person 1.
    const rowId = ids.length > 1 ? (items[0]?.rowId ?? '') : `person-${(round % ROWS) + 1}`;
    engine.dispatch({ type: 'DRAG_ENTITY', items, dayDelta, rowId, direction: 'R' });
    readGrid();
  };
};

const FRAME = 16;

export const gestures: Speed[] = [
  {
    what: 'one step of a drag over 200 visible rows',
    atMost: FRAME,
    act: createDrag('task', ['own-1']),
  },
  {
    what: 'the same with a task from each of the rows',
    atMost: FRAME,
    act: createDrag(
      'task',
      rows.map((id) => `own-${id}`),
    ),
  },
  { what: 'one step of a drag with linked tasks', atMost: FRAME, act: createDrag('task', ['1']) },
  {
    what: 'one step of a drag of a day off over tasks',
    atMost: FRAME,
    act: createDrag('timeoff', [1]),
  },
];
