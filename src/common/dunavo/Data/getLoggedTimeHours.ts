import { config } from '@/libs/config/config';
import { accumulateDecimalHours } from '@/libs/hours/decimalHours';
import {
  type FilteredEntities,
  matchFilteredEntity,
} from '../../search/helpers/matchFilteredEntity';
import type { CellItem } from '../types/cell';

type ScheduleData = {
  /** The active search filters. */
  filters: readonly unknown[];
  filteredEntities: FilteredEntities;
};

/**
 * The hours of a day's logged entries and of the tasks offered for logging, which count as
 * "tracked" in the desktop timer and as "unlogged" elsewhere. With `subCol`, of that visible day.
 */
export const getLoggedTimeHours = (
  items: readonly CellItem[] | null | undefined,
  data: ScheduleData,
  subCol?: number,
) => {
  const totals = { logged: 0, unlogged: 0, tracked: 0 };
  const isFiltered = data.filters.length > 0;

  for (const item of items ?? []) {
    if (item.type !== 'loggedTime' || (subCol !== undefined && item.x !== subCol)) continue;
    const { isTaskReference, hours } = item.entity;
    if (!hours) continue;
    if (isTaskReference) {
      if (!config.isNativeTimerApp)
        totals.unlogged = accumulateDecimalHours(totals.unlogged, hours);
      else if (!isFiltered) totals.tracked = accumulateDecimalHours(totals.tracked, hours);
    } else if (
      !isFiltered ||
      matchFilteredEntity(data.filteredEntities, item.type, item.entityId)
    ) {
      totals.logged = accumulateDecimalHours(totals.logged, hours);
    }
  }
  return totals;
};
