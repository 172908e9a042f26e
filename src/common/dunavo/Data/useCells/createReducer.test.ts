import { expect, test, vi } from 'vitest';
import { createTestEngine, type TestEngine } from '../../testing/createTestEngine';
import {
  FRIDAY,
  MONDAY,
  makeLoggedTime,
  makeOneOff,
  makeTask,
  makeTimeoff,
  SATURDAY,
} from '../../testing/records';
import type { DataMap } from '../../types/load';
import type { CellsAction } from '../../types/reducer';

const ROW = 'person-7';
const NEXT_WEEK = { start_date: '2024-05-13', end_date: '2024-05-17' };

const loadAll = ({ dispatch }: TestEngine, dataMap: DataMap) =>
  dispatch({ type: 'LOAD_BULK_DATA', dataMap, lazyProcessing: true });

const listTasks = (engine: TestEngine, day = MONDAY) =>
  engine.readItems('task', ROW, day).map(({ entityId }) => entityId);

test('the cells count as loaded once each needed type has come, if only empty', () => {
  const engine = createTestEngine();
  const data = { task: {}, timeoff: {}, oneOff: {}, holiday: {}, milestone: {}, status: {} };
  loadAll(engine, { ...data, loggedTime: {} });
  expect(engine.cells._allLoaded).toBe(false);
  loadAll(engine, { phase: {} });
  expect(engine.cells._allLoaded).toBe(true);
  engine.dispatch({ type: 'RESET' });
  expect(engine.cells._allLoaded).toBe(false);
});

test('only the cells of a changed record are built anew', () => {
  const engine = createTestEngine();
  const [task, other] = [makeTask('1'), makeTask('2', NEXT_WEEK)];
  loadAll(engine, { task: { 1: task, 2: other } });
  const readCells = () => [engine.read(ROW), engine.read(ROW, NEXT_WEEK.start_date)];
  const [week, nextWeek] = readCells();

  loadAll(engine, { task: { 1: task, 2: other } });
  expect(readCells()).toEqual([week, nextWeek]);
  loadAll(engine, { task: { 1: { ...task, hours: 1 }, 2: other } });
  const [changed, same] = readCells();
  expect([changed === week, same === nextWeek]).toEqual([false, true]);
  expect(changed?.dayHours?.[1]).toBe(1);
});

test('a record leaves the cells that it no longer stands in', () => {
  const engine = createTestEngine();
  loadAll(engine, { task: { 1: makeTask('1') } });
  expect([listTasks(engine), listTasks(engine, NEXT_WEEK.start_date)]).toEqual([['1'], []]);
  loadAll(engine, { task: { 1: makeTask('1', NEXT_WEEK) } });
  expect([listTasks(engine), listTasks(engine, NEXT_WEEK.start_date)]).toEqual([[], ['1']]);
  loadAll(engine, { task: {} });
  expect(listTasks(engine, NEXT_WEEK.start_date)).toEqual([]);
});

test('an unsaved record stays until the saved one takes its place', () => {
  const engine = createTestEngine();
  engine.load('task', [makeTask('tmp', { temporaryId: 'tmp' })]);
  loadAll(engine, { task: { 1: makeTask('1') } });
  expect(listTasks(engine)).toEqual(['1', 'tmp']);
  loadAll(engine, { task: { 1: makeTask('1'), 2: makeTask('2', { replacesTempId: 'tmp' }) } });
  expect(listTasks(engine)).toEqual(['1', '2']);
});

test('logged time goes only by a placeholder', () => {
  const engine = createTestEngine();
  const load = (loggedTime: object) =>
    engine.dispatch({
      type: 'LOAD_BULK_DATA',
      dataMap: { loggedTime: loggedTime as DataMap['loggedTime'] },
      lazyProcessing: true,
      ignoreMissing: { loggedTime: true },
    });
  const count = () => engine.readItems('loggedTime', 'logged_time-7').length;
  load({ a: makeLoggedTime('a') });
  load({});
  expect(count()).toBe(1);
  load({ a: { logged_time_id: 'a', replacesTempId: 'a', data_type: 'delete_placeholder' } });
  expect(count()).toBe(0);
});

test('a record with an unreadable date keeps no other from being shown', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const engine = createTestEngine();
  const broken = makeTask('1', { start_date: '0000-00-00' });
  loadAll(engine, { task: { 1: broken, 2: makeTask('2') } });
  expect(listTasks(engine)).toEqual(['2']);
  expect(() => engine.load('task', [broken])).toThrow('Not a calendar day');
});

test('what the reducer doesn’t know, it refuses', () => {
  const report = vi.spyOn(console, 'error').mockReturnValue();
  const { dispatch } = createTestEngine();
  const message = 'Unhandled action type [ZOOM]';
  expect(() => dispatch({ type: 'ZOOM' } as unknown as CellsAction)).toThrow(message);
  expect(report).toHaveBeenCalledOnce();
});

test('an extra work day counts in a form before it is saved, and is taken back with it', () => {
  const engine = createTestEngine();
  const { _helpers } = engine.cells;
  const change = { type: 'oneOff', id: 'tmp', entity: makeOneOff('tmp', SATURDAY) } as const;
  const isWorkDay = () => _helpers.isWorkDay(engine.cells, ROW, SATURDAY);

  _helpers.loadTentativeChanges([change]);
  engine.load('oneOff', [makeOneOff(2, MONDAY)], { ignoreMissing: false });
  expect(isWorkDay()).toBe(true);
  expect(() => _helpers.loadTentativeChanges([change])).toThrow('Duplicate attempt');
  _helpers.undoTentativeChanges();
  expect(isWorkDay()).toBe(false);

  _helpers.loadTentativeChanges([change]);
  expect(_helpers.getTentativeChanges()).toEqual([change]);
  expect(_helpers.getTentativeChanges()).toBeUndefined();
  const task = { type: 'task', id: '1', entity: makeTask('1') } as const;
  expect(() => _helpers.loadTentativeChanges([task])).toThrow('Only oneOff');
});

test('an edit is in the cells at once, and in those that the record has left', () => {
  const engine = createTestEngine();
  const task = makeTask('1');
  engine.load('task', [task]);
  expect(listTasks(engine)).toEqual(['1']);
  const entity = { ...task, ...NEXT_WEEK };
  engine.cells._helpers.loadChanges([{ type: 'task', id: '1', entity, originalEntity: task }]);
  expect([listTasks(engine), listTasks(engine, FRIDAY)]).toEqual([[], []]);
  expect(listTasks(engine, NEXT_WEEK.start_date)).toEqual(['1']);
});

test('a row height is told when it changes, and only then', () => {
  const engine = createTestEngine();
  const told = vi.fn();
  engine.cells._subscribeToHeightsUpdate(told);
  engine.load('task', [makeTask('1')]);
  engine.load('task', [makeTask('2', { ...NEXT_WEEK, hours: 2 })]);
  const calls = told.mock.calls.length;
  engine.load('timeoff', [makeTimeoff(1)]);
  expect(told).toHaveBeenCalledTimes(calls);
  expect(told).toHaveBeenLastCalledWith(engine.cells._heightsUpdatedAt);
  expect(Object.values(engine.cells._heights[ROW] ?? {})).toContainEqual({ maxHeight: 4 });
});
