import { memo } from 'react';
import type { TableRow } from './AccordionTableData';
import { type CellSettings, Cells } from './Cells';
import { SubRowWrapper } from './styles';

type SubRowProps = CellSettings & { row: TableRow };

/** A line under an open row that has none below itself. */
export const SubRow = memo(({ row, ...settings }: SubRowProps) => (
  <SubRowWrapper role="row">
    <Cells {...settings} cells={row.data} isSubRow />
  </SubRowWrapper>
));
