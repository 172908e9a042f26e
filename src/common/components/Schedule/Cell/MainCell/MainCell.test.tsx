/*
 * Draws sample weeks of the schedule grid and checks what their cells hold: the marks of days off,
 * overtime and locked days, a project's shading and dates, the pointer's effects, redraws and
 * print lines. Records go into a test engine, which renderWeeks mounts together with one store
 * that the tests share. The marks are judged by their inline left offset, which findDays turns
 * back into day numbers, 0 for Monday. The first week begins on Monday 6 May 2024. The lock period
 * and the loading of task names are mocked.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { FETCH_TASKS_SUCCESS } from '@/common/actions/tasks/actionTypes';
import type { ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import { createTestEngine, makePerson } from '@/common/dunavo/testing/createTestEngine';
import { loadProjectRows } from '@/common/dunavo/testing/loadProjectRows';
import {
  FRIDAY,
  MONDAY,
  makeMilestone,
  makeOneOff,
  makePhase,
  makeTask,
  PERSON_ID,
  THURSDAY,
  TUESDAY,
  WEDNESDAY,
} from '@/common/dunavo/testing/records';
import { getDunavoReduxData, type ScheduleReduxState } from '@/common/selectors/dunavo';
import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import { renderInKit } from '@/ui/testing/renderInKit';
import { loadItemColors, personRow } from '../../testing/entityItems';
import { makeProjectRow, SampleWeeks, sampleCellActions } from '../../testing/SampleWeeks';
import type { MainCellProps } from '../../Window/renderers';
import { lockedDayItem } from './Item/lockedDayItem.css';
import { box as nonWorkDay } from './Item/nonWorkDayItem.css';
import { overtimeItemBox } from './Item/overtimeItem.css';

vi.mock('../../../../selectors/lockLoggedTime', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  getLockPeriodDates: () => LOCK_PERIOD,
}));
/**
 * Vitest lifts mock calls above the imports, so what a factory refers to has to be lifted too, by
 * vi.hoisted. 9 May is the Thursday of the first week.
 */
const LOCK_PERIOD = vi.hoisted(() => ({ latest: '2024-05-09', next: null }));

const prefetchTaskMetas = vi.hoisted(() => vi.fn());
vi.mock('@/common/lib/hooks/useTaskMetasPrefetch', () => ({
  useTaskMetasPrefetch: () => ({ prefetchTaskMetas }),
}));

const DAY_WIDTH = 90;
/**
 * The Wednesday of the second week, day 2.
 */
const NEXT_WEEK = '2024-05-15';
const store = createCompanyStore('Olivia');
beforeEach(loadItemColors);

/**
 * The settings are spread last, so a test can override the week start or the people as well as add
 * to them.
 */
const createEngine = (person = {}, settings = {}) =>
  createTestEngine({
    mondayStart: true,
    people: { [PERSON_ID]: makePerson(person) },
    ...settings,
  });

type Options = {
  row?: MainCellProps['row'];
  weeks?: number;
  cell?: Partial<MainCellProps>;
  view?: Partial<ScheduleContextValue>;
};

/**
 * Passing undefined as the engine gives a fresh default one. The layer is the first child of a
 * cell's outer element; it carries the background and holds the marks as its children.
 */
const renderWeeks = (engine = createEngine(), { row = personRow, ...options }: Options = {}) => {
  const { container } = renderInKit(<SampleWeeks {...{ engine, store, row }} {...options} />);
  const cells = [...container.querySelectorAll<HTMLElement>('.MainCell-Wrapper')];
  return { container, cells, layers: cells.map((each) => each.firstElementChild as HTMLElement) };
};

/** The days on which the marks stand, by week. */
const findDays = (cells: HTMLElement[], className: string) =>
  cells.map((cell) =>
    [...cell.querySelectorAll<HTMLElement>(`.${className.split(' ').join('.')}`)].map((mark) =>
      Math.floor(Number.parseInt(mark.style.left, 10) / DAY_WIDTH),
    ),
  );

