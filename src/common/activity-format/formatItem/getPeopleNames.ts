import { getNameById } from '../getNameById';
import type { ActivityItem, NamesById } from '../types';

/** Fills in an empty `people_id`, which may hold the ids of several people. */
export const getPeopleIdFromData = (data: ActivityItem): (string | number | null)[] => {
  data.people_id ||= data.people_ids || '';
  const { people_id } = data;
  if (typeof people_id === 'string') return people_id.split(',');
  return typeof people_id === 'number' ? [people_id] : people_id;
};

/** In the order of the ids, with an empty text for an unknown one. */
export const getPeopleNames = (data: ActivityItem, dictPeopleIdToName: NamesById): string[] =>
  data.people_name_array ??
  getPeopleIdFromData(data).map((id) => getNameById(dictPeopleIdToName, id) ?? '');
