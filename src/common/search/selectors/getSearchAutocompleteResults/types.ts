import type { SavedFilterToken, SearchToken } from '@/libs/types/searchTokens';
import type { ReduxState } from '../../../state/reduxState';
import type { SearchState } from '../../../state/search';
import type { RemoteQueryItem, RemoteQueryResult } from '../../api/types';
import type { FILTERABLE_KEYS } from '../../helpers/constants';

export type FilterableKey = (typeof FILTERABLE_KEYS)[number];

/** A name of the derived search context, with what stands behind it. */
export type LocalCandidate = SearchToken & {
  id?: number;
  ids?: readonly number[];
  accountIds?: readonly number[];
  allPeopleIds?: readonly number[];
  peopleIds?: readonly number[];
  projectIds?: readonly number[];
  parent_id?: number | null;
  isActive?: boolean;
  filters?: readonly SavedFilterToken[];
};

export type Candidate = LocalCandidate | RemoteQueryItem;

export type AutocompleteParams = {
  /** What the user typed; it may begin with an operator. */
  rawInput?: string;
  /** The one category that the user opened. */
  expandedCategory?: FilterableKey;
  /** Whether the page shows the logged time of one person. */
  isLogTimeView?: boolean;
  /** Drops all that is called "Draft". */
  excludeDraftStatus?: boolean;
  myProjectsItem?: boolean;
  containsItem?: boolean;
  /** Whether categories that aren't open show only their first names. */
  truncateResults?: boolean;
  /** Whether departments stand as a tree. */
  subDepartments?: boolean;
  /** Given, it takes the place of most of the names that the store knows. */
  remoteQueryResult?: Pick<RemoteQueryResult, 'items' | 'count'>;
};

export type AutocompleteItem = {
  type: string;
  val: string;
  showSeparatorAfter?: true;
  /** Of a saved search. */
  filters?: readonly SavedFilterToken[];
  hideCategoryName?: true;
};

type ListedCategory = FilterableKey | 'contains';

export type AutocompleteResult = {
  /** Category after category. */
  result: AutocompleteItem[];
  /** Where each category begins. */
  categoryIndices: Partial<Record<ListedCategory, number>>;
  categorySizes: Partial<Record<ListedCategory, { shown: number; total: number }>>;
  /** As typed. */
  input: string | undefined;
};

/** The records by which suggestions are judged. */
export type DirectoryState = Pick<
  ReduxState,
  | 'accounts'
  | 'clients'
  | 'companyPrefs'
  | 'currentUser'
  | 'departments'
  | 'people'
  | 'phases'
  | 'projects'
  | 'tags'
>;

/** All that suggestions come from. */
export type AutocompleteState = DirectoryState & {
  search: Pick<SearchState, '_derivedContext'>;
};