describe('days of a person', () => {
  test.each([
    ['begins in the second week', { start_date: NEXT_WEEK }, [all(), [0, 1, 5, 6], [5, 6]]],
    ['ends in the second week', { end_date: NEXT_WEEK }, [[5, 6], [3, 4, 5, 6], all()]],
    [
      'lasts from Tuesday to Wednesday',
      { start_date: TUESDAY, end_date: WEDNESDAY },
      [[0, 3, 4, 5, 6], all(), all()],
    ],
  ])('no work before and after an employment that %s', (_name, person, expected) => {
    // Three weeks show the turn and a full week on either side where there is one: a start on
    // Wednesday 15 May leaves the first week wholly off, then days 0 and 1 of the second beside
    // its weekend, then a plain weekend.
    const { cells } = renderWeeks(createEngine(person), { weeks: 3 });
    // The order in which the marks are drawn doesn't matter here. The default sort compares as
    // text, which is right for the single digits 0 to 6.
    const days = findDays(cells, nonWorkDay).map((week) => week.sort());
    expect(days).toEqual(expected);
  });

  // Tuesday gets 9 hours and a band. Saturday 11 May gets 9 hours as well, but the one-off makes
  // it an extra work day, so it has none. Friday's 6 hours are too few for one.
  test('a day with more hours than the person works, but no extra work day, has a band', () => {
    const engine = createEngine();
    const one = (id: string, date: string, hours: number) =>
      makeTask(id, { start_date: date, end_date: date, hours });
    engine.load('oneOff', [makeOneOff(1, '2024-05-11')]);
    engine.load('task', [one('a', TUESDAY, 9), one('b', '2024-05-11', 9), one('c', FRIDAY, 6)]);
    const { cells } = renderWeeks(engine);
    expect(findDays(cells, overtimeItemBox)).toEqual([[1]]);

    const [item] = engine.readItems('task').filter(({ entityId }) => entityId === 'c');
    if (!item) throw new Error('The task has no item');
    // Resizing the Friday task forces a band onto day 4 although its hours haven't changed. A
    // shallow copy is loaded, so the engine receives a new object that carries the flag.
    item.entity.isResizingVertically = true;
    act(() => engine.load('task', [{ ...item.entity }]));
    expect(findDays(cells, overtimeItemBox)).toEqual([[1, 4]]);
    // Tuesday's band is there for its hours, Friday's for the resizing alone.
    expect(screen.getAllByTestId('overtime-item').map((band) => band.dataset.isForced)).toEqual([
      'false',
      'true',
    ]);
  });

  // The last locked day counts: a lock up to Thursday 9 May marks days 0 to 3. In the ordinary
  // view the same period marks nothing.
  test('days are locked where time is logged alone', () => {
    expect(findDays(renderWeeks().cells, lockedDayItem)).toEqual([[]]);
    const { cells } = renderWeeks(undefined, { view: { logTimeView: true } });
    expect(findDays(cells, lockedDayItem)).toEqual([[0, 1, 2, 3]]);
  });
});

function all() {
  return [0, 1, 2, 3, 4, 5, 6];
}

describe('a week that is still loading', () => {
  test('has its marks, but none of its items', () => {
    const engine = createEngine();
    engine.load('task', [makeTask('a')]);
    const cell = { isColumnFetched: false };
    const { cells, layers } = renderWeeks(engine, { cell });
    expect(findDays(cells, nonWorkDay)).toEqual([[5, 6]]);
    expect(cells[0]?.querySelector('.ItemWrapper')).toBeNull();
    expect(layers[0]?.dataset).toMatchObject({ visible: 'true', dark: 'false' });
  });

  // The row has no dates of its own, so the two children are the phase and the milestone.
  test('shows the milestones and phases of a project', async () => {
    const engine = createEngine();
    loadProjectRows(engine, { phase: [makePhase(5)], milestone: [makeMilestone(1)] });
    const row = makeProjectRow(null, null);
    const { layers } = renderWeeks(engine, { row, cell: { isColumnFetched: false } });
    expect(layers[0]?.children).toHaveLength(2);
    // Their colours are worked out in turns.
    await act(async () => {});
  });
});

