import { expect, test } from 'vitest';
import { createTestEngine } from '@/common/dunavo/testing/createTestEngine';
import { FRIDAY, MONDAY, makeTask, WEDNESDAY } from '@/common/dunavo/testing/records';
import { createScheduleStore } from '@/common/dunavo/testing/renderSchedule';
import { TaskEditMode } from '@/libs/constants/tasks';
import { createActionsProps } from '../testing/createActionsProps';
import { createScheduleActions } from './createScheduleActions';

const createSplitting = (fields = {}) => {
  const engine = createTestEngine();
  const store = createScheduleStore('Olivia');
  const { props, requests } = createActionsProps(
    { store, cellsWrapper: engine, dates: engine.dates },
    { actionMode: TaskEditMode.SPLIT },
  );
  engine.load('task', [makeTask('t1', fields)]);
  const actions = createScheduleActions(props, requests);
  const readSpans = () =>
    engine
      .readItems('task')
      .map(({ entity }) => [entity.start_date, entity.end_date])
      .sort();
  const hover = (day: string) => {
    const [colIdx, subCol] = engine.dates.toDescriptor(day);
    props.mousePositionRef.current = { colIdx, subCol, rowIdx: 0 };
    const [item] = engine.readItems('task');
    if (item) actions.trackHoveredItem(item);
  };
  return { actions, engine, hover, props, readSpans };
};

test('the item under the pointer is cut there, until the pointer leaves or confirms', () => {
  const { actions, engine, hover, props, readSpans } = createSplitting();
  const whole = [[MONDAY, FRIDAY]];
  hover(WEDNESDAY);
  expect(readSpans()).toEqual([
    [MONDAY, '2024-05-07'],
    [WEDNESDAY, FRIDAY],
  ]);
  actions.clearSplitItem();
  expect(readSpans()).toEqual(whole);
  expect(props.splitInfo.current).toEqual({});

  hover(MONDAY);
  expect(readSpans()[0]).toEqual([MONDAY, MONDAY]);
  actions.confirmSplitItem();
  expect(engine.getState().changes).toMatchObject([
    { id: 't1', originalEntity: { end_date: FRIDAY } },
    { isCreate: true, isSplit: true, entity: { start_date: '2024-05-07', end_date: FRIDAY } },
  ]);
});

test.each([
  ['repeating', { repeat_state: 1, repeat_end_date: '2024-06-10' }],
  ['of an archived project', { project_id: 999 }],
  ['synced', { integration_status: 1 }],
])('a task that is %s stays whole', (_, fields) => {
  const { hover, readSpans } = createSplitting(fields);
  hover(WEDNESDAY);
  expect(readSpans()).toEqual([[MONDAY, FRIDAY]]);
});
