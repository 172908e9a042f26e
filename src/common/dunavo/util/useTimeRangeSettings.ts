import { useCallback, useState } from 'react';
import { isRecord } from '@/libs/utils/records';
import { readStoredJson } from '@/libs/web/readStoredJson';
import { trackEvent } from '../../lib/gtm';

export type TimeRangeSettings = { insightsPreferredUnit: 'hours' | 'percentage' };

export const TIME_RANGE_SETTINGS_CACHE_KEY = 'timeRangeSettings';
export const TIME_RANGE_SETTINGS_DEFAULT_VALUE: TimeRangeSettings = {
  insightsPreferredUnit: 'hours',
};

const readSettings = (): TimeRangeSettings => {
  const stored = readStoredJson(TIME_RANGE_SETTINGS_CACHE_KEY);
  return isRecord(stored) ? (stored as TimeRangeSettings) : TIME_RANGE_SETTINGS_DEFAULT_VALUE;
};

/** How the figures of a time range are shown; outlives the page. */
export const useTimeRangeSettings = () => {
  const [timeRangeSettings, setSettings] = useState(readSettings);

  const setTimeRangeSetting = useCallback(
    <Key extends keyof TimeRangeSettings>(key: Key, value: TimeRangeSettings[Key]) => {
      trackEvent('Toggle date range insights metric', { value });
      const settings = { ...timeRangeSettings, [key]: value };
      localStorage.setItem(TIME_RANGE_SETTINGS_CACHE_KEY, JSON.stringify(settings));
      setSettings(settings);
    },
    [timeRangeSettings],
  );

  return { timeRangeSettings, setTimeRangeSetting };
};
