/** A filter of a saved search. */
export type SavedSearchFilter = {
  type: string;
  val: string | string[];
  operator?: string;
};

/** How searches were saved long ago: a filter's type to its values, each with its operator. */
export type LegacySavedSearch = Record<string, string | string[]>;

/** By name. */
export type SavedSearches = Record<string, SavedSearchFilter[] | LegacySavedSearch>;
