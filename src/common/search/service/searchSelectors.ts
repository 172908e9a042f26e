import {
  getPeopleWithTasks,
  getProjectsWithTasks,
  getTaskedPeopleByProjectId,
  isPersonTaskedInThePhase,
  isPersonTaskedInTheProject,
  isProjectWithTasks,
} from '../../selectors/search';
import { selectReportsFetchUrl } from '../selectors/getReportsFetchUrl';
import { getSearchAutocompleteResults } from '../selectors/getSearchAutocompleteResults';

/** What may be asked by name, and so be worked out wherever the search has its records. */
export const searchSelectors = {
  getPeopleWithTasks,
  getProjectsWithTasks,
  getSearchAutocompleteResults,
  getTaskedPeopleByProjectId,
  isPersonTaskedInThePhase,
  isPersonTaskedInTheProject,
  isProjectWithTasks,
  selectReportsFetchUrl,
};

type SearchSelectors = typeof searchSelectors;
export type SearchSelectorKey = keyof SearchSelectors;

/** Those after the state. */
export type SearchSelectorArguments<Key extends SearchSelectorKey> =
  Parameters<SearchSelectors[Key]> extends [unknown, ...infer Rest] ? Rest : never;

export type SearchSelectorValue<Key extends SearchSelectorKey> = ReturnType<SearchSelectors[Key]>;
