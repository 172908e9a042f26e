/*
 * Keeps public holiday regions as a list, not a map by key.
 */
import type { LoadState } from '@/libs/types/loadState';
import type { PublicHolidayRegion } from '@/libs/types/publicHolidayRegion';

export type PublicHolidaysState = {
  regions: PublicHolidayRegion[];
  loadState: LoadState;
};
