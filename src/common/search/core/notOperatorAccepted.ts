import { PERSON_RELATED_TYPES, PROJECT_RELATED_TYPES } from '../helpers/constants';
import type { FilterEntities, FilterKind } from './types';

/**
 * Whether a negated filter of the type may hide the record. Work that several people share stays,
 * since it still belongs to the others, and a record isn't hidden for what lies outside of it.
 */
export const notOperatorAccepted = (
  type: string,
  entity: FilterEntities[FilterKind],
  kind: FilterKind,
): boolean => {
  const isPersonRelated = PERSON_RELATED_TYPES.includes(type);
  switch (kind) {
    case 'people':
      return !PROJECT_RELATED_TYPES.includes(type);
    case 'projects':
      return !isPersonRelated && type !== 'taskStatus';
    case 'tasks':
    case 'timeoffs':
      if (type === 'role') return false;
      return !isPersonRelated || ('people_ids' in entity && entity.people_ids.length <= 1);
    case 'loggedTimes':
      return type !== 'role';
  }
};
