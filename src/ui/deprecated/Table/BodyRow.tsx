/*
 * Draws one body row of the table, either through the row's own render function or as one cell per
 * column. The first cell also holds the checkbox where the row can be selected. Selection is not
 * kept here: isSelected comes in and onToggle reports a press.
 */
import { type CSSProperties, type ReactNode, useId } from 'react';
import { stopPropagation } from '@/libs/web/events';
import { Checkbox } from '../Checkbox';
import { isCellRecord } from './buildRows';
import { cutText } from './cutText';
import { Cell, Row, RowColorIndicator, RowInner } from './rowStyles';
import type { TableCell, TableColumn, TableRow } from './TableRow';

type BodyRowProps = {
  row: TableRow;
  columns: readonly TableColumn[];
  /** Unless the row says otherwise. */
  selectable: boolean;
  isSelected: boolean;
  onToggle: () => void;
  borderRadius: string;
  /** Where the list puts the row. */
  style: CSSProperties;
};

/**
 * Stands in for the row's left padding, which is changed only for rows without a checkbox.
 */
const CHECKBOX_SPACE = { marginLeft: 11, marginRight: 20 };

/**
 * A function is called with the whole row, a record shows its label, and anything else is shown as
 * it is: { label: 'The A team', value: 'A' } gives "The A team".
 */
const readCell = (row: TableRow, column: string): ReactNode => {
  const cell = row[column] as TableCell;
  if (typeof cell === 'function') return cell(row);
  return isCellRecord(cell) ? cell.label : cell;
};

export const BodyRow = ({
  row,
  columns,
  selectable,
  isSelected,
  onToggle,
  borderRadius,
  style,
}: BodyRowProps) => {
  // With ?? a row's own false wins over a selectable table; only null or undefined falls back.
  const hasCheckbox = row.selectable ?? selectable;
  // Ties the checkbox to the text of the first cell, which thereby names it.
  const nameId = useId();
  // The 10 pixels for a row that is not indented are spread after row.style, so they override a
  // paddingLeft given there.
  const isIndented = hasCheckbox || row.selectablePadding;

  return (
    <Row className={row.className} style={style}>
      {row.color && !row.render && <RowColorIndicator color={row.color} style={{ borderRadius }} />}
      <RowInner
        className={row.isOddRow ? 'odd' : undefined}
        style={{ ...row.style, ...(!isIndented && { paddingLeft: 10 }), borderRadius }}
        onClick={row.onClick}
      >
        {row.render
          ? row.render(row)
          : columns.map(({ key, width }, position) => (
              <Cell key={key} className={key} style={{ width, minWidth: width }}>
                {hasCheckbox && position === 0 ? (
                  <>
                    <Checkbox
                      style={CHECKBOX_SPACE}
                      labelledBy={nameId}
                      value={isSelected}
                      readOnly={!row.canEdit}
                      onChange={onToggle}
                      onClick={stopPropagation}
                    />
                    <span id={nameId} style={{ display: 'contents' }}>
                      {cutText(readCell(row, key))}
                    </span>
                  </>
                ) : (
                  cutText(readCell(row, key))
                )}
              </Cell>
            ))}
      </RowInner>
    </Row>
  );
};
