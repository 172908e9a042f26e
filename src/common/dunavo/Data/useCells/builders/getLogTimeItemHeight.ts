import { config } from '@/libs/config/config';

/** In the desktop timer all entries are equally high. */
export const getLogTimeItemHeight = (hours: number, minItemHeightHours: number): number =>
  config.fixedHourHeight || Math.max(hours, minItemHeightHours);
