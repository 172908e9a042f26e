/** In pixels. The window never changes its size. */
export const SLIDE_WIDTH = window.innerWidth;
