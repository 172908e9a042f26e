/*
 * Reads an entity's days from its title model, where a single date can stand in for a start.
 */
import { formatDay } from '@/libs/dates/formatDay';
import { getField } from '@/libs/utils/records';
import type { ActivityItem } from '../types';
import { getTitleModel } from './getTitleModel';

/** The item's first day, and its last one where that is another. */
export const getDates = (action: ActivityItem): string[] => {
  const model = getTitleModel(action);
  const start = getField(model, 'start_date') || getField(model, 'date');
  const firstDay = formatDay(start);
  const lastDay = formatDay(getField(model, 'end_date'));
  // Without a start, the end is compared with today; an end on another day is kept alone.
  const isOneDay = lastDay === (start ? firstDay : formatDay(new Date()));
  return [firstDay, isOneDay ? null : lastDay].filter((day) => day !== null);
};
