import type { ContextMenuPosition, ContextOption } from './types';

/** In pixels, as the two below. */
export const ITEM_HEIGHT = 40;
export const ITEM_WIDTH = 165;

const LIST_PADDING = 12;
/** Kept free between the menu and the window's edge. */
const MARGIN = 30;

const getTopAboveControl = (top: number, count: number, height: number) =>
  top - height - (5 * count + (count > 3 ? 20 : 5));

/** The menu's place in the window, moved in from the right and lower edge where it would stick out. */
export const getContextMenuPosition = (
  options: readonly ContextOption[],
  { left, top, viaControls }: ContextMenuPosition,
  cornerHeight: number,
): { left: number; top: number } => {
  const height = options.length * ITEM_HEIGHT + LIST_PADDING + MARGIN;
  if (viaControls) {
    return { left: left - 4, top: getTopAboveControl(top, options.length, height) };
  }
  const hiddenHeight = Math.max(0, height - (window.innerHeight - top));
  const hiddenWidth = Math.max(0, ITEM_WIDTH + MARGIN - (window.innerWidth - left));
  return { left: left - hiddenWidth, top: top - hiddenHeight - cornerHeight - ITEM_HEIGHT };
};
