/** Of a row before it is measured. */
export const ITEM_DEFAULT_HEIGHT_PX = 44;

let lastCache = 0;

/** Rows are measured once for each cache: a new one has them all measured afresh. */
export const createCellMeasurerCache = () => {
  const cache = ++lastCache;
  return {
    defaultHeight: ITEM_DEFAULT_HEIGHT_PX,
    minHeight: 17,
    /** By which a row's height is kept. */
    getKey: (rowIndex: number) => `${cache}-${rowIndex}`,
  };
};

export type CellMeasurerCache = ReturnType<typeof createCellMeasurerCache>;
