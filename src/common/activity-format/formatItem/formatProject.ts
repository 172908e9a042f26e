/*
 * Prepares a project's record: changes of its team, tags as lists, and names for its manager and
 * client. Both sides are changed in place, and a record with one side only, such as a new project,
 * stops before the comparison.
 */
import type { ActivityData } from '@/libs/types/activityRecord';
import { getNameById } from '../getNameById';
import { isBulkOp } from '../predicates';
import type { ActivityDictionaries, ActivityItem } from '../types';
import { handleArrayItems } from './handleArrayItems';
import { handleBulkActiveStatusChange } from './handleBulkActiveStatusChange';
import { processPeopleChanges } from './processPeopleChanges';
import { getSides, isUnchanged } from './sides';
import { writeName } from './writeName';

type Dictionaries = Pick<
  ActivityDictionaries,
  'dictAccountIdToName' | 'dictClientIdToClientName' | 'dictPeopleIdToName'
>;

/**
 * Splits 'a,b' into ['a', 'b']; a missing value and the word 'empty' give an empty list.
 */
const readTags = (tags: unknown): unknown => {
  if (!tags || tags === 'empty') return [];
  return typeof tags === 'string' ? tags.split(',') : tags;
};

const nameRelatives = (side: ActivityData, dictionaries: Dictionaries) => {
  // An unknown account leaves the manager out instead of writing an empty name.
  const manager = getNameById(dictionaries.dictAccountIdToName, side.creator_id);
  if (manager) side.project_manager = manager;
  writeName(side, 'client', dictionaries.dictClientIdToClientName);
};

export const formatProject = ({
  item,
  ...dictionaries
}: Dictionaries & { item: ActivityItem }): ActivityItem => {
  const { dictPeopleIdToName } = dictionaries;
  processPeopleChanges({ item, dictPeopleIdToName });

  const { before, after } = getSides(item);
  // Skipped for unchanged tags, since an empty old list would make the present tags look added.
  if (before && !isUnchanged(item, 'tags')) before.tags = readTags(before.tags);
  if (after) after.tags = readTags(after.tags);
  for (const side of [before, after]) if (side) nameRelatives(side, dictionaries);

  if (!before || !after) return item;
  // The tags must be lists by now; an empty one passes this test, so first tags are compared too.
  if (before.tags) handleArrayItems(item, 'tags');
  if (isBulkOp(item)) {
    handleBulkActiveStatusChange(item);
    // The old manager of a bulk change isn't known, so null stands against the new name.
    if (after.creator_id) before.project_manager = null;
  }
  return item;
};
