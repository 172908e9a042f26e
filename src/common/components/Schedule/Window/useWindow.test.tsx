import { act, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { PersonRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import type { ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import { createTestEngine, makePerson } from '@/common/dunavo/testing/createTestEngine';
import { makeTask } from '@/common/dunavo/testing/records';
import type { Cell } from '@/common/dunavo/types/cell';
import type { CellStore } from '@/common/dunavo/types/engine';
import { renderInKit } from '@/ui/testing/renderInKit';
import { SampleGrid } from '../testing/SampleGrid';
import { switchFlagsOff } from '../testing/switchFlagsOff';
import { buildWindowRows } from './buildWindowRows';
import type { ScheduleWindow } from './windowOptions';

type Element = ReactElement<Record<string, unknown>>;

beforeEach(switchFlagsOff);

/** Cells that are read while drawing tell their heights right after. */
const renderGrid = async (props: Parameters<typeof SampleGrid>[0]) => {
  const onWindow = vi.fn<(scheduleWindow: ScheduleWindow) => void>();
  await act(async () => void renderInKit(<SampleGrid {...props} onWindow={onWindow} />));
  return () => {
    const scheduleWindow = onWindow.mock.lastCall?.[0];
    if (!scheduleWindow) throw new Error('There is no window');
    const { top, main } = scheduleWindow.elements;
    return { ...scheduleWindow, top: top as Element[], main: main as Element[] };
  };
};

const PERSON_VIEW: Partial<ScheduleContextValue> = {
  singleUserView: true,
  logMyTimeView: true,
  suvPersonId: 1,
  baseColOffset: 749,
  numCols: 1,
};

test('without a place for its elements, the view of a single person gets its height', async () => {
  const scheduleWindow = (
    await renderGrid({
      numPeople: 1,
      hourHeight: 64,
      isPlaced: false,
      view: PERSON_VIEW,
    })
  )();
  const { rowsPositionManager, totalHeight, top } = scheduleWindow;
  const size = Math.max(608, window.innerHeight - 53);
  expect(rowsPositionManager.bounds).toEqual([{ id: 'person-1', offset: 0, size }]);
  expect(totalHeight).toBe(size - 2);
  expect(top.map(({ key }) => key)).toEqual(['pin-target-left', 'pin-target-right', 'top:749']);
});

test('today’s week of a person is built though nothing shows it', async () => {
  const { cells, dates } = createTestEngine();
  const build = vi.fn();
  cells._markAsStale(`person-1:${dates.getCurrentWeek()}`, build);
  await renderGrid({ numPeople: 1, isPlaced: false, view: PERSON_VIEW, options: { cells } });
  expect(build).toHaveBeenCalledOnce();
});

test('without people there are still the weeks', async () => {
  const { totalHeight, main, top } = (await renderGrid({ numPeople: 0 }))();
  expect([totalHeight, main]).toEqual([-2, []]);
  expect(top.length).toBeGreaterThan(10);
});

test('a time range that begins far away has the head of its first week', async () => {
  const timeRange = { start_date: '2023-11-06', end_date: '2024-06-01' };
  const { top } = (
    await renderGrid({
      view: { timeRange: timeRange as ScheduleContextValue['timeRange'] },
    })
  )();
  expect(top.filter(({ key }) => key === 'top:723')).toHaveLength(1);
  expect(top.at(-1)?.key).toBe('top:723');
});

test('the head of a row stays when another row comes in above', async () => {
  const rows = [1, 2].map((id) => {
    const data = { name: `Person ${id}`, people_id: id };
    return { type: 'person', id: `person-${id}`, key: `person-${id}`, data } as PersonRow;
  });
  const grid = (shown: PersonRow[]) => <SampleGrid options={{ rows: shown }} />;
  const { rerender } = await act(async () => renderInKit(grid(rows.slice(1))));
  const head = screen.getByText('Person 2');
  await act(async () => rerender(grid(rows)));
  expect(screen.getByText('Person 2')).toBe(head);
});

test('a dragged row comes first, and its gap lies in its place', async () => {
  const { main } = (await renderGrid({ options: { draggedRowId: 'person-3' } }))();
  const [row, gap, next] = main;
  expect([row?.key, next?.key]).toEqual(['person-3', 'person-1']);
  expect(row?.props.style).toMatchObject({ transform: undefined, zIndex: 999 });
  expect(gap?.props.style).toMatchObject({ transform: 'translate3d(0, 152px, 0)' });
  expect(main.filter(({ key }) => key === 'person-3')).toHaveLength(1);
});

test('a row that has grown above the view has its new height once it comes into sight', async () => {
  const engine = createTestEngine({ people: { 1: makePerson() } });
  const readWindow = await renderGrid({ numPeople: 4, options: { cells: engine.cells } });
  const grid = screen.getByTestId('scroll');
  const scrollTo = async (top: number) => {
    grid.scrollTop = top;
    await act(async () => void grid.dispatchEvent(new Event('scroll')));
    return readWindow().rowsPositionManager.bounds.map(({ size }) => size);
  };
  const rowHeight = 76;
  await scrollTo(1.5 * rowHeight);
  await act(async () => engine.load('task', [makeTask('long', { people_ids: [1], hours: 20 })]));
  expect(await scrollTo(1.4 * rowHeight)).toEqual([76, 76, 76, 76]);
  expect(await scrollTo(0.5 * rowHeight)).toEqual([172, 76, 76, 76]);
  // What is in sight stays there.
  expect(grid.scrollTop).toBe(0.5 * rowHeight + 96);
});

test('rows are as high as the engine’s blocks say, though the grid has room for other ones', async () => {
  const engine = createTestEngine({ people: { 1: makePerson() }, numVisibleWeeks: 5 });
  engine.load('task', [makeTask('long', { people_ids: [1], hours: 20 })]);
  const readWindow = await renderGrid({ numPeople: 1, options: { cells: engine.cells } });
  expect(readWindow().rowsPositionManager.bounds[0]?.size).toBe(172);
});

test('a row that the pointer is busy with stays under it, though one above it grows', async () => {
  const engine = createTestEngine({ people: { 1: makePerson() } });
  await renderGrid({ numPeople: 4, options: { cells: engine.cells, getHeldRow: () => 2 } });
  await act(async () => engine.load('task', [makeTask('long', { people_ids: [1], hours: 20 })]));
  expect(screen.getByTestId('scroll').scrollTop).toBe(96);
});

test('the list’s end stays away while a row is held, though the row gets lower', async () => {
  const engine = createTestEngine({ people: { 1: makePerson() } });
  engine.load('task', [makeTask('long', { people_ids: [1], hours: 20 })]);
  let heldRow: number | undefined = 0;
  const readWindow = await renderGrid({
    numPeople: 2,
    options: { cells: engine.cells, getHeldRow: () => heldRow },
  });
  const { totalHeight } = readWindow();
  const shorten = (hours: number) =>
    act(async () => engine.load('task', [makeTask('long', { people_ids: [1], hours })]));
  await shorten(15);
  expect(readWindow().totalHeight).toBe(totalHeight);
  heldRow = undefined;
  await shorten(14);
  expect(readWindow().totalHeight).toBeLessThan(totalHeight);
});

test('rows stand still from the first sideways scroll until 500 ms after the last', async () => {
  vi.useFakeTimers();
  const animations = { enable: vi.fn(), disable: vi.fn() };
  await renderGrid({ options: { animations } });
  const grid = screen.getByTestId('scroll');
  act(() => vi.advanceTimersByTime(1000));
  animations.disable.mockClear();
  animations.enable.mockClear();

  const scrollTo = async (left: number, top: number) => {
    grid.scrollLeft = left;
    grid.scrollTop = top;
    await act(async () => void grid.dispatchEvent(new Event('scroll')));
    act(() => vi.advanceTimersByTime(100));
  };
  const { scrollLeft } = grid;
  await scrollTo(scrollLeft, 300);
  expect(animations.disable).not.toHaveBeenCalled();
  for (const step of [1, 2, 3]) await scrollTo(scrollLeft + step, 300);
  expect(animations.disable).toHaveBeenCalledOnce();
  act(() => vi.advanceTimersByTime(399));
  expect(animations.enable).not.toHaveBeenCalled();
  act(() => vi.advanceTimersByTime(1));
  expect(animations.enable).toHaveBeenCalledOnce();
});

test('a bar that goes on into the range brings the cell where it begins', () => {
  const rows = ['project-1', 'project-2', 'project-3'].map(
    (id) => ({ id, type: 'project' }) as ScheduleRow,
  );
  const bar = { dependsOnCols: [3, 3] } as Partial<Cell> as Cell;
  const cells = { 'project-2:5': bar, 'project-2:6': bar } as Partial<CellStore> as CellStore;
  const range = { colStart: 5, colStop: 7, rowStart: 1, rowStop: 2, overscan: 1 };
  const windowRows = buildWindowRows({ ...range, cells, rows });
  expect(windowRows.map(({ columns }) => columns.map(({ colIdx }) => colIdx))).toEqual([
    [],
    [5, 3, 6],
    [],
  ]);
});
