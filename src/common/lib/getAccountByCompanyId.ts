import type { AccountEntry } from '@/libs/types/accountEntry';

/** The id may be a text. */
export const getAccountByCompanyId = (
  accounts: readonly AccountEntry[] | null | undefined,
  companyId: number | string | null,
): AccountEntry | undefined =>
  accounts?.find(({ company }) => Number(company.company_id) === Number(companyId));
