/** A filter of a saved search. */
export type SavedSearchFilter = {
  type: string;
  val: string | string[];
  operator?: string;
};

/** By name. Searches that were saved long ago are maps from a filter's type to its values. */
export type SavedSearches = Record<
  string,
  (SavedSearchFilter | Record<string, string | string[]>)[]
>;
