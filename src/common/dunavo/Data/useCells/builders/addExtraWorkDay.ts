import type { CellBuild } from './createCellBuild';

/** Marks a free day on which there is, or will be, logged time; once for each day. */
export const addExtraWorkDay = ({ cell, cellKey }: CellBuild, x: number): void => {
  if (cell.items.some((item) => item.type === 'oneOff' && item.x === x)) return;
  cell.items.push({ cellKey, key: `${cellKey}:oneOff:${x}`, type: 'oneOff', entity: {}, x, w: 1 });
};
