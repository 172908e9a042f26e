import type { EngineProps } from '../../../types/engine';

type HiddenDays = Pick<EngineProps, 'leftHiddenDays' | 'rightHiddenDays'>;

/** Day numbers of the first and the last visible day of a week, and how many there are. */
export const getWeekBounds = (colIdx: number, { leftHiddenDays, rightHiddenDays }: HiddenDays) => ({
  firstCellDay: 7 * colIdx + leftHiddenDays,
  lastCellDay: 7 * colIdx + 6 - rightHiddenDays,
  count: 7 - leftHiddenDays - rightHiddenDays,
});
