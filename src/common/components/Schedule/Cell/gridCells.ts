import type { WindowRenderers } from '../Window/renderers';
import MainCell from './MainCell/MainCell';
import SideCell from './SideCell/SideCell';
import TopCell from './TopCell/TopCell';

/** What draws the grid's weeks, and the heads of its columns and rows. */
export const gridCells: Pick<WindowRenderers, 'main' | 'top' | 'side'> = {
  main: MainCell,
  top: TopCell,
  side: SideCell,
};
