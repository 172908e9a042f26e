/*
 * Draws one line's values as cells, for parent rows and sub-rows alike. Value, header and
 * formatter belong together by index alone, and a cell without a header falls back to the default
 * look.
 */
import type { ReactNode } from 'react';
import type { CellFormatters, CellValue, TableHeader } from './AccordionTableData';
import { getFormatter } from './getFormatter';
import { CellContent, RowCell } from './styles';

export type CellSettings = {
  headers: readonly TableHeader[];
  formatters: CellFormatters;
};

type CellsProps = CellSettings & {
  cells: readonly CellValue[];
  isSubRow?: boolean;
  chevron?: ReactNode;
};

/**
 * Only numbers above 100 turn red: 100 stays blueGrey, 100.5 is red, and a text or record is never
 * red.
 */
const getColor = (cell: CellValue, isPercent = false) => {
  if (!isPercent) return 'charcoalGrey';
  return typeof cell === 'number' && cell > 100 ? 'red' : 'blueGrey';
};

export const Cells = ({ cells, headers, formatters, isSubRow = false, chevron }: CellsProps) =>
  cells.map((cell, index) => (
    <RowCell
      // biome-ignore lint/suspicious/noArrayIndexKey: a cell is known by its column
      key={index}
      role="cell"
      $align={headers[index]?.align}
      $allowOverflow={headers[index]?.allowOverflow}
      $color={getColor(cell, headers[index]?.isPercent)}
    >
      {index === 0 && chevron}
      <CellContent>{getFormatter(formatters, index, isSubRow, cell)}</CellContent>
    </RowCell>
  ));
