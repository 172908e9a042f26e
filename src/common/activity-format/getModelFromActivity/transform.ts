import type { ActivityRecord } from '@/libs/types/activityRecord';
import { getField } from '@/libs/utils/records';

export type ActivityModel = Record<string, unknown>;

/** What becomes of a field: dropped, stored under another name, or converted to a name and a value. */
type Substitute = null | string | ((value: unknown) => [field: string, value: unknown]);

/** A deleted entity is what it was before. */
const getData = ({ activity_type, after_data, before_data }: ActivityRecord): object =>
  (activity_type === 'delete' ? (before_data ?? after_data) : (after_data ?? before_data)) ?? {};

/** The changed entity with the store's field names in place of the change log's. */
export const transform = (
  record: ActivityRecord,
  substitutes: Record<string, Substitute>,
): ActivityModel => {
  const data = getData(record);
  const kept = Object.entries(data).filter(([field]) => !Object.hasOwn(substitutes, field));
  const model: ActivityModel = Object.fromEntries(kept);
  for (const [field, substitute] of Object.entries(substitutes)) {
    if (substitute === null) continue;
    const value = getField(data, field);
    const [target, stored] =
      typeof substitute === 'string' ? [substitute, value] : substitute(value);
    model[target] = stored;
  }
  return model;
};
