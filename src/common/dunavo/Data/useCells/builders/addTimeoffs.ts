/*
 * Adds time off to a log-time cell and gives each item its date and lock state. Only time off for
 * part of a day gets a height here and counts in the day totals.
 */
import { addDayHours } from './addDayHours';
import type { LogTimeCellBuild } from './createLogTimeCellBuild';
import { isInLockPeriod } from './isInLockPeriod';
import { placeTimeoffs } from './placeTimeoffs';

export const addTimeoffs = (build: LogTimeCellBuild): void => {
  const { cell, minItemHeightHours, props } = build;
  const { dates, lockPeriodDates } = props;
  for (const { item, firstX } of placeTimeoffs(build)) {
    const { full_day, region_holiday_id, hours } = item.entity;
    item.date = dates.fromDescriptor(cell.colIdx, item.x);
    item.isInLockPeriod = isInLockPeriod(firstX, lockPeriodDates, dates, cell.colIdx);
    if (region_holiday_id) item.entity.isInLockPeriod = item.isInLockPeriod;
    else if (!full_day) {
      // The minimum affects only the height. With a minimum of 1.5, one hour off is drawn 1.5 high
      // but adds 1 to the day.
      item.h = Math.max(hours ?? 0, minItemHeightHours);
      addDayHours(cell, item, hours ?? 0);
    }
    cell.items.push(item);
  }
};
