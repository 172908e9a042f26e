/*
 * Builds the whole search context out of independent memoized selectors, one for each field of the
 * result. `getDerivedContext` does it in a single call. `prepareContext` is a generator that
 * computes the same parts step by step, so that its caller can pause in between; the results stay
 * in the memos of the selectors. It helps only if the later call to `getDerivedContext` sees the
 * same records.
 */
import { createSelector, createStructuredSelector } from 'reselect';
import type { SearchDerivedContext } from '@/libs/types/searchTokens';
import type { SearchDeriveContextAction } from '../../actions/search/actionRecords';
import {
  personTypes,
  projectStatuses,
  taskStatuses,
  timeoffApprovalStatuses,
  timeoffStatuses,
} from '../../search/context/fixedTokens';
import {
  selectDepartmentTokens,
  selectJobTitleTokens,
  selectManagerTokens,
  selectPeopleTokens,
  selectPersonTagTokens,
} from '../../search/context/peopleTokens';
import {
  selectClientTokens,
  selectPeopleWithProjects,
  selectPhaseTokens,
  selectProjectAllPeople,
  selectProjectOwnerTokens,
  selectProjectPhaseIds,
  selectProjectTagTokens,
  selectProjectTokens,
} from '../../search/context/projectTokens';
import {
  selectLoggedNamesSet,
  selectPeopleTaskStatuses,
  selectTaskGroups,
  selectTaskTokens,
  selectTimeoffTokens,
} from '../../search/context/workTokens';
import { savedSearchesToFilters } from '../../search/helpers/savedSearchesToFilters';
import type { Turns } from '../../selectors/lib/createSelectorInTurns';
import { getManagedPeopleIdByAccountId } from '../../selectors/people/managers';
import { getAccurateNameByAccountId } from '../../selectors/people/mentions';
import { getPeopleTasks, getProjectsTasksIds, getProjectsWithTasks } from '../../selectors/search';
import type { ReduxState } from '../../state/reduxState';

export { projectStatuses };

const selectSavedSearches = createSelector(
  [(state: ReduxState) => state.currentUser.savedSearches],
  savedSearchesToFilters,
);

/**
 * A selector that may also bring a way to compute its result in turns; parts without `prepare` are
 * simply called.
 */
type SelectPart<Value> = {
  (state: ReduxState): Value;
  /** Of parts that take long. */
  prepare?: (state: ReduxState) => Turns<void>;
};

/**
 * Each part stays the same while the records it comes from do, so that a change costs only the
 * parts that it concerns.
 */
const CONTEXT_PARTS: {
  /**
   * The mapped type asks for a selector for each field, so a field added to `SearchDerivedContext`
   * does not compile until it has one here.
   */
  [Part in keyof SearchDerivedContext]: SelectPart<SearchDerivedContext[Part]>;
} = {
  clients: selectClientTokens,
  departments: selectDepartmentTokens,
  jobTitles: selectJobTitleTokens,
  managers: selectManagerTokens,
  people: selectPeopleTokens,
  personTags: selectPersonTagTokens,
  // Constant parts return the same list on each call; building one here would make the whole
  // context new each time.
  personTypes: () => personTypes,
  phases: selectPhaseTokens,
  projectOwners: selectProjectOwnerTokens,
  projects: selectProjectTokens,
  projectStatuses: () => projectStatuses,
  projectTags: selectProjectTagTokens,
  savedSearches: selectSavedSearches,
  tasks: selectTaskTokens,
  taskStatuses: () => taskStatuses,
  timeoffs: selectTimeoffTokens,
  // Both lists are constants too, so this part changes only when the preference switches between
  // them.
  timeoffStatuses: ({ companyPrefs }) =>
    companyPrefs.timeoff_approvals ? timeoffApprovalStatuses : timeoffStatuses,
  peopleTasks: getPeopleTasks,
  projectTaskIds: getProjectsTasksIds,
  projectPhaseIds: selectProjectPhaseIds,
  projectAllPeople: selectProjectAllPeople,
  peopleTaskStatuses: selectPeopleTaskStatuses,
  peopleWithProjects: selectPeopleWithProjects,
  accountManagedPeople: getManagedPeopleIdByAccountId,
  accurateNameByAccountId: getAccurateNameByAccountId,
  projectsWithTasks: getProjectsWithTasks,
};

/**
 * The combined object is also kept: if no part has changed, the previous context itself comes
 * back, which the reducer relies on to leave its state alone.
 */
const selectDerivedContext = createStructuredSelector(CONTEXT_PARTS);

export const getDerivedContext = ({ fullState }: SearchDeriveContextAction): SearchDerivedContext =>
  selectDerivedContext(fullState);

/** Leaves nothing to do for `getDerivedContext` but to put the parts together. */
export function* prepareContext(state: ReduxState): Turns<void> {
  const parts: SelectPart<unknown>[] = [
    // Other parts are made of these two.
    selectLoggedNamesSet,
    selectTaskGroups,
    ...Object.values(CONTEXT_PARTS),
  ];
  for (const selectPart of parts) {
    // `yield*` passes the pauses within a long part on to the caller.
    if (selectPart.prepare) yield* selectPart.prepare(state);
    // Puts the result into the selector's memo, for parts without `prepare` as well.
    selectPart(state);
    // A pause after each part, so that several short ones do not add up to a long stretch.
    yield;
  }
}
