import type { TableHeader } from './AccordionTableData';

/** Of a column that grows, in pixels: enough to tell its rows apart. */
const LEAST_WIDTH = 160;

/** The one place that says how wide columns are; all lines of the table stand in these tracks. */
export const getColumnTracks = (headers: readonly TableHeader[]) =>
  headers
    .map(({ width, grow }) => {
      if (grow) return `minmax(${width ?? LEAST_WIDTH}px, 1fr)`;
      return width === undefined ? 'max-content' : `${width}px`;
    })
    .join(' ');
