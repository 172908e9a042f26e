/** The number of the week block that holds the week column; a block bears its first column's. */
export const getRangeStart = (columnIndex: number, weeksPerFetch: number): number =>
  Math.floor(columnIndex / weeksPerFetch) * weeksPerFetch;
