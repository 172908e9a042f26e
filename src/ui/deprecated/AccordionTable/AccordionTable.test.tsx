/*
 * Checks the sorting, formatting and height helpers by direct calls, then the whole table by
 * rendering it and pressing on it. The helper tests turn single values into one-cell rows and read
 * them back once sorted. Most rendered tests share HEADERS and DATA through renderTable, and
 * getNames reads the lines in the order in which they show. The last two draw the table
 * themselves, since they render it again with other rows in the same place.
 */
import { fireEvent, screen, within } from '@testing-library/react';
import { type ComponentProps, createElement, createRef } from 'react';
import { beforeAll, expect, test, vi } from 'vitest';
import { PrintContextProvider } from '@/common/contexts/PrintContext';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { renderInKit } from '@/ui/testing/renderInKit';
import AccordionTable, { getFormatter } from '.';
import type { CellValue, TableRow } from './AccordionTableData';
import { getRowHeight } from './openRows';
import { sortChildren, sortRows } from './sortRows';

beforeAll(initializeTestConfig);

/**
 * These rows have no children field, so sortChildren takes them for leaves.
 */
const toRows = (cells: readonly CellValue[]): TableRow[] => cells.map((cell) => ({ data: [cell] }));
const toCells = (rows: readonly TableRow[]) => rows.map(({ data }) => data[0]);

/**
 * Sorts among the numbers, between 1 and 3, though it shows a text.
 */
const TWO = { val: 'Alpha', sortVal: 2 };
/**
 * An empty sortVal still counts as a text and comes before 'a', while a plain '' goes behind all
 * texts.
 */
const UNTITLED = { val: '(no title)', sortVal: '' };
const ICON = createElement('i');

test.each<[CellValue[], asc: CellValue[], desc: CellValue[]]>([
  [
    ['Beta', null, 'alpha', '', 'Gamma'],
    ['alpha', 'Beta', 'Gamma', null, ''],
    ['', null, 'Gamma', 'Beta', 'alpha'],
  ],
  [
    [10, 2, undefined, 2.5, 0],
    [0, 2, 2.5, 10, undefined],
    [undefined, 10, 2.5, 2, 0],
  ],
  [
    [ICON, 3, TWO, '', 1],
    [1, TWO, 3, '', ICON],
    [ICON, '', 3, TWO, 1],
  ],
  [
    ['b', UNTITLED, 'a'],
    [UNTITLED, 'a', 'b'],
    ['b', 'a', UNTITLED],
  ],
  [
    ['b', 'B', 'a'],
    ['a', 'b', 'B'],
    ['B', 'b', 'a'],
  ],
])('sorts %j', (cells, asc, desc) => {
  expect(toCells(sortRows(toRows(cells), 0, 'asc'))).toEqual(asc);
  // Descending is the ascending result reversed, so ties turn around too: 'b' and 'B' share the
  // key 'b', keep their order going up and swap going down.
  expect(toCells(sortRows(toRows(cells), 0, 'desc'))).toEqual(desc);
});

test('parents come before leaves, whichever way they are sorted', () => {
  const rows = [
    ...toRows(['a', 'd']),
    { data: ['b'], children: [] },
    { data: ['c'], children: [] },
  ];
  expect(toCells(sortChildren(rows, 0, 'asc'))).toEqual(['b', 'c', 'a', 'd']);
  expect(toCells(sortChildren(rows, 0, 'desc'))).toEqual(['c', 'b', 'd', 'a']);
});

test('cells show numbers as the user writes them, and the rest as it is', () => {
  // With no formatters given, numbers are rounded to two decimals and -0.001 loses its minus sign.
  // A string of digits is not a number and stays as it is.
  const show = (cell: CellValue) => getFormatter(undefined, 0, false, cell);
  const cells = [1234.567, -0.001, 0.125, 2.004, '1234.567', TWO, ICON, null];
  expect(cells.map(show)).toEqual([
    '1,234.57',
    '0',
    '0.13',
    '2',
    '1234.567',
    'Alpha',
    ICON,
    undefined,
  ]);

  // A column's own formatter is asked about an empty cell too, but never about an element.
  const format = vi.fn(() => 'formatted');
  expect(getFormatter([format], 0, true, undefined)).toBe('formatted');
  expect(format).toHaveBeenCalledWith(undefined, true);
  expect(getFormatter([format], 0, true, ICON)).toBe(ICON);
});

const makeRow = (id: string, children?: TableRow[]): TableRow => ({ id, data: [id, 1], children });

const DEEP = makeRow('deep', [makeRow('deeper', [makeRow('x'), makeRow('y'), makeRow('z')])]);
const WIDE = makeRow('wide', [DEEP, makeRow('a'), makeRow('b'), makeRow('c')]);

test.each([
  [[], 36],
  [['wide'], 5 * 37],
  [['wide', 'deep'], 6 * 37],
  // Not while its parent is closed.
  [['wide', 'deeper'], 5 * 37],
  [['wide', 'deep', 'deeper'], 9 * 37],
])('with %j open there is room for all lines that show', (open, height) => {
  // An open 'wide' shows its own line and four more: 5 * 37 = 185. 'deep' adds one and 'deeper'
  // three, which makes 9 * 37 = 333. With nothing open the height is a bare 36.
  expect(getRowHeight(WIDE, new Map(open.map((id) => [id, true])))).toBe(height);
});

const HEADERS = [{ label: 'Name' }, { label: 'Hours' }, { label: 'By name', sortCol: 0 }];
/**
 * 'alone' stands last here but first on the screen, which shows that the rows were sorted.
 */
const DATA = { headers: HEADERS, rows: [WIDE, makeRow('alone')], footer: [{ label: 1500.5 }] };

