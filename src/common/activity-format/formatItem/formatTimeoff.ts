/*
 * Writes the times, people and type name of time off on both sides, after the changes of its
 * people have been worked out. The sides are changed in place.
 */
import type { ActivityDictionaries, ActivityItem } from '../types';
import { formatTime } from './formatTime';
import { processPeopleChanges } from './processPeopleChanges';
import { getSides } from './sides';
import { writeName } from './writeName';

type Dictionaries = Pick<
  ActivityDictionaries,
  'dictPeopleIdToName' | 'dictTimeoffTypeIdToTimeoffTypeName'
>;

export const formatTimeoff = (
  {
    item,
    dictPeopleIdToName,
    dictTimeoffTypeIdToTimeoffTypeName,
  }: Dictionaries & { item: ActivityItem },
  use24HourFormat = false,
): ActivityItem => {
  processPeopleChanges({ item, dictPeopleIdToName });

  const { before, after } = getSides(item);
  for (const side of [before, after]) {
    if (!side) continue;
    if ('hours' in side) {
      side.hours = Number(side.hours);
      // Goes only where the side has hours of its own to show.
      if (side.hours_pd) delete side.hours_pd;
    }
    // An old side lacks the hours when they didn't change.
    formatTime(side, 'hours' in side ? side.hours : after?.hours, use24HourFormat);
    // Records name their people in either field, so each is filled from the other; both then hold
    // the same value, such as [2].
    if (!side.people_id && side.people_ids) side.people_id = side.people_ids;
    if (!side.people_ids && side.people_id) side.people_ids = side.people_id;
    // The record's own type names are passed along with the common ones.
    writeName(side, 'timeoff_type', item.dictionary?.timeoff, dictTimeoffTypeIdToTimeoffTypeName);
  }
  return item;
};
