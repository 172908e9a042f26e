/*
 * Builds the search bar's answer: one flat list of items, with the start and size of each category
 * beside it. The typed text is split into operator and value, and the value is normalized. Then
 * each category in turn is asked for its candidates, which are cut if need be and appended. The
 * exported selector narrows the state to the slices that matter, so that other changes don't cause
 * a new run.
 */
import { shallowEqual } from 'fast-equals';
import { createSelector, createStructuredSelector, lruMemoize } from 'reselect';
import { normalize } from '../../../lib/normalize';
import { getValueAndOpFromStr } from '../../helpers/getValueAndOpFromStr';
import { getSearchDerivedContext } from '../derivedContext';
import { getFilterableKeyCandidates, isLocallyResolved } from './getFilterableKeyCandidates';
import { getFilterableKeys } from './getFilterableKeys';
import { truncateCandidates } from './truncateCandidates';
import type {
  AutocompleteItem,
  AutocompleteParams,
  AutocompleteResult,
  AutocompleteState,
  Candidate,
  DirectoryState,
} from './types';

const MAX_PER_CATEGORY = 4;

/**
 * Put in front only when time off is open; it is neither matched against the text nor counted in
 * the total.
 */
const ANY_TIMEOFF: Candidate = {
  type: 'timeoff',
  val: '*',
  normalizedVal: '*',
  isActive: true,
};

const toItem = (candidate: Candidate): AutocompleteItem => {
  const { type, val } = candidate;
  // Only saved searches need more than type and value; ids and other details of a candidate stay
  // behind.
  if ('filters' in candidate) return { type, val, filters: candidate.filters };
  return 'showSeparatorAfter' in candidate && candidate.showSeparatorAfter
    ? { type, val, showSeparatorAfter: true }
    : { type, val };
};

const getResults = (state: AutocompleteState, params: AutocompleteParams): AutocompleteResult => {
  const { expandedCategory, rawInput, remoteQueryResult, subDepartments } = params;
  const { operator, val } = getValueAndOpFromStr(rawInput ?? '');
  const input = normalize(val);
  const result: AutocompleteItem[] = [];
  const categoryIndices: AutocompleteResult['categoryIndices'] = {};
  const categorySizes: AutocompleteResult['categorySizes'] = {};

  const addSingleItem = (key: 'contains' | 'projectStatuses', item: AutocompleteItem) => {
    // The start is the length of the list so far, so it must be noted before the push.
    categoryIndices[key] = result.length;
    categorySizes[key] = { shown: 1, total: 1 };
    result.push(item);
  };

  // An opened category is taken even if getFilterableKeys would leave it out.
  const keys = expandedCategory
    ? [expandedCategory]
    : getFilterableKeys(state, params.isLogTimeView);
  let needsMyProjects = params.myProjectsItem;
  for (const key of keys) {
    if (operator && key === 'savedSearches') continue;
    // Done before the candidates are looked up, so the item appears even if the category at hand
    // turns out empty. If project statuses are found later, they overwrite the index and size
    // recorded here.
    if (needsMyProjects && key !== 'savedSearches') {
      needsMyProjects = false;
      addSingleItem('projectStatuses', {
        type: 'projectStatus',
        val: 'My projects',
        hideCategoryName: true,
      });
    }

    const found = getFilterableKeyCandidates(state, {
      key,
      input,
      subDepartments,
      remoteQueryItems: remoteQueryResult?.items,
    });
    const candidates =
      expandedCategory === 'timeoffs' ? [ANY_TIMEOFF, ...found.candidates] : found.candidates;
    // A category without candidates gets neither an index nor a size.
    if (candidates.length === 0) continue;

    const isCut = params.truncateResults && !expandedCategory;
    const shown = isCut
      ? truncateCandidates({ key, candidates, maxPerCategory: MAX_PER_CATEGORY })
      : candidates;
    // Of an open category, the service has told only the first page.
    const isCountedRemotely = remoteQueryResult && expandedCategory && !isLocallyResolved(key);
    const total = isCountedRemotely ? remoteQueryResult.count : found.size;
    categoryIndices[key] = result.length;
    categorySizes[key] = { shown: shown.length, total };
    for (const candidate of shown) {
      const isDropped = params.excludeDraftStatus && candidate.normalizedVal === 'draft';
      // Later categories still begin at the right index after a drop, as it is read from the
      // length of the list and not summed from sizes.
      if (!isDropped) result.push(toItem(candidate));
    }
  }

  if (input && !operator && !expandedCategory && params.containsItem) {
    addSingleItem('contains', { type: 'contains', val: input });
  }
  return { result, categoryIndices, categorySizes, input: rawInput };
};

const sliceOf =
  <Slice extends keyof DirectoryState>(slice: Slice) =>
  (state: Pick<DirectoryState, Slice>) =>
    state[slice];

/**
 * Search is reduced to its derived context, so a change to its other fields gives the same object
 * and the last answer holds. Params are compared field by field, one level deep: equal texts in a
 * new object keep the answer, while a new remoteQueryResult object brings a new run.
 */
const selectAutocompleteState = createStructuredSelector({
  accounts: sliceOf('accounts'),
  clients: sliceOf('clients'),
  companyPrefs: sliceOf('companyPrefs'),
  currentUser: sliceOf('currentUser'),
  departments: sliceOf('departments'),
  people: sliceOf('people'),
  phases: sliceOf('phases'),
  projects: sliceOf('projects'),
  tags: sliceOf('tags'),
  search: createStructuredSelector({ _derivedContext: getSearchDerivedContext }),
});

/** What the search bar offers for a typed text; the last answer stays while nothing changes. */
export const getSearchAutocompleteResults = createSelector(
  [selectAutocompleteState, (_state: AutocompleteState, params: AutocompleteParams) => params],
  getResults,
  { memoize: lruMemoize, memoizeOptions: { equalityCheck: shallowEqual } },
);