type Props = Partial<ComponentProps<typeof AccordionTable>>;

const renderTable = ({ isPrinting = false, ...props }: Props & { isPrinting?: boolean } = {}) => {
  // The wrapper is drawn together with the table, so this ref is still null during the first
  // drawing.
  const wrapperRef = createRef<HTMLDivElement>();
  return renderInKit(
    <PrintContextProvider overrides={{ isPrinting }}>
      <div ref={wrapperRef}>
        <AccordionTable data={DATA} wrapperRef={wrapperRef} {...props} />
      </div>
    </PrintContextProvider>,
  );
};

/** The first cell of each line between header and footer. */
const getNames = () =>
  screen
    .getAllByRole('row')
    .slice(1, -1)
    .map((row) => within(row).getAllByRole('cell')[0]?.textContent);

// Printing draws a plain list and the screen a virtual one; both must show the same lines.
test.each([false, true])('opens and closes, printing: %s', async (isPrinting) => {
  const { user } = renderTable({ isPrinting });
  expect(getNames()).toEqual(['alone', 'wide']);
  await user.click(screen.getByText('wide'));
  await user.click(screen.getByText('deep'));
  // 'deeper' shows but stays closed, so 'x', 'y' and 'z' are missing. 'deep' precedes 'a' because
  // parents come before leaves.
  expect(getNames()).toEqual(['alone', 'wide', 'deep', 'deeper', 'a', 'b', 'c']);

  const all = screen.getByRole('button', { name: 'Details of all rows' });
  await user.click(all);
  expect(getNames()).toEqual(['alone', 'wide']);
  await user.click(all);
  // Opening all reaches only the top rows: 'deep' is back, but closed, so 'deeper' does not show.
  expect(getNames()).toEqual(['alone', 'wide', 'deep', 'a', 'b', 'c']);
  expect(screen.getByText('1,500.5')).toBeTruthy();
});

test('sorts by its headers and keeps the choice', async () => {
  const sortConfig = { get: () => ({ col: 1, dir: 'asc' as const }), set: vi.fn() };
  const headers = [
    { label: <b className="prevent-sort-action">Name</b> },
    { label: 'Hours' },
    { label: 'Rate' },
    { label: 'Fixed', preventSort: true },
  ];
  const { user } = renderTable({ sortConfig, data: { ...DATA, headers } });
  // Reading the stored choice must not write it back.
  expect(sortConfig.set).not.toHaveBeenCalled();
  // 'Name' is held back by the class on its label and 'Fixed' by preventSort. 'Hours' is already
  // the sorted column, so it only turns around; 'Rate' is new and starts ascending, stored in a
  // single call.
  for (const label of ['Name', 'Fixed', 'Hours', 'Rate']) await user.click(screen.getByText(label));
  expect(sortConfig.set.mock.calls).toEqual([
    [1, 'desc'],
    [2, 'asc'],
  ]);
});

test('rows of a plain table never open, and a message stands in for none', async () => {
  const { user, unmount } = renderTable({ disableAccordion: true });
  await user.click(screen.getByText('wide'));
  expect(getNames()).toEqual(['alone', 'wide']);
  // The header's chevron has to be gone as well, not just those of the rows.
  expect(document.querySelector('.icon-chevron-down-sm')).toBeNull();
  unmount();

  renderTable({ data: { ...DATA, rows: [] }, noResultsMessage: 'Nothing yet' });
  expect(screen.getByText('Nothing yet')).toBeTruthy();
  expect(screen.queryByRole('table')).toBeNull();
});

test.each([true, false])(
  'a press on a row is not taken for the one that comes into its place, with ids: %s',
  (hasIds) => {
    // Without an id the element's key hangs on the row object itself, so both drawings must be
    // given the same objects.
    const rows = ['a', 'b'].map((name) => {
      const { id, ...row } = makeRow(name, [makeRow(`in ${name}`)]);
      return hasIds ? { id, ...row } : row;
    });
    const wrapperRef = createRef<HTMLDivElement>();
    const draw = (shown: TableRow[]) => (
      <PrintContextProvider overrides={{ isPrinting: false }}>
        <div ref={wrapperRef}>
          <AccordionTable data={{ headers: HEADERS, rows: shown }} wrapperRef={wrapperRef} />
        </div>
      </PrintContextProvider>
    );
    const { rerender } = renderInKit(draw(rows));
    const pressed = screen.getByText('a');
    // The element of 'a' has to be removed, not reused for 'b'. With keys made from positions, the
    // press below would land on 'b' and open it.
    rerender(draw(rows.slice(1)));
    fireEvent.click(pressed);
    expect(screen.getByText('b')).toBeTruthy();
    expect(screen.queryByText('in b')).toBeNull();
  },
);

test('of rows that share an id, those taken out leave the screen', () => {
  // 'a' and 'b' share the id 5. Drawn together they get the keys '0 id 5' and '1 id 5'; once 'a'
  // is gone, 'b' becomes '0 id 5'.
  const rows = ['a', 'b', 'c'].map((name) => ({ ...makeRow(name), id: name === 'c' ? 6 : 5 }));
  const draw = (shown: TableRow[]) => (
    <PrintContextProvider overrides={{ isPrinting: true }}>
      <AccordionTable data={{ headers: HEADERS, rows: shown }} wrapperRef={createRef()} />
    </PrintContextProvider>
  );
  const { rerender } = renderInKit(draw(rows));
  // Rows go, come back and go again; an element left behind by a doubled key would make the count
  // too high.
  for (const shown of [rows.slice(2), rows.slice(1), rows.slice(2)]) {
    rerender(draw(shown));
    expect(screen.getAllByRole('row')).toHaveLength(1 + shown.length);
  }
});
