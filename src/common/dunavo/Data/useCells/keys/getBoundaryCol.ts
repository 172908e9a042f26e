/** The first week column of the block that shares one row height. */
export const getBoundaryCol = (colIdx: number, numVisibleWeeks: number): number =>
  Math.floor(colIdx / numVisibleWeeks) * numVisibleWeeks;
