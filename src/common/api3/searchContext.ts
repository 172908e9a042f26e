import type { SearchContext } from '@/libs/types/searchContext';
import { operationsOf } from './operationsOf';

type SearchContextOperations = {
  fetchContext: (owner: { companyId?: number; accountId?: number }) => Promise<SearchContext>;
};

export const { fetchContext } = operationsOf<SearchContextOperations>({
  fetchContext: {
    verb: 'get',
    at: 'service',
    path: 'svc/search/search?noProjects=true',
    payload: ({ companyId, accountId }) => ({ companyId, accountId }),
    options: () => ({ timeout: 60_000 }),
  },
});
