export const INK = '#242C39';
export const FAINT_INK = '#A6B3C7';
export const BLUE = '#2E5FE8';
export const NAVY = '#173074';
export const PALE_BLUE = '#9BCBF7';
export const ORANGE = '#FFAA7D';
