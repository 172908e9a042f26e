/*
 * Tests the table both through the page, by clicking what a user sees, and through its ref, by
 * reading state and calling methods. Most tests start from openTable, which renders a table and
 * returns helpers that read it afresh at each call. Selected keys are compared as strings, and
 * checkbox states as the words of showState.
 */
import { act, fireEvent, screen, within } from '@testing-library/react';
import { type ComponentProps, createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { ResizeService } from '@/libs/web/ResizeService';
import { renderInKit } from '@/ui/testing/renderInKit';
import Table from './index';
import { isGroupHeader, type TableRow } from './TableRow';

type Row = Partial<TableRow> & Pick<TableRow, 'key'>;

const COLUMNS = [
  { key: 'name', title: 'Name' },
  { key: 'team', title: 'Team' },
  { key: 'role', title: 'Role', sortable: false },
];

/**
 * The row is spread last, so a test can override the defaults, as with canEdit: false. Key 1 gets
 * the name "N1", by which tests find it.
 */
const toRow = (row: Row): TableRow => ({ canEdit: true, name: `N${row.key}`, ...row });

const openTable = (rows: Row[], props: Partial<ComponentProps<typeof Table<Row>>> = {}) => {
  const ref = createRef<Table<Row>>();
  const all = { ref, rows, rowRenderer: toRow, columns: COLUMNS, ...props };
  const { rerender, user } = renderInKit(<Table {...all} />);
  const table = ref.current;
  if (!table) throw new Error('The table is not there');
  return {
    table,
    user,
    // Merges into the first props, not into those of an earlier update, so whatever should stay
    // must be passed again.
    update: (next: Partial<typeof all>) => rerender(<Table {...all} {...next} />),
    getHeights: () => table.state.rows.map((_, index) => table.getRowHeight({ index })),
    // Object.keys gives strings and lists integer-like keys in ascending order, so the order of
    // clicks does not show in the result.
    getSelected: () => Object.keys(table.state.selected),
    getBoxes: () => screen.queryAllByRole<HTMLInputElement>('checkbox'),
  };
};

/**
 * Looks at checked first: a box that is both checked and indeterminate would read as a tick.
 */
const showState = ({ checked, indeterminate }: HTMLInputElement) => {
  if (checked) return 'tick';
  return indeterminate ? 'dash' : 'empty';
};

test('groups by what the cells say, again when a value comes back', () => {
  const { table, getHeights } = openTable(
    [
      { key: 1, team: 'A' },
      { key: 2, team: { label: 'The A team', value: 'A' } },
      { key: 3 },
      { key: 4, team: 1 },
      { key: 5, team: '1' },
      { key: 6, team: 'A' },
      { key: 7, team: null },
    ],
    { sortBy: 'team' },
  );
  // The record with value 'A' joins the group of the plain 'A', and the row without a team stays
  // in the group above. The number 1 and the string '1' open separate groups although their header
  // keys are equal, and null opens one too.
  const { rows } = table.state;
  expect(rows.map(({ key }) => key)).toEqual([
    'group-A',
    1,
    2,
    3,
    'group-1',
    4,
    'group-1',
    5,
    'group-A',
    6,
    'group-null',
    7,
  ]);
  // The first header is 39 high, later ones 56, and each row here 52.
  expect(getHeights()).toEqual([39, 52, 52, 52, 56, 52, 56, 52, 56, 52, 56, 52]);
  // Counting starts again under every header, hence the run of true for groups of one row.
  expect(rows.flatMap((row) => (isGroupHeader(row) ? [] : [row.isOddRow]))).toEqual([
    true,
    false,
    true,
    true,
    true,
    true,
    true,
  ]);
});

test('groups projects by their status, and leaves phases where they are', () => {
  const items = [{ status: 2 }, { status: 0, phase_id: 3 }, { status: 1 }];
  const rows = items.map((item, key) => ({ ...item, key }));
  // The rendered status is a function, so the group names can only come from the items themselves.
  const rowRenderer = ({ key }: Row) => ({ key, status: () => 'shown' });
  const { table, update } = openTable(rows, { rowRenderer, sortBy: 'status' });
  const getKeys = () => table.state.rows.map(({ key }) => key);
  // Item 1 has a phase_id and opens no group despite its different status.
  expect(getKeys()).toEqual(['group-Confirmed', 0, 1, 'group-Tentative', 2]);
  update({ rows: [...rows], nonGroupKeys: ['status'] });
  expect(getKeys()).toEqual([0, 1, 2]);
});

test('a parent and its children are one block', () => {
  const { table, getHeights } = openTable([
    { key: 1 },
    { key: 2, entity: 'p', color: 'red' },
    { key: 3, parent: 'p' },
    { key: 4, parent: 'p', color: 'blue' },
    { key: 5, parent: 'nobody' },
    { key: 6, style: { height: 30 } },
  ]);
  const { rows } = table.state;
  // Rows of a block are 48 high except the last, which has the usual 52. A child whose parent is
  // not there stands alone, and a height in the row's style wins.
  expect(getHeights()).toEqual([52, 48, 48, 52, 52, 30]);
  expect(rows.map(table.getBorderRadius)).toEqual([
    '4px 4px 4px 4px',
    '4px 4px 0 0',
    '0 0 0 0',
    '0 0 4px 4px',
    '4px 4px 4px 4px',
    '4px 4px 4px 4px',
  ]);
  // The block of keys 2 to 4 counts as one row for the striping. Key 3 takes its parent's colour,
  // while key 4 keeps its own.
  expect(rows.map((row) => !isGroupHeader(row) && [row.isOddRow, row.color])).toEqual([
    [true, undefined],
    [false, 'red'],
    [false, 'red'],
    [false, 'blue'],
    [true, undefined],
    [false, undefined],
  ]);
});

test('heights follow the window', () => {
  const { getHeights } = openTable(
    [
      { key: 1, team: 'A' },
      { key: 2, height: 60 },
    ],
    {
      sortBy: 'team',
    },
  );
  // Nothing is rendered after this, so getRowHeight has to read the breakpoint when it is called.
  document.body.style.setProperty('--current-breakpoint', 'small');
  expect(getHeights()).toEqual([29, 94, 60]);
  // The body outlives this test, so the property must go.
  document.body.style.removeProperty('--current-breakpoint');
});

// The group name "constructor" also exists on every plain object, so a careless lookup by name
// would find something there.
test('a group’s checkbox selects, shows what was changed since, and takes back its own', async () => {
  const { user, getBoxes, getSelected, update } = openTable(
    [
      { key: 1, team: 'constructor' },
      { key: 2, team: 'constructor', preventSelect: true },
      { key: 3, team: 'constructor', canEdit: false },
      { key: 4, team: 'B' },
    ],
    { sortBy: 'team' },
  );
  // Gives the selected keys, then the states of select-all and of the first group.
  const press = async (position: number) => {
    await user.click(getBoxes()[position] as HTMLInputElement);
    return [getSelected().join(), getBoxes().map(showState).slice(0, 2).join()];
  };
  // All, the group, its three rows, the other group, its row.
  expect(await press(1)).toEqual(['1,2', 'dash,tick']);
  // Row 1 is taken out and then put back, yet the group keeps its dash: it remembers that a row
  // was changed, not whether all are selected.
  expect(await press(2)).toEqual(['2', 'dash,dash']);
  expect(await press(2)).toEqual(['1,2', 'dash,dash']);
  expect(await press(6)).toEqual(['1,2,4', 'dash,dash']);
  // Only the group's own rows are released; key 4 from the other group stays.
  expect(await press(1)).toEqual(['4', 'dash,empty']);
  await press(1);
  update({
    rows: [
      { key: 1, team: 'constructor' },
      { key: 5, team: 'constructor' },
    ],
  });
  // The new row 5 joins a selected group without being selected itself, so the group shows a dash.
  expect(getBoxes().map(showState)).toEqual(['dash', 'dash', 'tick', 'empty']);
});

// Each case gives its name, the rows, the keys selected by one click and the state of select-all
// after it. A row with preventSelect is skipped and does not hinder the tick; one that can't be
// edited is skipped too but leaves a dash.
test.each<[string, Row[], string, string]>([
  ['all', [{ key: 1 }, { key: 2 }], '1,2', 'tick'],
  ['all that are meant', [{ key: 1 }, { key: 2, preventSelect: true }], '1', 'tick'],
  ['not one that can’t be edited', [{ key: 1 }, { key: 2, canEdit: false }], '1', 'dash'],
  ['none, where none is meant', [{ key: 1, preventSelect: true }], '', 'empty'],
  [
    'each group',
    [
      { key: 1, team: 'A' },
      { key: 2, team: 'B' },
    ],
    '1,2',
    'tick',
  ],
  ['none without a group', [{ key: 1 }, { key: 2, team: 'B' }], '2', 'dash'],
])('select-all selects %s', async (_, rows, keys, state) => {
  const { user, getBoxes, getSelected } = openTable(rows, { sortBy: 'team' });
  const [all] = getBoxes() as [HTMLInputElement];
  await user.click(all);
  expect([getSelected().join(), showState(all)]).toEqual([keys, state]);
  await user.click(all);
  // A second click clears everything; where nothing could be selected, the box stays as it was.
  expect([getSelected().join(), showState(all)]).toEqual(['', keys ? 'empty' : state]);
});

test('rows ticked one by one tick select-all, in groups too', () => {
  const { table, getBoxes } = openTable(
    [
      { key: 1, team: 'A' },
      { key: 2, team: 'A' },
    ],
    {
      sortBy: 'team',
    },
  );
  // toggleSelection returns the handler, hence the second call. The group's box stays empty
  // afterwards, since it follows its own press or select-all, not its rows.
  act(() => {
    table.toggleSelection(1, 'A')();
    table.toggleSelection(2, 'A')();
  });
  expect(getBoxes().map(showState)).toEqual(['tick', 'empty', 'tick', 'tick']);
});

test('a checkbox keeps its click from the row, unless it can’t be pressed', async () => {
  const onClick = vi.fn();
  const { user, getBoxes, getSelected } = openTable([
    { key: 1, onClick },
    { key: 2, onClick, canEdit: false },
  ]);
  const press = async (element: Element | null | undefined) => {
    if (element) await user.click(element);
    return [getSelected().join(), onClick.mock.calls.length];
  };
  const [, first, second] = getBoxes();
  // The drawn box lies in the label, so a click on it makes the browser click the input as well;
  // neither click may reach the row.
  const boxOf = (input?: HTMLInputElement) => input?.closest('label')?.querySelector('svg');
  expect(await press(boxOf(first))).toEqual(['1', 0]);
  expect(await press(first)).toEqual(['', 0]);
  expect(await press(boxOf(second))).toEqual(['', 1]);
});

test('nothing is selected any more when the owner is asked to sort', async () => {
  const { table, user, getSelected, update } = openTable([{ key: 1 }], { sortBy: 'name' });
  act(table.toggleSelectAll);
  await user.click(screen.getByText('Team'));
  // Without a handler for sorting, a click on a title leaves the selection alone.
  expect(getSelected()).toEqual(['1']);

  const asked: unknown[] = [];
  // Appends the keys still selected at the moment of the call, so a request without any proves
  // that they were cleared first.
  const ask = (...request: unknown[]) => asked.push([...request, ...getSelected()]);
  update({ onSortByChange: ask, onSortOrderChange: ask });
  for (const title of ['Team', 'Role', 'Name']) await user.click(screen.getByText(title));
  update({ onSortByChange: ask, onSortOrderChange: ask, sortOrder: 'desc' });
  act(table.toggleSelectAll);
  await user.click(screen.getByText('Name'));
  // Another column asks for ascending order, the present one for the opposite order, and "Role"
  // for nothing because it is not sortable.
  expect(asked).toEqual([['team', 'asc'], ['desc'], ['asc']]);
});

test('actions on the selection take the place of the owner’s in a wide window', async () => {
  const action = vi.fn();
  const onOutside = vi.fn();
  const { table, user, update } = openTable([{ key: 7 }, { key: 12 }], {
    renderActions: () => 'Add',
    getMultiSelectActions: () => [{ label: 'Archive', action }],
  });
  document.body.addEventListener('click', onOutside);
  act(table.toggleSelectAll);
  // The owner's actions are hidden but stay in the document.
  expect(screen.getByText('Add').style.display).toBe('none');
  await user.click(screen.getByText('Archive'));
  expect(action).toHaveBeenCalledWith(['7', '12']);
  expect(onOutside).not.toHaveBeenCalled();

  // Whoever searches for one row after the other selects both.
  update({ rows: [{ key: 12 }] });
  // Key 7 is no longer among the rows but still counts and is still passed to the action.
  expect(screen.getByText('2 selected')).toBeTruthy();
  await user.click(screen.getByText('Archive'));
  expect(action).toHaveBeenLastCalledWith(['7', '12']);
  update({ rows: [{ key: 7 }, { key: 12 }] });
  await user.click(screen.getByText('Clear'));
  expect(screen.queryByText('2 selected')).toBeNull();

  act(table.toggleSelectAll);
  expect(screen.getByText('2 selected')).toBeTruthy();
  vi.stubGlobal('innerWidth', 740);
  // The stub alone tells the table nothing; this call makes it look at the width again.
  act(() => table.recomputeRowHeights());
  expect(screen.queryByText('2 selected')).toBeNull();
  expect(screen.getByText('Add').style.display).toBe('');
  vi.unstubAllGlobals();
});

test('draws the rows in sight, on paper all of them, and keeps the selection with new rows', () => {
  const rows = Array.from({ length: 900 }, (_, key) => ({ key, team: key < 2 ? 'A' : 'B' }));
  const { table, update, getSelected } = openTable(rows, { sortBy: 'team', selectable: false });
  const countDrawn = () => screen.getAllByText(/^N\d+$/).length;
  expect(countDrawn()).toBeLessThan(30);
  // Works on a table that is not selectable, and on a row that is not drawn.
  act(() => table.toggleSelection(899)());
  update({ printMode: true });
  expect(countDrawn()).toBe(900);
  update({ rows: [] });
  // Without rows the header goes too, while the selection stays.
  expect([screen.queryByText('Name'), getSelected()]).toEqual([null, ['899']]);
});

test('the header casts its shadow on rows that slide under it', () => {
  const { table } = openTable([{ key: 1 }]);
  const scroller = screen.getByText('N1').closest('[data-table-list]')
    ?.parentElement?.parentElement;
  if (!scroller) throw new Error('Nothing scrolls');
  // Scrolls down and back, so the shadow is seen both to come and to go.
  for (const scrollTop of [9, 0]) {
    fireEvent.scroll(scroller, { target: { scrollTop } });
    expect(table.state.shadowVisible).toBe(scrollTop > 0);
  }
});

test('leaves the window’s listeners as it found them', () => {
  const add = vi.spyOn(ResizeService, 'add');
  const remove = vi.spyOn(ResizeService, 'remove');
  const { unmount } = renderInKit(<Table rows={[]} rowRenderer={toRow} columns={COLUMNS} />);
  unmount();
  // Compares arguments, so each listener must be removed with the same ones it was added with.
  expect(remove.mock.calls).toEqual(expect.arrayContaining(add.mock.calls));
  expect(within(document.body).queryByRole('checkbox')).toBeNull();
});
