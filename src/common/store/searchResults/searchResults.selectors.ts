export type SearchResults = {
  /** Whether the results are live and to be used. */
  active: boolean;
  tasks: ReadonlySet<string>;
  timeoffs: ReadonlySet<string>;
  loggedTimes: ReadonlySet<string>;
  people: ReadonlySet<number>;
  projects: ReadonlySet<number>;
};

/** What the service or a worker found; the service leaves out a kind that it didn't look for. */
export type FoundIds = Partial<Omit<SearchResults, 'active'>>;

/** Only a store that resolves its filters elsewhere has the slice. */
export type SearchResultsPart = { searchResults?: SearchResults };

export const getSearchResults = ({
  searchResults,
}: SearchResultsPart): SearchResults | undefined =>
  searchResults?.active ? searchResults : undefined;
