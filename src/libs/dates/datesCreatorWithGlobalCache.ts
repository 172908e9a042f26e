import type { DatesManager, DatesSettings } from './DatesManager';
import { createDatesCache, type DatesCache, datesCreator } from './datesCreator';

let sharedCache: DatesCache | undefined;

/** All managers of one week start share their conversion tables. */
export function datesCreatorWithGlobalCache(config: Partial<DatesSettings>): DatesManager {
  const mondayStart = config.mondayStart ?? false;
  if (sharedCache?.mondayStart !== mondayStart) sharedCache = createDatesCache(mondayStart);
  return datesCreator({ ...config, ...sharedCache });
}
