/*
 * Turns two lists of people ids into fields that say who was added and who was removed. The item
 * itself first gets the names and ids of its current people, then the lists are taken off both
 * sides and the differences written there. It edits the record in place.
 */
import type { ActivityData } from '@/libs/types/activityRecord';
import { getNameById } from '../getNameById';
import type { ActivityItem, NamesById } from '../types';
import { getSides, isUnchanged } from './sides';

type Id = string | number;

const getIds = (side: ActivityData | undefined): Id[] =>
  Array.isArray(side?.people_ids) ? side.people_ids : [];

/** "Ann, Bob, 2 others": unknown people are counted. */
const getNames = (ids: Id[], names: NamesById): string => {
  // An unknown id yields an empty list, which flatMap drops, so the difference in length counts
  // the unknown.
  const known = ids.flatMap((id) => getNameById(names, id) ?? []);
  const others = ids.length - known.length;
  if (others) known.push(`${others} other${others === 1 ? '' : 's'}`);
  return known.join(', ');
};

/** Puts who joined and who left in place of the lists of people. */
export const processPeopleChanges = ({
  item,
  dictPeopleIdToName,
}: {
  item: ActivityItem;
  dictPeopleIdToName: NamesById;
}): void => {
  const { before, after } = getSides(item);
  const oldIds = getIds(before);
  const newIds = getIds(after);
  if (newIds.length) {
    item.people_name = getNames(newIds, dictPeopleIdToName);
    item.person_name = item.people_name;
    item.people_id = newIds;
  }

  const isProject = item.item_type === 'project';
  const isReassigned = oldIds.length === 1 && newIds.length === 1;
  // Outside projects, a change from one person to one other, or with an empty side, keeps its
  // lists.
  if (!isProject && (!oldIds.length || !newIds.length || isReassigned)) return;

  // Has to be asked before the deletes below, since it looks for people_ids in the old side.
  const isSameTeam = isUnchanged(item, 'people_ids');
  if (before?.people_ids) delete before.people_ids;
  if (after?.people_ids) delete after.people_ids;
  if (isSameTeam) return;

  const writeChange = (field: string, ids: Id[]) => {
    if (!ids.length) return;
    // The null gives the new field an old value to be compared with.
    if (before) before[field] = null;
    if (!after) return;
    after[field] = getNames(ids, dictPeopleIdToName);
    after[`${field}_ids`] = ids;
    after[`${field}_array`] = ids.map((id) => getNameById(dictPeopleIdToName, id) ?? '');
  };
  writeChange(
    'assignee_added',
    newIds.filter((id) => !oldIds.includes(id)),
  );
  writeChange(
    'assignee_removed',
    oldIds.filter((id) => !newIds.includes(id)),
  );
};
