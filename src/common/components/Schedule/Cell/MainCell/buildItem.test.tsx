/*
 * Checks which component buildItem picks for each kind of item and when it draws nothing, then the
 * two row rules from landingPlaces on their own. The elements are inspected but not rendered, so
 * bare objects cast to the prop types are enough.
 */
import { expect, test, vi } from 'vitest';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { CellItem } from '@/common/dunavo/types/cell';
import buildItem from './buildItem';
import EntityItem from './Item/EntityItem';
import HolidayItem from './Item/HolidayItem';
import { LockedDayItem } from './Item/LockedDayItem';
import { NonWorkDayItem } from './Item/NonWorkDayItem';
import { OneOffItem } from './Item/OneOffItem';
import { OvertimeItem } from './Item/OvertimeItem';
import type { CellProps, DrawnItem, ViewProps } from './ItemProps';
import { isLandingInRow, isSelectedInRow } from './landingPlaces';

/**
 * The id ignores the project, so one person's rows under projects 7 and 9 share the id person-7.
 */
const getRow = (type: ScheduleRow['type'], projectId?: number) =>
  ({ type, projectId, id: `${type}-7` }) as ScheduleRow;

const makeItem = (type: string, entity: object = {}, fields: object = {}) =>
  ({ type, key: `7:${type}`, x: 0, w: 1, entity, ...fields }) as DrawnItem;

/**
 * Has neither row nor reduxData, which makes it the case for kinds that need no person's row.
 */
const header = { actions: {}, dayWidth: 90 } as CellProps;
const cell = { ...header, row: getRow('person'), reduxData: {} } as CellProps;

const build = (item: DrawnItem, props = cell, view: ViewProps = {}) => buildItem(props, item, view);

// The two timeoff lines differ only in region_holiday_id, which alone turns time off into a
// holiday.
test.each([
  ['task', {}, EntityItem],
  ['timeoff', {}, EntityItem],
  ['timeoff', { region_holiday_id: 3 }, HolidayItem],
  ['holiday', {}, HolidayItem],
  ['nonWorkDay', {}, NonWorkDayItem],
  ['lockedDay', {}, LockedDayItem],
])('a %s with %j is drawn in a row alone', (type, entity, Item) => {
  expect(build(makeItem(type, entity))).toMatchObject({ type: Item, key: `7:${type}` });
  expect(build(makeItem(type, entity), header)).toBeNull();
});

test.each([
  ['oneOff', OneOffItem],
  ['overtime', OvertimeItem],
])('a day marked %s needs no row', (type, Item) => {
  expect(build(makeItem(type), header)?.type).toBe(Item);
});

test('nothing draws an item of a kind that nobody knows', () => {
  expect(build(makeItem('cycle'))).toBeNull();
});

test('a view can draw logged time by itself', () => {
  const Card = vi.fn();
  // No hourHeight is given here, so the 0 expected below is buildItem's own default.
  const props = { ...cell, customLoggedTimeItem: Card, itemsInited: true };
  const view = { isTimer: true, itemIdx: 2, suvSingleDay: '2024-05-15' };
  const card = build(makeItem('loggedTime'), props, view);
  expect(card?.type).toBe(Card);
  expect(card?.props).toMatchObject({ ...view, itemsInited: true, hourHeight: 0 });
});

test('under another project, a dragged task stays what it is', () => {
  // Project 9 doesn't match the row's project 7, so the item isn't landing and must fall through
  // to the ordinary task instead of becoming a placeholder or vanishing.
  const task = makeItem('task', { project_id: 9 }, { isPlaceholder: true });
  const props = { ...cell, row: getRow('person', 7) };
  expect(build(task, props, { viewType: 'projects' })?.type).toBe(EntityItem);
});

test('a selection shows only under the project where it began', () => {
  const selection = makeItem('selection', { projectViewProjectId: 7 }) as Parameters<
    typeof isSelectedInRow
  >[0];
  // A row without a project, or no row at all, has nothing to compare with and shows the
  // selection.
  const rows = [getRow('person', 7), getRow('person', 9), getRow('person'), undefined];
  expect(rows.map((row) => isSelectedInRow(selection, row))).toEqual([true, false, true, true]);
});

// The string '7' must match the number 7, and time off without a project_id falls back to
// projectViewProjectId. The two milestone lines differ only in the view: without one, just a
// timeRange lands.
test.each<[string, object, ScheduleRow, ViewProps['viewType'], boolean]>([
  ['task', { project_id: 9 }, getRow('person'), 'people', true],
  ['task', { project_id: 9 }, getRow('person', 7), 'projects', false],
  ['task', { project_id: '7' }, getRow('person', 7), 'projects', true],
  ['timeoff', { projectViewProjectId: 7 }, getRow('person', 7), 'projects', true],
  ['milestone', { project_id: 9 }, getRow('project'), 'projects', true],
  ['milestone', { project_id: 9 }, getRow('project'), undefined, false],
  ['timeRange', {}, getRow('person'), undefined, true],
])(
  'a dragged %s of %j over %j in the view %s lands there: %s',
  (type, entity, row, view, lands) => {
    expect(isLandingInRow(makeItem(type, entity) as CellItem, row, view)).toBe(lands);
  },
);
