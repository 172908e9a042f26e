import { type BuiltRow, isGroupHeader } from './TableRow';

/** Above the header of each group but the first row, in pixels. */
export const GROUP_SPACE = 17;

const CORNER = '4px';

/** The room below a row, in pixels; rows of one block stand without any between them. */
export const getGutter = (row: BuiltRow, rowGutter: number) => {
  if (isGroupHeader(row) || !row.metadata || row.metadata.isLastExpandedRow) return rowGutter;
  return row.metadata.isParentRow || row.metadata.isChildRow ? 0 : rowGutter;
};

/** As the style's `borderRadius`: only the ends of a block are round. */
export const getCorners = (row: BuiltRow) => {
  const { isParentRow, isChildRow, isLastExpandedRow } = isGroupHeader(row)
    ? {}
    : (row.metadata ?? {});
  const top = isChildRow ? '0' : CORNER;
  const bottom = (isParentRow || isChildRow) && !isLastExpandedRow ? '0' : CORNER;
  return `${top} ${top} ${bottom} ${bottom}`;
};

/** With the room below it, in pixels. */
export const measureRow = (
  rows: readonly BuiltRow[],
  index: number,
  rowGutter: number,
  isNarrow: boolean,
) => {
  const row = rows[index];
  if (!row) return 0;
  const isHeader = isGroupHeader(row);
  const ownHeight = isHeader ? 0 : row.height || row.style?.height;
  if (ownHeight) return ownHeight;
  if (isNarrow) return (isHeader ? 25 : 90) + rowGutter;
  if (!isHeader) return 48 + getGutter(row, rowGutter);
  return 48 + rowGutter + 4 - (index === 0 ? GROUP_SPACE : 0);
};
