/*
 * Builds the address of the budget report from the configured reports service and fetches it, from
 * the cache too unless the caller turns that off.
 */
import { config } from '@/libs/config/config';
import { MissingSettingError } from '@/libs/config/MissingSettingError';
import type { RawProjectBudgetUsage } from '@/libs/types/budgetUsage';
import { fetchReport } from '../lib/request/fetchReport';

/** Of all projects when no ids are given; fails where the program knows no reports service. */
const fetchBudgetUsage = async (
  projectIds?: number | number[] | null,
  { cache = true, includeArchived = false }: { cache?: boolean; includeArchived?: boolean } = {},
): Promise<RawProjectBudgetUsage[]> => {
  const { domain, getLegacyPath } = config.reports;
  // Inside an async function this reaches the caller as a rejected promise, before any request.
  if (!domain) throw new MissingSettingError('reports.domain');
  const url = new URL(getLegacyPath('projects/budget'), domain);
  // flat() lets a single id and a list share one path: 5 becomes "5" and [1, 2] becomes "1,2".
  if (projectIds) url.searchParams.set('project_id', [projectIds].flat().join(','));
  if (includeArchived) url.searchParams.set('archived', '1');
  return fetchReport<RawProjectBudgetUsage[]>(url, { cache });
};

export const budgetUsage = { fetchBudgetUsage };
