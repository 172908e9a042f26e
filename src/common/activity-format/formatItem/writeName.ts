import type { ActivityData } from '@/libs/types/activityRecord';
import { getNameById } from '../getNameById';
import type { NamesById } from '../types';

/** Names what the side gives the id of, from the first map that knows it; null if none does. */
export const writeName = (
  side: ActivityData,
  kind: 'client' | 'status_type' | 'timeoff_type',
  ...maps: (NamesById | undefined)[]
): void => {
  const id = `${kind}_id`;
  const name = `${kind}_name`;
  if (!(id in side) || side[name]) return;
  const names = maps.map((map) => getNameById(map, side[id]));
  side[name] = names.find(Boolean) ?? null;
};
