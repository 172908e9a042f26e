/*
 * Draws header, rows and footer into one grid, so that they share their column widths. Rows pass
 * from the data through sortRows to renderRow, with element keys worked out for the sorted order.
 * useSort holds the column and direction, and useOpenRows holds which rows are open; the header
 * and the rows change both through callbacks. On paper every row is drawn, while on screen RowList
 * draws only those near the view and needs the expected heights for it.
 */
import {
  type CSSProperties,
  memo,
  type ReactNode,
  type Ref,
  type RefObject,
  useCallback,
  useImperativeHandle,
  useMemo,
  useRef,
} from 'react';
import { usePrintContext } from '@/common/contexts/PrintContext';
import type { AccordionTableData, SortStore, TableRow } from './AccordionTableData';
import { getColumnTracks } from './getColumnTracks';
import { getFormatter } from './getFormatter';
import { Header } from './Header';
import { getElementKeys, getRowHeight } from './openRows';
import { Row } from './Row';
import { RowList, type RowListHandle } from './RowList';
import { sortRows } from './sortRows';
import { CellContent, Container, FooterRow, HeaderCell, List, NoResults } from './styles';
import { useOpenRows } from './useOpenRows';
import { useSort } from './useSort';

type AccordionTableProps = {
  ref?: Ref<RowListHandle>;
  data: AccordionTableData;
  /**
   * Applied after the column tracks, so a gridTemplateColumns in here replaces them.
   */
  style?: CSSProperties;
  /** The rows never open. */
  disableAccordion?: boolean;
  /** Stands in place of a table without rows. */
  noResultsMessage?: ReactNode;
  sortConfig?: SortStore;
  /** The element that scrolls and holds the table; sideways too, where columns have no room. */
  wrapperRef: RefObject<HTMLElement | null>;
};

/** A little more than a row takes to open, in milliseconds. */
const OPENING_TIME = 200;

/** A report whose rows open to show what they are made of. */
const AccordionTable = ({
  ref,
  data,
  style,
  disableAccordion = false,
  noResultsMessage,
  sortConfig,
  wrapperRef,
}: AccordionTableProps) => {
  const { headers, rows, footer } = data;
  const { isPrinting } = usePrintContext();
  const { sortCol, setSortCol, sortDir, setSortDir } = useSort(sortConfig);
  const list = useRef<RowListHandle>(null);
  const measureLater = useCallback(() => {
    // The height of a row changes over 100 ms, so measuring at once would catch it halfway. By the
    // time this runs the list may be gone, hence the optional call.
    setTimeout(() => list.current?.updateHeightsCache(), OPENING_TIME);
  }, []);
  const { openRows, isOpenable, isAllOpen, toggleOpen, toggleAllOpen } = useOpenRows(
    rows,
    disableAccordion,
    measureLater,
  );

  // Looks up the list at each call, because RowList is mounted anew when the sorting changes.
  // While printing there is no list and both calls do nothing.
  useImperativeHandle(
    ref,
    () => ({
      updateHeightsCache: () => list.current?.updateHeightsCache(),
      updatePosition: () => list.current?.updatePosition(),
    }),
    [],
  );

  // The two sources are not merged: a column left out of data.formatters gets the default format,
  // even if its header has a formatter. The memo keeps the array the same between drawings,
  // without which every memoized Row would draw again.
  const formatters = useMemo(
    () => data.formatters ?? headers.map(({ formatter }) => formatter),
    [data.formatters, headers],
  );
  const sortedRows = useMemo(() => sortRows(rows, sortCol, sortDir), [rows, sortCol, sortDir]);
  // Keys match rows by index, so they must come from the sorted rows, not from the data.
  const elementKeys = useMemo(() => getElementKeys(sortedRows), [sortedRows]);

  // Has to stay below the hooks, which must run in the same order in every drawing. Without a
  // message an empty table still shows its header.
  if (rows.length === 0 && noResultsMessage) return <NoResults>{noResultsMessage}</NoResults>;

  const renderRow = (row: TableRow, index: number) => (
    <Row
      key={elementKeys[index]}
      row={row}
      headers={headers}
      formatters={formatters}
      openRows={openRows}
      toggleOpen={toggleOpen}
      sortCol={sortCol}
      sortDir={sortDir}
      disableAccordion={disableAccordion}
    />
  );

  return (
    <Container role="table" style={{ gridTemplateColumns: getColumnTracks(headers), ...style }}>
      <Header
        headers={headers}
        sortCol={sortCol}
        sortDir={sortDir}
        setSortCol={setSortCol}
        setSortDir={setSortDir}
        isAllOpen={isAllOpen}
        isOpenable={isOpenable}
        toggleAllOpen={toggleAllOpen}
        disableAccordion={disableAccordion}
      />
      {isPrinting ? (
        <List>{sortedRows.map(renderRow)}</List>
      ) : (
        <RowList
          key={`${sortCol} ${sortDir}`}
          ref={list}
          rows={sortedRows}
          keys={elementKeys}
          getHeight={(row) => getRowHeight(row, openRows)}
          renderRow={renderRow}
          wrapperRef={wrapperRef}
        />
      )}
      {footer && (
        <FooterRow role="row">
          {footer.map(({ label }, index) => (
            <HeaderCell
              // biome-ignore lint/suspicious/noArrayIndexKey: a cell is known by its column
              key={index}
              role="cell"
              $allowOverflow={headers[index]?.allowOverflow}
            >
              <CellContent>{getFormatter(formatters, index, false, label)}</CellContent>
            </HeaderCell>
          ))}
        </FooterRow>
      )}
    </Container>
  );
};

export default memo(AccordionTable);