describe('the dates of a project', () => {
  const shade = 'rgba(210, 210, 210, 0.3)';

  // Wednesday is day 2, so the shade begins at 2 × 90 = 180px and runs to the end of the week. 21
  // May is the Tuesday of the third week, and since the last day is included, the shade there ends
  // at 180px too. The week between is shaded throughout, the fourth not at all.
  test('shade its days', () => {
    const row = makeProjectRow(WEDNESDAY, '2024-05-21');
    const { layers } = renderWeeks(undefined, { row, weeks: 4 });
    const grounds = layers.map((layer) => layer.style.background);
    expect(grounds[0]).toContain(`${shade} 180px, ${shade} 100%`);
    expect(grounds[1]).toBe(shade);
    expect(grounds[2]).toContain(`${shade} 0px, ${shade} 180px`);
    expect(grounds[3]).toBe('');
  });

  // After the dates comes one list for each of the two weeks. An entry is a mark's left offset and
  // its text; the lines have no text and stand before the labels. With 27px days, 6 to 9 May is 3
  // days apart and shares one label, while 6 to 10 May is 4 apart and gets two. Both dates that
  // fall on a hidden weekend move to the edge of the five-day week, 5 × 90 = 450px.
  test.each([
    ['apart', 90, MONDAY, '2024-05-17', ['0px', '0px 6 May'], ['450px', '450px 17 May']],
    ['of one day', 90, WEDNESDAY, WEDNESDAY, ['180px', '270px', '180px 8 May'], []],
    ['close in months', 27, MONDAY, THURSDAY, ['0px', '108px', '0px 6 May - 9 May'], []],
    ['less close', 27, MONDAY, FRIDAY, ['0px', '135px', '0px 6 May', '135px 10 May'], []],
    ['over a weekend', 27, FRIDAY, '2024-05-13', ['108px', '108px 10 May - 13 May'], ['27px']],
    [
      'on hidden days',
      90,
      '2024-05-11',
      '2024-05-19',
      ['450px', '450px 11 May'],
      ['450px', '450px 19 May'],
    ],
  ])('are written where they stand: %s', (_name, dayWidth, start, end, ...expected) => {
    const engine = createEngine({}, { rightHiddenDays: 2 });
    const row = makeProjectRow(start, end);
    const view = { numDays: 5 };
    const { layers } = renderWeeks(engine, { row, view, weeks: 2, cell: { dayWidth } });
    const marks = layers.map(({ children }) =>
      [...children].map((mark) => `${(mark as HTMLElement).style.left} ${mark.textContent}`.trim()),
    );
    expect(marks).toEqual(expected);
  });
});

