import type { ReduxState } from '../../state/reduxState';

export { getStatusTypes } from '../../selectors/statuses';

export const selectProjectsBudgets = (state: ReduxState) => state.budgets.projects;
export const selectPhasesBudgets = (state: ReduxState) => state.budgets.phases;

/** The project's budget usage; null when none is loaded. */
export const selectProjectBudget = (state: ReduxState, projectId: number | null | undefined) =>
  (projectId && selectProjectsBudgets(state)[projectId]) || null;

/** The phase's budget usage; null when none is loaded. */
export const selectPhaseBudget = (state: ReduxState, phaseId: number | null | undefined) =>
  (phaseId && selectPhasesBudgets(state)[phaseId]) || null;
