/*
 * Writes the CSS for the grid's ground, either as lines drawn by a gradient or as a repeated
 * picture of a week.
 */
import { DAY_WIDTH } from '@/common/dunavo/view/viewPreferences';
import { legacyColors } from '@/libs/theme/legacyColors';
import { bgimage } from '../util/bgimage';

const PICTURE_WIDTHS = Object.values(DAY_WIDTH);

/** Lines between the days, for day widths that have no pictures. */
export const getGridBackground = (dayWidth: number): string | undefined =>
  PICTURE_WIDTHS.includes(dayWidth)
    ? undefined
    : `
  background-color: ${legacyColors.white};
  background-image: linear-gradient(to right, ${legacyColors.lightGrey} 1px, transparent 1px);
  background-size: ${dayWidth}px ${dayWidth}px;
`;

export type GridDays = { dayWidth: number; numDays: number };

/** One tile is one week. */
export const getWeekBackground = ({ dayWidth, numDays }: GridDays): string | undefined => {
  // The key joins both numbers, such as `90x7`; with no picture under it the result is falsy and
  // adds no CSS.
  const picture = bgimage[`${dayWidth}x${numDays}`];
  // 7 days of 90 pixels give 630px.
  const size = `${dayWidth * numDays}px`;
  return picture && `background-image: url("${picture}"); background-size: ${size} ${size};`;
};
