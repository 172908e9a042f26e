// In pixels.
export const MARGIN = { top: 25, right: 30, left: 80 };
export const HEIGHT = 275;
/**
 * `getScales` puts the lowest amount at this depth, the highest at 0.
 */
export const PLOT_HEIGHT = 210;
export const MARKERS_TOP = 250;
