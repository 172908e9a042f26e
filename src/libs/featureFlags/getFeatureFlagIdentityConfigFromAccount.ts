/*
 * Turns an account entry into the identity for the flag service; `admin_id` falls back to
 * `account.id` when `account_id` is missing or 0.
 */
import type { AccountEntry } from '@/libs/types/accountEntry';
import type { FeatureFlagIdentity } from './FeatureFlagClientAdapter';

export const getFeatureFlagIdentityConfigFromAccount = ({
  account,
  company,
}: Pick<AccountEntry, 'account' | 'company'>): FeatureFlagIdentity => ({
  cid: company.company_id,
  admin_id: account.account_id || account.id,
  name: account.name,
  account_type_id: account.account_type_id,
});
