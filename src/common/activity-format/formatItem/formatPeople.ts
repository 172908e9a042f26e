/*
 * Prepares a person's record: skills become lists, leftover fields are tidied, and the differences
 * between the two sides get their texts. The sides are changed in place, so the item that comes
 * back is the one passed in. Comparing comes last because it needs the lists already read.
 */
import type { ActivityData } from '@/libs/types/activityRecord';
import { isBulkOp } from '../predicates';
import type { ActivityItem, ActivityUser } from '../types';
import { formatWorkDays } from './formatWorkDays';
import { handleArrayItems } from './handleArrayItems';
import { handleBulkActiveStatusChange } from './handleBulkActiveStatusChange';
import { getSides, isUnchanged } from './sides';

/**
 * Skills come as JSON text, as the word 'empty', as a list or not at all; text that isn't JSON
 * throws.
 */
const readSkills = (skills: unknown): unknown => {
  if (!skills || skills === 'empty') return [];
  return typeof skills === 'string' ? JSON.parse(skills) : skills;
};

const tidySide = (side: ActivityData) => {
  // The typeof of null is 'object' too, so this drops null as well as objects and keeps strings
  // and numbers.
  if (typeof side.modified === 'object') delete side.modified;
  if (side.default_avatar) side.avatar_file = null;
};

const compareSides = (
  item: ActivityItem,
  [before, after]: [ActivityData, ActivityData],
  user: ActivityUser | null | undefined,
) => {
  const isBulk = isBulkOp(item);
  // A whole entity has its department's id, which an update of something else leaves alone.
  const isSameDepartment =
    'department_id' in after && isUnchanged(item, 'department_id', 'department_name');
  // An explicit null on the old side shows the department as newly given.
  if (after.department_name && !before.department_name && !isSameDepartment) {
    before.department_name = null;
  }
  // An empty list counts as present here, so first skills are told as added.
  if (before.skills && after.skills) handleArrayItems(item, 'skills');
  if (after.tags && (before.tags || isBulk)) handleArrayItems(item, 'tags');
  // A person's week is written from the user's week start, by default Sunday.
  if (!isUnchanged(item, 'work_days_hours', 'work_days_hours_history')) {
    formatWorkDays(item, user?.start_work_week || 0);
  }
  if (!isBulk) return;
  handleBulkActiveStatusChange(item);
  if (after.people_type_id) before.people_type_label = null;
};

export const formatPeople = (item: ActivityItem, user?: ActivityUser | null): ActivityItem => {
  const { before, after } = getSides(item);
  // A list on the old side for skills that didn't change would make all of them look added.
  if (before && !isUnchanged(item, 'skills')) before.skills = readSkills(before.skills);
  if (after) after.skills = readSkills(after.skills);
  for (const side of [before, after]) if (side) tidySide(side);
  if (before && after) compareSides(item, [before, after], user);
  return item;
};
