/*
 * Serves projects as a lean list, singly in expanded form, and through the usual record endpoints.
 * A save starts from the stored project or from the defaults, lays the request over it and works
 * out the team. Changes of status, activity or billing then reach the project's phases and tasks
 * as far as they apply there, and a deletion clears out what belonged to the project.
 */
import { ProjectStatus, type RawProject } from '@/libs/types/project';
import type { TeamChange, TeamMember } from '@/libs/types/teamMember';
import { getRow } from '../company/rows';
import { invalid } from '../http/call';
import type { SignedInCall, SignedInRoute } from '../session';
import { removeDependents } from './dependents';
import { handOn, readStatus } from './inheritance';
import { leanRow } from './leanRows';
import { recordRoutes, V3 } from './recordRoutes';
import { changeTeam, teamOf } from './team';

type ProjectRequest = Omit<Partial<RawProject>, 'project_team'> & {
  project_team?: TeamChange | TeamMember[] | null;
};

/**
 * Spreading this copies the object but not its arrays, so projects created without tags share one
 * `tags` array. Replace such an array instead of changing it in place.
 */
const NEW_PROJECT: Omit<RawProject, 'project_id'> = {
  name: '',
  active: 1,
  project_manager: null,
  status: ProjectStatus.Confirmed,
  tentative: 0,
  non_billable: 0,
  people_ids: [],
  tags: [],
  client_id: null,
  color: '0095D8',
};

/**
 * Gives the same two dates under both keys. It shapes replies to single reads and to saves, and
 * the stored project is not altered.
 */
const expanded = (project: RawProject): RawProject => {
  const { start_date, end_date } = project;
  return {
    ...project,
    project_team: teamOf(project, project.project_team),
    project_dates: { start_date, end_date },
    set_dates: { start_date, end_date },
  };
};

const save = (body: unknown, call: SignedInCall, before?: RawProject): RawProject => {
  const { project_team, ...fields }: ProjectRequest = Object(body);
  // An update may leave the name out and keep the stored one, but an empty name is refused. The
  // check comes before newId, so a refused project uses up no id.
  if (!(fields.name ?? before?.name)) throw invalid('name', 'A project needs a name');
  const base = before ?? { ...NEW_PROJECT, project_id: call.newId() };
  const { team, people_ids } = changeTeam(teamOf(base, base.project_team), project_team);
  // The id is set again after the request's fields, so a request can't change it. A null
  // project_manager doesn't clear the manager: the stored one stays, and if there is none the
  // caller takes the role.
  return {
    ...base,
    ...fields,
    ...readStatus(fields),
    project_id: base.project_id,
    project_manager: fields.project_manager ?? base.project_manager ?? call.account.account_id,
    project_team: team,
    people_ids,
  };
};

export const projectRoutes: SignedInRoute[] = [
  {
    method: 'GET',
    path: `${V3}/projects/all`,
    // Lists either the archived projects or the active ones, never both: without `archived=1`, a
    // project with active 1 gives true !== false and stays.
    answer: ({ company, query }) =>
      company.projects
        .filter(({ active }) => Boolean(active) !== (query.get('archived') === '1'))
        .map((project) => leanRow(project, 'tags', 'tentative', 'non_billable', 'project_team')),
  },
  {
    method: 'GET',
    path: `${V3}/projects/:id`,
    answer: ({ company, params }) => expanded(getRow(company.projects, 'project_id', params.id)),
  },
  ...recordRoutes({
    path: 'projects',
    id: 'project_id',
    entity: 'project',
    rows: ({ projects }) => projects,
    save,
    reply: expanded,
    changed: (before, after, call) => handOn(call, 'project_id', after.project_id, before, after),
    // Runs once the project's row is gone, and covers its phases, tasks, milestones and logged
    // time.
    removed: ({ project_id }, call) => removeDependents(call, 'project_id', project_id),
  }),
];
