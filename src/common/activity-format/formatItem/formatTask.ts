/*
 * Writes the times, hours and project name of a task on both sides, after the changes of its
 * people. Either side may lack what didn't change, so the old one borrows hours or start from the
 * new one to get its end.
 */
import { toDbTime } from '@/libs/hours/clockTime';
import type { ActivityData } from '@/libs/types/activityRecord';
import { getNameById } from '../getNameById';
import type { ActivityDictionaries, ActivityItem } from '../types';
import { formatTime, getEndTime } from './formatTime';
import { processPeopleChanges } from './processPeopleChanges';
import { getSides } from './sides';

type Dictionaries = Pick<ActivityDictionaries, 'dictPeopleIdToName' | 'dictProjectIdToProjectName'>;

export const formatTask = (
  { item, dictPeopleIdToName, dictProjectIdToProjectName }: Dictionaries & { item: ActivityItem },
  use24HourFormat = false,
): ActivityItem => {
  processPeopleChanges({ item, dictPeopleIdToName });

  // A missing side becomes an empty object that isn't put on the item, so the steps below need no
  // checks.
  const { before = {}, after = {} } = getSides(item);
  // Must be read before formatSide, which turns start_time into text for people.
  const newStart = typeof after.start_time === 'string' ? toDbTime(after.start_time) : null;
  const formatSide = (side: ActivityData, hours: unknown) => {
    if (side.hours) side.hours = Number(side.hours);
    formatTime(side, hours, use24HourFormat);
    if (side.project_id && !side.project_name) {
      side.project_name = getNameById(dictProjectIdToProjectName, side.project_id) ?? '';
    }
  };
  formatSide(before, 'hours' in before ? before.hours : after.hours);
  formatSide(after, after.hours);

  // The old hours ran from the same start, unless that changed too.
  if (before.hours && newStart && !before.start_time) {
    // With a new start of 10:00 and 8 old hours, the old end is 6pm.
    before.end_time = getEndTime(newStart, before.hours, use24HourFormat);
  }
  // The step above also fills an end for a start of null, which means no start at all, so it is
  // taken back.
  if (before.start_time === null && before.end_time) before.end_time = null;
  return item;
};