describe('the pointer', () => {
  it('is followed over the grid', () => {
    const trackMouse = vi.fn();
    const actions = { ...sampleCellActions, trackMouse };
    const { cells } = renderWeeks(undefined, { cell: { actions, rowGroupTop: 300, rowIdx: 4 } });
    const [cell] = cells;
    const rowGroup = cell?.parentElement;
    const container = rowGroup?.parentElement;
    if (!cell || !rowGroup || !container) throw new Error('The cell stands alone');
    rowGroup.dataset.translateY = '300';
    // The DOM offers these offsets as read-only properties, so they are defined on the elements
    // themselves; scroll positions can simply be assigned.
    Object.defineProperty(rowGroup, 'offsetTop', { value: 7 });
    Object.defineProperty(cell, 'offsetLeft', { value: 630 });
    Object.defineProperty(cell, 'offsetParent', { value: rowGroup });
    Object.defineProperty(container, 'offsetTop', { value: 50 });
    Object.assign(container, { scrollTop: 100, scrollLeft: 1000 });

    fireEvent.mouseMove(cell, { clientX: 400, clientY: 290 });
    // The expected numbers follow from the offsets above: 400 - 630 + 1000 = 770 across, 290 - 7 =
    // 283, and 290 + 100 - 50 = 340 down the grid, which is 40 below the row group's top at 300.
    const colIdx = createEngine().dates.toDescriptor(MONDAY)[0];
    expect(trackMouse).toHaveBeenCalledExactlyOnceWith(
      ...[colIdx, 4, 400 - 630 + 1000, 283, 40, 630, 340, 400, 290],
    );
  });

  it('begins a selection with its first button, on nothing else that can be pressed', () => {
    const onCellMouseDown = vi.fn();
    const actions = { ...sampleCellActions, onCellMouseDown };
    const { layers } = renderWeeks(undefined, { cell: { actions } });
    const [layer] = layers;
    if (!layer) throw new Error('There is no cell');
    // The path lies two levels inside the button, so a press on an icon has to count as a press on
    // its button.
    layer.insertAdjacentHTML('beforeend', '<button><svg><path /></svg></button><input />');
    fireEvent.mouseDown(layer, { button: 2 });
    for (const control of layer.querySelectorAll('path, input')) fireEvent.mouseDown(control);
    expect(onCellMouseDown).not.toHaveBeenCalled();
    fireEvent.mouseDown(layer);
    expect(onCellMouseDown).toHaveBeenCalledExactlyOnceWith();
  });

  it('has the task names of a project loaded', () => {
    // A person's row comes first, to show that entering it loads nothing.
    fireEvent.mouseEnter(renderWeeks().cells[0] as HTMLElement);
    expect(prefetchTaskMetas).not.toHaveBeenCalled();
    const { cells } = renderWeeks(undefined, { row: makeProjectRow(null, null) });
    fireEvent.mouseEnter(cells[0] as HTMLElement);
    expect(prefetchTaskMetas).toHaveBeenCalledExactlyOnceWith(1);
  });
});

test('only the week that has changed is drawn again', () => {
  const engine = createEngine();
  engine.load('task', [makeTask('a')]);
  const rowMeta = engine.rowMetas.get(personRow.id);
  if (!rowMeta) throw new Error('The person has no row');
  // The call stands for a redraw: drawing a week of this row asks for its days off, with the
  // week's Monday as the argument.
  const getNonWorkDayItems = vi.spyOn(rowMeta, 'getNonWorkDayItems');
  renderWeeks(engine, { weeks: 4 });
  // Forgets the calls of the first drawing, so that later counts cover redraws alone.
  getNonWorkDayItems.mockClear();

  // Neither a task of person 99 nor a new set of records in the store may redraw this person's
  // weeks. The check that the records object has changed keeps the test from passing because
  // nothing happened.
  act(() => engine.load('task', [makeTask('b', { people_ids: [99] })]));
  const records = getDunavoReduxData(store.getState() as ScheduleReduxState);
  act(() => void store.dispatch({ type: FETCH_TASKS_SUCCESS, items: [makeTask('201')] }));
  expect(getDunavoReduxData(store.getState() as ScheduleReduxState)).not.toBe(records);
  expect(getNonWorkDayItems).not.toHaveBeenCalled();

  // The task lies in the second of four weeks, so one call with that week's Monday is expected.
  act(() => engine.load('task', [makeTask('c', { start_date: NEXT_WEEK, end_date: NEXT_WEEK })]));
  expect(getNonWorkDayItems).toHaveBeenCalledExactlyOnceWith('2024-05-13');
});

test('printers get the lines between the days', () => {
  const { layers } = renderWeeks(undefined, { view: { printMode: true } });
  // Seven days have six lines between them, each on the last pixel of its day: 90 - 1 = 89, 180 -
  // 1 = 179, up to 539. The slice leaves out the other marks of the layer.
  const lines = [...(layers[0]?.children ?? [])].slice(0, 6) as HTMLElement[];
  expect(lines.map((line) => line.style.left)).toEqual(
    [89, 179, 269, 359, 449, 539].map((left) => `${left}px`),
  );
});
