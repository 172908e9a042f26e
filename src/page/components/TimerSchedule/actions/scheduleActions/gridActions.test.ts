import { beforeEach, expect, test, vi } from 'vitest';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import { createTestEngine } from '@/common/dunavo/testing/createTestEngine';
import { MONDAY, makeTask, PERSON_ID, TUESDAY } from '@/common/dunavo/testing/records';
import { createScheduleStore } from '@/common/dunavo/testing/renderSchedule';
import { TaskEditMode } from '@/libs/constants/tasks';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import { createActionsProps } from '../testing/createActionsProps';
import { createScheduleActions } from './createScheduleActions';

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

const create = (fields: Partial<ScheduleActionsProps> = {}) => {
  const engine = createTestEngine();
  const store = createScheduleStore('Olivia');
  const given = createActionsProps({ store, cellsWrapper: engine, dates: engine.dates }, fields);
  return { ...given, engine, actions: createScheduleActions(given.props, given.requests) };
};

const WEEK = 7 * 90;

test.each([
  ['in sight', 710, [], 10],
  ['120 columns before', 580, [['setBaseColOffset', 550]], 30],
  ['10 columns behind', 810, [['setNumCols', 150]], 110],
  ['with no room behind it', 798, [['setNumCols', 150]], 98],
])('the grid scrolls to a week %s', (_, column, widened, left) => {
  const container = { scrollLeft: 0, clientWidth: 2.5 * WEEK } as HTMLElement;
  const { actions, asked } = create({ scrollWrapperRef: { current: container } });
  actions.scrollToCol(column, 2);
  vi.runAllTimers();
  expect(asked.filter(([name]) => name !== 'setFetchDataEnabled')).toEqual(widened);
  expect(container.scrollLeft).toBe(left * WEEK + 2 * 90 + 1);
});

test('a row is judged by its kind and by the project that it names', () => {
  const { actions, props } = create();
  const [project] = Object.values(props.reduxData.projects);
  const toRow = (fields: object) => ({ id: 'r', data: {}, ...fields }) as unknown as ScheduleRow;
  const named = { projectId: project?.project_id };
  const rows = [{ type: 'project', ...named }, { type: 'project', data: project }, named];
  expect(rows.map((fields) => actions.isRowEditable(toRow(fields)))).toEqual([true, true, false]);
});

test('stepping through the people stops at the last one', () => {
  const { actions, asked, props } = create();
  actions.scrollSuvPersonId(1000);
  expect(asked).toEqual([['setSuvPersonId', props.reduxData.activePeople.at(-1)?.people_id]]);
});

test('two clicks link two tasks, and a third kind of item ends the link mode', () => {
  const { engine, props, requests, asked } = create({ actionMode: TaskEditMode.LINK });
  engine.load('task', [
    makeTask('1', { end_date: MONDAY }),
    makeTask('2', { start_date: TUESDAY, end_date: TUESDAY }),
  ]);
  const [first, second] = engine.readItems('task', `person-${PERSON_ID}`);
  if (!first || !second) throw new Error('The tasks aren’t there');
  createScheduleActions(props, requests).onItemClick(first);
  expect(asked).toEqual([['setLinkInfo', { base: first }]]);

  const linking = createScheduleActions({ ...props, linkInfo: { base: first } }, requests);
  linking.onItemClick(second);
  expect(engine.getState().changes).toMatchObject([{ id: '2', entity: { parent_task_id: '1' } }]);
  linking.onItemClick(first);
  expect(asked.at(-1)).toEqual(['setActionMode', TaskEditMode.ADD_EDIT]);
});

test('a chain never closes to a ring', () => {
  const { engine, props, requests, asked } = create({ actionMode: TaskEditMode.LINK });
  const day = { end_date: MONDAY };
  const tasks = [
    makeTask('1', day),
    makeTask('2', { ...day, parent_task_id: '1' }),
    makeTask('3', { ...day, parent_task_id: '2' }),
  ];
  engine.load('task', tasks);
  const [first, , last] = engine.readItems('task', `person-${PERSON_ID}`);
  if (!first || !last) throw new Error('The tasks aren’t there');
  const reduxData = {
    ...props.reduxData,
    tasks: Object.fromEntries(tasks.map((task) => [task.task_id, task])),
  };
  const linking = { ...props, reduxData, linkInfo: { base: last } };
  createScheduleActions(linking, requests).onItemClick(first);
  expect(engine.getState().changes).toEqual([]);
  expect(asked).toEqual([['setActionMode', TaskEditMode.ADD_EDIT]]);
});
