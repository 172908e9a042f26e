import type { ReactNode } from 'react';
import type { CellFormatters, CellValue, TableHeader } from './AccordionTableData';
import { getFormatter } from './getFormatter';
import { Cell, CellContent } from './styles';

export type CellSettings = {
  headers: readonly TableHeader[];
  /** Of the columns as they were drawn, in pixels. */
  widths: readonly number[];
  formatters: CellFormatters;
};

type CellsProps = CellSettings & {
  cells: readonly CellValue[];
  isSubRow?: boolean;
  chevron?: ReactNode;
};

const getColor = (cell: CellValue, isPercent = false) => {
  if (!isPercent) return 'charcoalGrey';
  return typeof cell === 'number' && cell > 100 ? 'red' : 'blueGrey';
};

export const getWidthStyle = (width?: number) => ({ width, minWidth: width });

export const Cells = ({
  cells,
  headers,
  widths,
  formatters,
  isSubRow = false,
  chevron,
}: CellsProps) =>
  cells.map((cell, index) => (
    <Cell
      // biome-ignore lint/suspicious/noArrayIndexKey: a cell is known by its column
      key={index}
      role="cell"
      style={getWidthStyle(widths[index])}
      $align={headers[index]?.align}
      $allowOverflow={headers[index]?.allowOverflow}
      $color={getColor(cell, headers[index]?.isPercent)}
    >
      {index === 0 && chevron}
      <CellContent>{getFormatter(formatters, index, isSubRow, cell)}</CellContent>
    </Cell>
  ));
