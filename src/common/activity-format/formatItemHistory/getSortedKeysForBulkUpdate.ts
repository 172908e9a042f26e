import type { ActivityData } from '@/libs/types/activityRecord';

const NAMES = ['project_names', 'people_names'];

/** The changed fields of a bulk operation, then the names of whom or what it concerned. */
export const getSortedKeysForBulkUpdate = (
  changes: ActivityData,
  includeNames: boolean,
  activityType: string,
): string[] => {
  const fields =
    activityType === 'bulk_delete'
      ? []
      : Object.keys(changes).filter((key) => !NAMES.includes(key));
  return includeNames ? [...fields, ...NAMES.filter((key) => key in changes)] : fields;
};
