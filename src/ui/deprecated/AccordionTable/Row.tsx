/*
 * Draws a row's own line and, while it is open, its children below. A child with a children field
 * is drawn by Row again, to any depth, and others by SubRow. The open rows come from above as one
 * map for all levels, and a press on the line reports the row's key to toggleOpen.
 */
import { memo, useMemo } from 'react';
import type { SortDirection } from '@/libs/types/userPreferences';
import type { TableRow } from './AccordionTableData';
import { type CellSettings, Cells } from './Cells';
import { Chevron } from './Chevron';
import {
  getElementKeys,
  getRowHeight,
  getRowOpenKey,
  hasChildren,
  isRowOpen,
  type OpenRows,
  type RowKey,
} from './openRows';
import { SubRow } from './SubRow';
import { sortChildren } from './sortRows';
import { RowDetails, Summary } from './styles';

export type RowSettings = CellSettings & {
  openRows: OpenRows;
  toggleOpen: (rowKey: RowKey) => void;
  sortCol: number;
  sortDir: SortDirection;
  disableAccordion?: boolean;
};

type RowProps = RowSettings & { row: TableRow };

/**
 * One shared array, so that the memo of a closed row sees the same input each time.
 */
const NO_ROWS: readonly TableRow[] = [];

/** A row with all that is open in it. */
export const Row = memo(({ row, ...settings }: RowProps) => {
  const { openRows, toggleOpen, sortCol, sortDir, disableAccordion = false } = settings;
  const { headers, formatters } = settings;
  const cellSettings = { headers, formatters };
  const isOpen = isRowOpen(row, openRows);
  const canOpen = !disableAccordion && hasChildren(row);
  const shownChildren = isOpen && row.children ? row.children : NO_ROWS;
  const children = useMemo(
    () => sortChildren(shownChildren, sortCol, sortDir),
    [shownChildren, sortCol, sortDir],
  );
  const elementKeys = getElementKeys(children);

  // The height is set outright so that it can change smoothly: with two leaves open it is 3 * 37 =
  // 111, closed 36. The children lie beside the Summary, not in it, so a press on them doesn't
  // toggle this row.
  return (
    <RowDetails data-open={isOpen || undefined} style={{ height: getRowHeight(row, openRows) }}>
      <Summary
        role="row"
        $canOpen={canOpen}
        onClick={canOpen ? () => toggleOpen(getRowOpenKey(row)) : undefined}
      >
        <Cells
          {...cellSettings}
          cells={row.data}
          chevron={
            !disableAccordion && <Chevron label="Details" isOpen={isOpen} canOpen={canOpen} />
          }
        />
      </Summary>
      {children.map((child, index) =>
        child.children ? (
          <Row key={elementKeys[index]} {...settings} row={child} />
        ) : (
          <SubRow key={elementKeys[index]} {...cellSettings} row={child} />
        ),
      )}
    </RowDetails>
  );
});
