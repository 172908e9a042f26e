import type { DateText } from '@/libs/types/dateText';

type MarkedDays = { x: number; w?: number };

/** `suvSingleDay` is the shown day where the view shows one day alone. */
export const getDayMarkerBox = (
  { x, w = 1 }: MarkedDays,
  dayWidth: number,
  suvSingleDay?: DateText | '' | null,
) => ({
  left: x * dayWidth + 1,
  ...(suvSingleDay
    ? { top: 0, width: 'calc(100% - 1px)', height: '100%' }
    : { top: -1, width: w * dayWidth - 1, height: '101%' }),
});
