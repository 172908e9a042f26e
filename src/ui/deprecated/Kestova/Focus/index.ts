import { Primary } from '../Colors';

// The blue ring is painted over the white one.
const RINGS = `0px 0px 0px 2.5px ${Primary.Zorl.Light[6]}, 0px 0px 0px 1px #FFF`;

export const FOCUS_OUTLINE = `box-shadow: ${RINGS};`;
export const VE_FOCUS_OUTLINE = { boxShadow: RINGS };
