import { operationsOf } from './operationsOf';

/** `search_text` is the JSON text of all searches of the account. */
type SavedSearchesRow = { company_id: number; account_id: number; search_text: string };

type SavedSearchOperations = {
  fetchSavedSearches: () => Promise<SavedSearchesRow[]>;
  storeSavedSearches: (row: Pick<SavedSearchesRow, 'search_text'>) => Promise<unknown>;
};

export const { fetchSavedSearches, storeSavedSearches } = operationsOf<SavedSearchOperations>({
  fetchSavedSearches: { verb: 'get', at: 'v3', path: 'searches', answer: 'list' },
  storeSavedSearches: { verb: 'post', at: 'v3', path: 'searches', payload: (row) => row },
});
