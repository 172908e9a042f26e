/*
 * Gives milestones the usual record endpoints, with a list narrowed by the query's project_id and
 * a save that insists on a project and a date.
 */
import { isAsked } from '../company/rows';
import { invalid } from '../http/call';
import type { SignedInRoute } from '../session';
import { getOwner } from './owner';
import { recordRoutes } from './recordRoutes';

export const milestoneRoutes: SignedInRoute[] = recordRoutes({
  path: 'milestones',
  id: 'milestone_id',
  entity: 'milestones',
  rows: ({ milestones }) => milestones,
  list: (milestones, { query }) =>
    milestones.filter(({ project_id }) => isAsked(query, 'project_id', project_id)),
  save: (request, call, before) => {
    const { name, date, ...rest } = { ...before, ...request };
    // The id is taken from the project found, so the milestone stores it in the form the project
    // has.
    const { project_id } = getOwner(call, rest.project_id, 'A milestone');
    if (!date) throw invalid('date', 'A milestone needs a date');
    const milestone_id = before?.milestone_id ?? call.newId();
    // A missing name is stored as empty text instead of being refused.
    return { ...rest, name: name ?? '', project_id, date, milestone_id };
  },
});
