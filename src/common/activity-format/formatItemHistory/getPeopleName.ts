import { getNameById } from '../getNameById';
import type { NamesById } from '../types';

const MAX_NAMES = 6;

/** The name of one person, or of several as in "Ann, Bo"; an unknown one's id; null for nobody. */
export const getPeopleName = ({
  id,
  dictPeopleIdToName,
}: {
  id: unknown;
  dictPeopleIdToName: NamesById;
}): string | number | null => {
  if (!id) return null;
  if (!Array.isArray(id)) {
    return getNameById(dictPeopleIdToName, id) ?? (typeof id === 'number' ? id : String(id));
  }

  const names = id.map((one) => getNameById(dictPeopleIdToName, one)).filter(Boolean);
  const others = names.length - MAX_NAMES;
  const shown = names.slice(0, MAX_NAMES);
  if (others > 0) shown.push(`and ${others} other${others === 1 ? '' : 's'}`);
  return shown.join(', ');
};
