// Each level's shadows, the first on top.
const LEVEL_100 = '0px 1px 1px rgba(95, 106, 126, 0.2), 0px 0px 9px rgba(9, 30, 66, 0.08)';
const LEVEL_150 = '0px 1px 10px rgba(37, 40, 43, 0.12)';
const LEVEL_200 = '0px 3px 5px rgba(9, 30, 66, 0.15), 0px 0px 6px rgba(9, 30, 66, 0.04)';
/**
 * The first shadow is shifted 7px upwards, so this level also shades what lies above the box.
 */
const LEVEL_300 =
  '0px -7px 12px rgba(165, 159, 190, 0.06), 2px 9px 18px rgba(9, 30, 66, 0.1), 0px 0px 1px rgba(9, 30, 66, 0.15)';
const LEVEL_400 = '0px 10px 18px rgba(9, 30, 66, 0.15), 0px 0px 1px rgba(95, 106, 126, 0.15)';
/**
 * The first shadow falls up and to the left, the second down and to the right.
 */
const LEVEL_500 =
  '-16px -15px 36px rgba(165, 159, 190, 0.16), 2px 9px 18px rgba(9, 30, 66, 0.1), 0px 0px 1px rgba(9, 30, 66, 0.15)';
const RECIPE_LEVEL_500 =
  '0px 18px 28px rgba(9, 30, 66, 0.15), 0px 0px 1px rgba(95, 106, 126, 0.15)';

/**
 * Makes a whole declaration, semicolon included, to be placed as it is in a CSS template.
 */
const fragment = (shadows: string) => `box-shadow: ${shadows};`;

/**
 * Levels 100 to 400 look the same in both forms; `E500` and `VE_E500` differ and can't be swapped
 * freely.
 */
export const E100 = fragment(LEVEL_100);
export const E150 = fragment(LEVEL_150);
export const E200 = fragment(LEVEL_200);
export const E300 = fragment(LEVEL_300);
export const E400 = fragment(LEVEL_400);
export const E500 = fragment(LEVEL_500);

/**
 * Style objects, to be spread into vanilla-extract styles as the dropdown's list does with
 * `VE_E150`.
 */
export const VE_E100 = { boxShadow: LEVEL_100 };
export const VE_E150 = { boxShadow: LEVEL_150 };
export const VE_E200 = { boxShadow: LEVEL_200 };
export const VE_E300 = { boxShadow: LEVEL_300 };
export const VE_E400 = { boxShadow: LEVEL_400 };
/** Cast straight down, without the lilac glow of `E500`. */
export const VE_E500 = { boxShadow: RECIPE_LEVEL_500 };
