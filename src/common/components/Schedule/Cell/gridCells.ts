import type { WindowRenderers } from '../Window/renderers';

const drawNothing = () => null;

/** What draws the grid's weeks, and the heads of its columns and rows. None of them is built yet. */
export const gridCells: Pick<WindowRenderers, 'main' | 'top' | 'side'> = {
  main: drawNothing,
  top: drawNothing,
  side: false,
};
