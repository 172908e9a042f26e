import { legacyColors } from '@/libs/theme/legacyColors';

const { charcoalGrey, blueGrey, emphasisHigh, white } = legacyColors;

const TEXT_COLORS = new Map([
  ['lightGrey', charcoalGrey],
  ['midGrey', charcoalGrey],
  ['grey', charcoalGrey],
  ['medGrey', charcoalGrey],
  ['superLightGrey', blueGrey],
  ['white', emphasisHigh],
  ['mirlLight3', emphasisHigh],
]);

/** A readable text colour for a background that is named as in the table, not by its value. */
const textColorFor = (background?: string): string => TEXT_COLORS.get(background ?? '') ?? white;

export const colors = { ...legacyColors, textColorFor };
export default colors;
