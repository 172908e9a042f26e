import { colors } from '../Theme/colors';

/** Scheduled time; its paler neighbour is what isn't billable. */
export const { teal: TEAL, midTeal: MID_TEAL } = colors;

/** Logged time; its paler neighbour is what isn't billable. */
export const { purple: PURPLE, lightPurple: LIGHT_PURPLE } = colors;
