import { ITEM_DEFAULT_HEIGHT_PX } from './createCellMeasurerCache';
import { LIST_PADDING_PX } from './styles';
import type { VirtualSelectProps } from './VirtualSelectProps';

const DEFAULT_VISIBLE_ITEMS = 6;

/** How high the list may become, in pixels. */
export const getHeight = ({ visibleItems = 0, height }: VirtualSelectProps) => {
  if (visibleItems <= 0 && height) return height;
  const rows = visibleItems > 0 ? visibleItems : DEFAULT_VISIBLE_ITEMS;
  return rows * ITEM_DEFAULT_HEIGHT_PX + 2 * LIST_PADDING_PX;
};
