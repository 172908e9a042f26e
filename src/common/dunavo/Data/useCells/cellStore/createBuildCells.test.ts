/*
 * Checks when and how often builds do their work, with mocks for the content, height and work days
 * of cells. Since the mocks are shared, the counts hold only if calls are cleared between tests.
 * The last test uses a whole engine instead, to read a cell that no build has marked.
 */
import { expect, test, vi } from 'vitest';
import { createTestEngine, makePerson } from '../../../testing/createTestEngine';
import { MONDAY, makeHoliday, makeTask, PERSON_ID } from '../../../testing/records';
import type { Cell, CellKey } from '../../../types/cell';
import type { BuildOptions } from '../../../types/engine';
import { createRowMeta } from '../../rowMetas/updateRowMetas';
import { NON_WORK_DAY } from '../calendar/workDayMarkers';
import { toCellKey } from '../keys/cellKeys';
import { createBimaps } from './createBimaps';
import { createBuildCells } from './createBuildCells';
import { createCellStore } from './createCellStore';
import { createMaps } from './createMaps';

const WEEK = 'person-7:10';
const NEXT_WEEK = 'person-7:11';
const LOGGED = 'logged_time-7:10';
const HIDDEN = 'person-9:10';
/**
 * Has a row for person 7 but none for person 9, whose cell therefore stays empty.
 */
const rowMetas = createTestEngine().rowMetas;
const buildCell = vi.fn<(cells: unknown, key: CellKey) => Cell>();
const calcHeight = vi.fn();
const calcWorkDays = vi.fn();

const create = () => {
  const inputs = { maps: createMaps(), bimaps: createBimaps(), rowMetas, numVisibleWeeks: 2 };
  const cells = createCellStore();
  const buildCells = createBuildCells(inputs, { buildCell, calcHeight, calcWorkDays });
  return {
    ...inputs,
    cells,
    build: (keys: CellKey[], options?: BuildOptions) => buildCells(cells, keys, options),
  };
};
const listBuilt = () => buildCell.mock.calls.map(([, key]) => key);
const listHeights = () => calcHeight.mock.calls.map(([, rowId, column]) => `${rowId}:${column}`);

test('a lazy build leaves all but the work days to whoever reads the cell', () => {
  const { build, cells } = create();
  build([WEEK, LOGGED, HIDDEN], { lazyProcessing: true });
  // Work days are worked out for the person and the logged time row; the hidden row is left before
  // that step.
  expect([calcWorkDays.mock.calls.length, listBuilt()]).toEqual([2, []]);
  expect([...cells._getCellKeys()]).toEqual([WEEK, LOGGED, HIDDEN]);
  // Reading without revalidation doesn't build, so the first is still undefined, while the hidden
  // cell was stored at once.
  expect([cells._getCell(WEEK, false), cells[HIDDEN]?.items]).toEqual([undefined, []]);

  expect(cells[WEEK]).toBe(cells[WEEK]);
  expect([listBuilt(), listHeights()]).toEqual([[WEEK], [WEEK]]);
  const former = cells[WEEK];
  build([WEEK], { lazyProcessing: true });
  // The former cell stays until an ordinary read replaces it.
  expect(cells._getCell(WEEK, false)).toBe(former);
  expect(cells[WEEK]).not.toBe(former);
});

test('of a large load, a cell is marked once it is read', () => {
  const { build, cells } = create();
  // One more than the 1000 that are marked at once.
  const keys = Array.from({ length: 1001 }, (_key, week): CellKey => `person-7:${week}`);
  build(keys, { lazyProcessing: true });
  expect([calcWorkDays.mock.calls.length, [...cells._getCellKeys()]]).toEqual([0, keys]);
  expect(cells[WEEK]).toBe(cells[WEEK]);
  expect([calcWorkDays.mock.calls.length, listBuilt()]).toEqual([1, [WEEK]]);
});

test('another build works out each row height once', () => {
  const { build } = create();
  build([WEEK, NEXT_WEEK, 'top:10', WEEK]);
  // The repeated key is built once, and weeks 10 and 11 share one block of two visible weeks,
  // whose height is kept at week 10. The top row gets no height.
  expect([listBuilt(), listHeights()]).toEqual([[WEEK, NEXT_WEEK, 'top:10'], [WEEK]]);
});

test('the cells of a project’s row change together', () => {
  const { build } = create();
  build(['project-3:5', 'project-3:9', 'project-4:5']);
  buildCell.mockClear();
  build(['project-3:5']);
  // Week 9 joins in because the store already knows it; project 4 is left alone.
  expect(listBuilt()).toEqual(['project-3:5', 'project-3:9']);
});

test('each task learns which of its person cells comes last', () => {
  const { bimaps, build, maps } = create();
  maps.task[1] = makeTask('1', { length: 5 });
  bimaps.task.replace('1', [WEEK, LOGGED, NEXT_WEEK]);
  const options: BuildOptions = {};
  build([NEXT_WEEK, WEEK, LOGGED], options);
  // Last means last in the order of the keys given, not the latest week; the logged time cell
  // comes after it but is no person cell.
  expect(options.lastAffectedCellKeyByTaskId).toEqual({ 1: WEEK });
  expect(maps.task[1]?.length).toBeUndefined();
});

test('a team holiday is also that of people who come later', () => {
  const engine = createTestEngine();
  engine.load('holiday', [makeHoliday(1, MONDAY)]);
  const meta = engine.rowMetas.get(`person-${PERSON_ID}`);
  if (!meta) throw new Error('No meta');
  // The row is added after the holiday was loaded, so its cell is marked only when it is read.
  engine.rowMetas.set('person-8', createRowMeta(8, 0, makePerson(), meta._serializedParams));
  const cell = engine.cells[toCellKey('person-8', engine.dates.toDescriptor(MONDAY)[0])];
  expect([cell?.items.length, cell?.workDays[1]]).toEqual([1, NON_WORK_DAY]);
});
