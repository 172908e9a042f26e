import { deepEqual, shallowEqual } from 'fast-equals';
import { createSelector } from 'reselect';
import type { Phase } from '@/libs/types/phase';
import type { Project } from '@/libs/types/project';
import { changeRecords } from '../../lib/records/recordMap';
import type { ReduxState } from '../../state/reduxState';
import { getPhases } from '../phases';
import { getProjectsRawList } from '../projects/projectsSlice';

type Team = Pick<Project | Phase, 'project_id' | 'people_ids' | 'active'>;

export type ProjectIdsOfPerson = { project_ids: number[]; active_project_ids: number[] };
type ProjectIdsByPerson = Readonly<Record<number, ProjectIdsOfPerson>>;

const isSameTeam = (team: Team | undefined, other: Team | undefined) =>
  team === other ||
  (team?.project_id === other?.project_id &&
    team?.active === other?.active &&
    shallowEqual(team?.people_ids, other?.people_ids));

/** What lies between the first and the last difference of the two lists. */
const getDifference = (before: readonly Team[], after: readonly Team[]): Team[] => {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && isSameTeam(before[start], after[start])) start++;
  let rest = 0;
  while (rest < shorter - start && isSameTeam(before.at(-1 - rest), after.at(-1 - rest))) rest++;
  return [before, after].flatMap((teams) => teams.slice(start, teams.length - rest));
};

/** The projects of each of the people, and whether they are active there. */
const collectProjects = (
  people: ReadonlySet<number>,
  projects: readonly Project[],
  phases: readonly Phase[],
) => {
  const byPerson = new Map<number, Map<number, boolean>>();
  const join = ({ project_id, people_ids }: Team, isActive: boolean) => {
    for (const person of people_ids) {
      if (!people.has(person)) continue;
      const joined = byPerson.get(person) ?? new Map<number, boolean>();
      byPerson.set(person, joined);
      const id = Number(project_id);
      joined.set(id, isActive || joined.get(id) === true);
    }
  };
  // Whoever is on a project's own team is active there, whatever became of the project.
  for (const project of projects) join(project, true);
  for (const phase of phases) join(phase, Boolean(phase.active));
  return byPerson;
};

const toLists = (joined: Map<number, boolean>): ProjectIdsOfPerson => {
  const project_ids = [...joined.keys()];
  return { project_ids, active_project_ids: project_ids.filter((id) => joined.get(id)) };
};

const updateFor = (
  people: ReadonlySet<number>,
  before: ProjectIdsByPerson,
  projects: readonly Project[],
  phases: readonly Phase[],
): ProjectIdsByPerson => {
  if (people.size === 0) return before;
  const joined = collectProjects(people, projects, phases);
  const changes = new Map<string, ProjectIdsOfPerson | undefined>();
  for (const person of people) {
    const projectIds = joined.get(person);
    const entry = projectIds && toLists(projectIds);
    if (!deepEqual(entry, before[person])) changes.set(String(person), entry);
  }
  return changeRecords(before, changes);
};

let last = {
  projects: [] as readonly Project[],
  phases: [] as readonly Phase[],
  result: {} as ProjectIdsByPerson,
};

/**
 * The projects of everybody who is on the team of a project or of one of its phases. Large
 * companies have too many teams to go through them all for everybody after each change, so only
 * the people of changed teams are looked at again.
 */
export const getProjectIdsForPerson = createSelector(
  // The selectors of projects read the people, so these are looked up at each call.
  [(state: ReduxState) => getProjectsRawList(state), (state: ReduxState) => getPhases(state)],
  (projects, phases) => {
    const changedTeams = [
      ...getDifference(last.projects, projects),
      ...getDifference(last.phases, phases),
    ];
    const people = new Set(changedTeams.flatMap(({ people_ids }) => people_ids));
    people.delete(0);
    last = { projects, phases, result: updateFor(people, last.result, projects, phases) };
    return last.result;
  },
);
