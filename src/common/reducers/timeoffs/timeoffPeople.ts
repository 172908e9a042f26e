/*
 * Adjusts time off when people are deleted or added. Deleting drops the records that belonged to
 * one deleted person alone, and adding a person puts them on the holidays of their regions.
 */
import type { PersonUpdatedAction } from '../../actions/people/actionRecords';
import { getRecords, keepRecords } from '../../lib/records/recordMap';
import type { TimeoffsMap } from '../../state/timeoffs';
import { isFullTimeoff, putTimeoffs } from './timeoffRecords';

/** Time off that others share stays as it is. */
export const removePeople = (map: TimeoffsMap, ids: readonly (string | number)[]): TimeoffsMap => {
  // Ids are compared as text, so 7 and '7' are the same person. Removing 7 drops time off for [7]
  // and keeps that for [7, 9] or for nobody.
  const removed = new Set(ids.map(String));
  return keepRecords(
    map,
    ({ people_ids }) => people_ids.length !== 1 || !removed.has(String(people_ids[0])),
  );
};

/** A new person has the public holidays of the chosen regions at once. */
export const joinRegionHolidays = (
  map: TimeoffsMap,
  { person: { people_id }, regionHolidayIds = [], isNew }: PersonUpdatedAction,
): TimeoffsMap => {
  if (!isNew || !people_id || regionHolidayIds.length === 0) return map;
  // Someone already on a holiday is passed over, so handling the same action twice doesn't list
  // them twice. The records and their `people_ids` are copied, not changed in place.
  const joined = getRecords(map)
    .filter(isFullTimeoff)
    .filter(
      ({ region_holiday_id, people_ids }) =>
        region_holiday_id &&
        regionHolidayIds.includes(region_holiday_id) &&
        !people_ids.includes(people_id),
    )
    .map((timeoff) => ({ ...timeoff, people_ids: [...timeoff.people_ids, people_id] }));
  return putTimeoffs(map, joined);
};
