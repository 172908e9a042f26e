import { ITEM_DEFAULT_HEIGHT_PX } from './createCellMeasurerCache';
import { LIST_PADDING_PX } from './styles';
import type { VirtualSelectProps } from './VirtualSelectProps';

const DEFAULT_VISIBLE_ITEMS = 6;

const LEAST_VISIBLE_ITEMS = 3;
/** From the input to the list, and from there to the window's edge, in pixels. */
const DISTANCE = 16;

const getRowsHeight = (rows: number) => rows * ITEM_DEFAULT_HEIGHT_PX + 2 * LIST_PADDING_PX;

/** How high the list may become, in pixels. It never changes sides, so that it ends with the window. */
export const getHeight = (
  { visibleItems = 0, height, optionsPlacement = 'bottom' }: VirtualSelectProps,
  input: HTMLElement | null,
) => {
  const wanted =
    visibleItems <= 0 && height
      ? height
      : getRowsHeight(visibleItems > 0 ? visibleItems : DEFAULT_VISIBLE_ITEMS);
  if (!input || optionsPlacement !== 'bottom') return wanted;
  const room = window.innerHeight - input.getBoundingClientRect().bottom - DISTANCE;
  return Math.min(wanted, Math.max(room, getRowsHeight(LEAST_VISIBLE_ITEMS)));
};
