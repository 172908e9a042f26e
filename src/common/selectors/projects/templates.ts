/*
 * Lists the project templates by name, then narrows that list by the user's right to see budgets.
 * A template without a numeric budget type stays visible to everybody, and the filter keeps the
 * order of the sorted list.
 */
import { createSelector } from 'reselect';
import { MONETARY_BUDGET_TYPES } from '@/libs/constants/budgets';
import { sortByName } from '../../lib/itemSort';
import type { ReduxState } from '../../state/reduxState';
import { getUser } from '../currentUser/getUser';
import { userCanSeeBudgets } from './budgetRights';

export const getTemplates = createSelector(
  [(state: Pick<ReduxState, 'projects'>) => state.projects.templates],
  (templates) => sortByName(Object.values(templates), 'project_name'),
);

/** Templates with amounts of money are only for those who may see budgets. */
export const getAccessibleTemplates = createSelector([getTemplates, getUser], (templates, user) =>
  userCanSeeBudgets(user)
    ? templates
    : templates.filter(
        ({ budget_type }) =>
          typeof budget_type !== 'number' || !MONETARY_BUDGET_TYPES.includes(budget_type),
      ),
);
