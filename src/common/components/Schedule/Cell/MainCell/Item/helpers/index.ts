export { getBorderRadius } from './getBorderRadius';
export { type Dimensions, getDimensions } from './getDimensions';
export { PIN_LEFT_CLSS, PIN_RIGHT_CLSS, TOOLTIP_DELAY } from './itemConstants';
export { usePinnedText } from './usePinnedText';
