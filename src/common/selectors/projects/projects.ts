import { createSelector } from 'reselect';
import { MONETARY_BUDGET_TYPES } from '@/libs/constants/budgets';
import type { EnrichedProject, Project } from '@/libs/types/project';
import { keyBy } from '../../lib/keyBy';
import { projectEditable } from '../../lib/rights';
import type { ReduxState } from '../../state/reduxState';
import { getClientsMap } from '../clients/clientsSlice';
import { getUser } from '../currentUser/getUser';
import { createListMapper } from '../lib/createListMapper';
import { getProjectPhases } from '../phases/phases';
import { selectProjectAllPeopleIds } from './allPeopleIds';
import { userCanSeeProjectBudget } from './budgetRights';
import { getProjectsRawList } from './projectsSlice';

export const NO_CLIENT = 'No Client';

/** Enriches each stored record once, so that one changed project leaves all others as they are. */
const selectEnrich = createSelector([getUser], (user) => {
  const enrichedProjects = new WeakMap<Project, EnrichedProject>();

  return (project: Project, client_name: string, all_people_ids: number[]): EnrichedProject => {
    const known = enrichedProjects.get(project);
    if (known?.client_name === client_name && known.all_people_ids === all_people_ids) return known;
    const { project_name, budget_type } = project;
    const enriched: EnrichedProject = {
      ...project,
      canEdit: project.canEdit ?? projectEditable(project, user),
      client_name,
      long_name: client_name === NO_CLIENT ? project_name : `${project_name} / ${client_name}`,
      canSeeBudget: userCanSeeProjectBudget(project, user),
      people_rates: project.people_rates ?? {},
      isMoneyBudgetType: budget_type !== undefined && MONETARY_BUDGET_TYPES.includes(budget_type),
      all_people_ids,
    };
    enrichedProjects.set(project, enriched);
    return enriched;
  };
});

const selectEnrichAll = createSelector(
  [getClientsMap, getProjectPhases, selectEnrich],
  (clients, phases, enrich) =>
    createListMapper((project: Project) => {
      const { client_id, people_ids, project_id } = project;
      const clientName = client_id ? clients[client_id]?.client_name : undefined;
      const allPeopleIds = selectProjectAllPeopleIds(people_ids, phases[project_id]);
      return enrich(project, clientName ?? NO_CLIENT, allPeopleIds);
    }),
);

/** All projects, with all that the store knows about them. */
export const getProjects = createSelector(
  [getProjectsRawList, selectEnrichAll],
  (projects, enrichAll) => enrichAll(projects),
);

export const getProjectsMap = createSelector([getProjects], (projects) =>
  keyBy(projects, 'project_id'),
);

export const selectEnhancedProjectById = (
  state: ReduxState,
  id: number | string | null | undefined,
): EnrichedProject | undefined => (id ? getProjectsMap(state)[id] : undefined);
