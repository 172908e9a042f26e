import type { LoadState } from '@/libs/types/loadState';
import type { FilterToken, SearchDerivedContext } from '@/libs/types/searchTokens';

export type SearchState = {
  /** Applied through the search bar; those of a saved view stand with the view. */
  filters: readonly FilterToken[];
  removedFilters: readonly FilterToken[];
  _derivedContext: SearchDerivedContext;
  placeholder: string;
  contextState: LoadState;
  /** The project chosen for navigation. */
  navProject?: number;
};
