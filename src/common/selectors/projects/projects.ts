/*
 * Joins each stored project with its client's name, the current user's rights and the people found
 * through its phases. The record mapper gets a function that resolves name and people, then hands
 * them to the enriching function, which reuses or builds the record. The list and the lookup by id
 * both read the resulting map.
 */
import { createSelector } from 'reselect';
import { MONETARY_BUDGET_TYPES } from '@/libs/constants/budgets';
import type { Phase } from '@/libs/types/phase';
import type { EnrichedProject, Project } from '@/libs/types/project';
import { createRecordMapper } from '../../lib/records/createRecordMapper';
import { getRecords } from '../../lib/records/recordMap';
import { projectEditable } from '../../lib/rights';
import { getClientsMap } from '../clients/clientsSlice';
import { getUser } from '../currentUser/getUser';
import { getProjectPhases } from '../phases/phases';
import { selectProjectAllPeopleIds } from './allPeopleIds';
import { userCanSeeProjectBudget } from './budgetRights';
import { getProjectsMapRaw } from './projectsSlice';

/**
 * Stands in for the name when a project has no client id or the id is not in the clients map.
 */
export const NO_CLIENT = 'No Client';

/** Enriches each stored record once, so that one changed project leaves all others as they are. */
const selectEnrich = createSelector([getUser], (user) => {
  // Lives as long as the same user result; another user starts with an empty cache, since canEdit
  // and canSeeBudget depend on the user.
  const enrichedProjects = new WeakMap<Project, EnrichedProject>();

  return (project: Project, client_name: string, all_people_ids: number[]): EnrichedProject => {
    const known = enrichedProjects.get(project);
    // The people are compared by reference, so an equal but new array builds a new record.
    if (known?.client_name === client_name && known.all_people_ids === all_people_ids) return known;
    const { project_name, budget_type } = project;
    // A stored canEdit wins, even when false. Project "Site" of client "Acme" gets the long name
    // "Site / Acme", without a client just "Site".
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

const selectEnrichWithPhases = createSelector(
  [getClientsMap, selectEnrich],
  (clients, enrich) => (project: Project, phases: readonly Phase[] | undefined) => {
    const { client_id, people_ids } = project;
    const clientName = client_id ? clients[client_id]?.client_name : undefined;
    return enrich(project, clientName ?? NO_CLIENT, selectProjectAllPeopleIds(people_ids, phases));
  },
);

/** All projects, with all that the store knows about them. */
export const getProjectsMap = createSelector(
  [selectEnrichWithPhases, getProjectsMapRaw, getProjectPhases],
  createRecordMapper<Project, readonly Phase[], EnrichedProject>(),
);

export const getProjects = createSelector([getProjectsMap], (projects) => getRecords(projects));

/**
 * An id of 0, an empty text or null gives undefined.
 */
export const selectEnhancedProjectById = (
  state: Parameters<typeof getProjectsMap>[0],
  id: number | string | null | undefined,
): EnrichedProject | undefined => (id ? getProjectsMap(state)[id] : undefined);
