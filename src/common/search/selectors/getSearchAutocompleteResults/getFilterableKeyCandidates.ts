/*
 * Finds the names of one category that match the typed text and returns them sorted, together with
 * their count. Without remote items, names come from the derived search context and pass the local
 * visibility check. With them, the service's items pass a check of their own, while saved searches
 * and project statuses are still matched here by text.
 */
import { getUser } from '../../../selectors/currentUser/getUser';
import { getDepartments } from '../../../selectors/departments';
import type { RemoteQueryItem } from '../../api/types';
import { projectStatuses } from '../../context/fixedTokens';
import { CATEGORY_TO_TYPE } from '../../helpers/constants';
import { savedSearchesToFilters } from '../../helpers/savedSearchesToFilters';
import { getSearchDerivedContext } from '../derivedContext';
import { addParentDepartmentToCandidates } from './departmentTree';
import { getCategoryTotalSize } from './getCategoryTotalSize';
import { isCandidateVisibleForUser } from './isCandidateVisibleForUser';
import { isRemoteResultVisibleForUser } from './isRemoteResultVisibleForUser';
import { sortFilteredCandidates } from './sortFilteredCandidates';
import type { AutocompleteState, Candidate, FilterableKey, LocalCandidate } from './types';

type Query = {
  key: FilterableKey;
  /** Without its operator, and folded. */
  input: string;
  subDepartments?: boolean;
  remoteQueryItems?: readonly RemoteQueryItem[];
};

/** Whether the store knows the category's names even when the service searches. */
export const isLocallyResolved = (key: FilterableKey) =>
  key === 'savedSearches' || key === 'projectStatuses';

/**
 * An empty input is part of every string, so it matches all names but the empty ones; this is how
 * an untouched search bar lists whole categories.
 */
const matches = ({ normalizedVal }: LocalCandidate, input: string) =>
  normalizedVal !== '' && normalizedVal.includes(input);

const findLocally = (state: AutocompleteState, { key, input }: Query): LocalCandidate[] => {
  const context = getSearchDerivedContext(state);
  const user = getUser(state);
  const records = {
    people: state.people,
    projects: state.projects,
    peopleTasks: context.peopleTasks,
    userPrefs: user.prefs,
  };
  const tokens: readonly LocalCandidate[] = context[key];
  return tokens.filter(
    (token) => matches(token, input) && isCandidateVisibleForUser(token, user, records),
  );
};

const find = (state: AutocompleteState, query: Query): Candidate[] => {
  const { key, input, remoteQueryItems } = query;
  // An empty list still counts as given: the category then stays empty instead of falling back to
  // the derived context.
  if (!remoteQueryItems) return findLocally(state, query);
  if (isLocallyResolved(key)) {
    const tokens: readonly LocalCandidate[] =
      key === 'savedSearches'
        ? savedSearchesToFilters(state.currentUser.savedSearches)
        : projectStatuses;
    return tokens.filter((token) => matches(token, input));
  }
  // The service has matched the text already.
  return remoteQueryItems.filter(
    (item) => item.type === CATEGORY_TO_TYPE[key] && isRemoteResultVisibleForUser(item, state),
  );
};

/** The names of one category that match, and how many they are. */
export const getFilterableKeyCandidates = (state: AutocompleteState, query: Query) => {
  const { key, subDepartments } = query;
  const candidates = find(state, query);
  // Counted before parents are added: "a2" finds one department, its parent "A" joins it, and two
  // names are returned with a size of 1.
  const size = getCategoryTotalSize(candidates);
  if (key === 'departments' && subDepartments) {
    // The return value isn't needed, as the parents are pushed into this same array, which the
    // filters above have freshly made.
    addParentDepartmentToCandidates(getDepartments(state), candidates);
  }
  return { candidates: sortFilteredCandidates(key, candidates, subDepartments), size };
};
