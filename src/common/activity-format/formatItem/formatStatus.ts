/*
 * Adds the names of the person and of the status type to both sides, and copies the new side's
 * person to the item itself.
 */
import { getNameById } from '../getNameById';
import type { ActivityDictionaries, ActivityItem } from '../types';
import { getSides } from './sides';
import { writeName } from './writeName';

type Dictionaries = Pick<
  ActivityDictionaries,
  'dictPeopleIdToName' | 'dictStatusTypeIdToStatusTypeName'
>;

export const formatStatus = ({
  item,
  dictPeopleIdToName,
  dictStatusTypeIdToStatusTypeName,
}: Dictionaries & { item: ActivityItem }): ActivityItem => {
  // One id and a list of ids both end as a flat list: 5 gives [5], [5, 6] stays as it is, and a
  // missing id gives [null].
  item.people_ids = [item.people_id ?? null].flat();
  const { before, after } = getSides(item);
  for (const side of [after, before]) {
    if (!side) continue;
    const personId = side.people_id;
    if (personId) {
      const name = getNameById(dictPeopleIdToName, personId) ?? '';
      Object.assign(side, { person_name: name, people_name: name });
      // The item speaks of the person as of now, so the old side doesn't count here.
      if (side === after) {
        Object.assign(item, { person_name: name, people_name: name, people_id: personId });
      }
    }
    writeName(side, 'status_type', item.dictionary?.status, dictStatusTypeIdToStatusTypeName);
  }
  return item;
};
