/*
 * Builds a person's model in two steps: transform renames and drops fields, then the JSON texts
 * and the avatar are converted in place on the new model.
 */
import { TAG_TYPE } from '@/libs/constants/tags';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import { getAvatarAddress } from './getAvatarAddress';
import { parseJsonField } from './parseJsonField';
import { type ActivityModel, transform } from './transform';

const toTag = (name: unknown) => ({ name, type: TAG_TYPE.PROJECT });

export const getPeopleModelFromActivity = (record: ActivityRecord): ActivityModel => {
  // Renamed values are written after the kept ones, so first_name "Ann" replaces a name "old" sent
  // beside it.
  const model = transform(record, {
    commenced: null,
    company_id: null,
    im: null,
    last_name: null,
    phone_1: null,
    util_excl: null,
    email_1: 'email',
    first_name: 'name',
    people_desc: 'notes',
    // Anything but a list, a missing field included, becomes an empty list.
    tags: (names) => ['tags', Array.isArray(names) ? names.map(toTag) : []],
  });
  parseJsonField(model, 'work_days_hours');
  parseJsonField(model, 'work_days_hours_history');
  if (model.avatar_file) model.avatar_file = getAvatarAddress(model.avatar_file);
  return model;
};
