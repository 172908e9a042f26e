/** In milliseconds, before an item's tooltip opens. */
export const TOOLTIP_DELAY = 1000;

/** Classes of the places at the header's edges that hold the arrows to a time range out of sight. */
export const PIN_LEFT_CLSS = 'pin-target-left';
export const PIN_RIGHT_CLSS = 'pin-target-right';
