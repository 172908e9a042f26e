import {
  getLastWeek,
  getNextWeek,
  getThisWeek,
  type TimeRangePreset,
} from '@/libs/timeRange/presets';

/** The presets of the three weeks around today, by their distance from today's. */
const PRESETS = new Map<number, () => TimeRangePreset>([
  [-1, getLastWeek],
  [0, getThisWeek],
  [1, getNextWeek],
]);

export const getWeekPresets = () => Array.from(PRESETS.values(), (getPreset) => getPreset());

/** Nothing for weeks further away. */
export const getWeekPreset = (suvWeek: number, currentWeek: number) =>
  PRESETS.get(suvWeek - currentWeek)?.();

/** Such as "Last week"; nothing for weeks further away. */
export const getWeekText = (suvWeek: number, currentWeek: number): string | undefined =>
  getWeekPreset(suvWeek, currentWeek)?.label;
