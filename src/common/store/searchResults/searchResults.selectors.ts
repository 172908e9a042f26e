export type SearchResults = {
  /** Whether the results are live and to be used. */
  active: boolean;
  tasks: ReadonlySet<string>;
  timeoffs: ReadonlySet<string>;
  loggedTimes: ReadonlySet<string>;
  people: ReadonlySet<number>;
  projects: ReadonlySet<number>;
};

/** Only a store that resolves its filters elsewhere has the slice. */
export type SearchResultsPart = { searchResults?: SearchResults };

export const getSearchResults = ({
  searchResults,
}: SearchResultsPart): SearchResults | undefined =>
  searchResults?.active ? searchResults : undefined;
