/*
 * Cuts a change of company settings down to the texts for the working hours and the first day of
 * the week. The hours must be written first, because they read start_work_week, which the loop
 * then replaces with a day's name. At the end both sides become new objects with the shown fields
 * alone.
 */
import type { ActivityData } from '@/libs/types/activityRecord';
import type { ActivityItem } from '../types';
import { formatWorkDays } from './formatWorkDays';
import { getSides } from './sides';

/**
 * Indexed by start_work_week, where 0 is Sunday.
 */
const days = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

const companyDataKeys = ['work_days', 'start_work_week_day'];

const keepShownFields = (side: ActivityData): ActivityData =>
  Object.fromEntries(Object.entries(side).filter(([field]) => companyDataKeys.includes(field)));

/** Leaves the texts of the settings that feeds tell of, and nothing else. */
export const formatCompany = (item: ActivityItem): ActivityItem => {
  const { before, after } = getSides(item);
  if (before && (before.work_days_hours || 'work_days_hours_history' in before)) {
    formatWorkDays(item);
  }
  // A start that only the new side has is no change and gets no text.
  if (before && 'start_work_week' in before) {
    for (const side of [before, after]) {
      if (!side || !('start_work_week' in side)) continue;
      side.start_work_week_day = days[Number(side.start_work_week)];
      delete side.start_work_week;
    }
  }
  item.before_data = keepShownFields(before ?? {});
  item.after_data = keepShownFields(after ?? {});
  return item;
};
