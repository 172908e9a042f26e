import { formatToTavroDate } from '../dates/dateText';
import { t } from '../i18n/t';
import type { DaySpan } from '../types/daySpan';
import {
  getLastMonth,
  getLastWeek,
  getNextMonth,
  getNextWeek,
  getThisMonth,
  getThisWeek,
  type TimeRangePreset,
} from './presets';

export const CUSTOM_RANGE_MODE = 'custom';

export interface CustomTimeRangeOption {
  label: string;
  value: typeof CUSTOM_RANGE_MODE;
}

export type TimeRangeOption = TimeRangePreset | CustomTimeRangeOption;

let options: TimeRangeOption[] | undefined;

/** Always the same list, with the labels of its first use. */
export function getTimeRangeOpts(): TimeRangeOption[] {
  options ??= [
    getThisWeek(),
    getNextWeek(),
    getLastWeek(),
    getThisMonth(),
    getNextMonth(),
    getLastMonth(),
    { label: t('8Tg/JR', 'Custom'), value: CUSTOM_RANGE_MODE },
  ];
  return options;
}

export function getPresetDays(preset: TimeRangePreset): DaySpan {
  return {
    start_date: formatToTavroDate(preset.start()),
    end_date: formatToTavroDate(preset.end()),
  };
}

/** The value of the listed preset that spans the same days now, else "custom". */
export function getTimeRangeMode(range: DaySpan): string {
  const match = getTimeRangeOpts().find((option) => {
    if (!('start' in option)) return false;
    const days = getPresetDays(option);
    return days.start_date === range.start_date && days.end_date === range.end_date;
  });
  return match?.value ?? CUSTOM_RANGE_MODE;
}
