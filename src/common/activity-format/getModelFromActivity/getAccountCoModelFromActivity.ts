/*
 * Builds a model from the record through transform, then splits off the avatar, which is put back
 * only where there is one, as the result of getAvatarAddress.
 */
import type { ActivityRecord } from '@/libs/types/activityRecord';
import { getAvatarAddress } from './getAvatarAddress';
import { type ActivityModel, transform } from './transform';

export const getAccountCoModelFromActivity = (record: ActivityRecord): ActivityModel => {
  const { avatar, ...model } = transform(record, {
    account_co_id: null,
    company_id: null,
    people_id: null,
    prompts: null,
    last_login: null,
    account_type_id: 'account_type',
  });
  // Without one, a merge keeps the avatar that is stored.
  return avatar ? { ...model, avatar: getAvatarAddress(avatar) } : model;
};
