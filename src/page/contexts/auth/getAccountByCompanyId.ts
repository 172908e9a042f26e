/*
 * Finds a company's first entry, comparing ids as numbers: "7" matches 7; a null list gives
 * undefined.
 */
import type { AccountEntry } from '@/libs/types/accountEntry';
import type { CompanyId } from './types';

export const getAccountByCompanyId = (
  accounts: AccountEntry[] | null | undefined,
  companyId: CompanyId,
): AccountEntry | undefined =>
  accounts?.find(({ company }) => Number(company.company_id) === Number(companyId));
