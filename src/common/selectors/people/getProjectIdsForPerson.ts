import { deepEqual, shallowEqual } from 'fast-equals';
import { createSelector } from 'reselect';
import type { Phase } from '@/libs/types/phase';
import type { Project } from '@/libs/types/project';
import { getOrCreate } from '@/libs/utils/getOrCreate';
import { getChanges } from '../../lib/records/getChanges';
import { changeRecords, getRecords, type RecordMap } from '../../lib/records/recordMap';
import { getPhasesMapRaw, getProjectPhases } from '../phases/phases';
import { getProjectsMapRaw } from '../projects/projectsSlice';

type Team = Pick<Project | Phase, 'project_id' | 'people_ids' | 'active'>;

export type ProjectIdsOfPerson = { project_ids: number[]; active_project_ids: number[] };
type ProjectIdsByPerson = Readonly<Record<number, ProjectIdsOfPerson>>;

/** Whoever joined or left the team; everybody when it's another project's, or no longer active. */
const getMovedPeople = (before: Team | undefined, after: Team | undefined): readonly number[] => {
  const left = before?.people_ids ?? [];
  const joined = after?.people_ids ?? [];
  if (!before) return joined;
  if (before.project_id !== after?.project_id || before.active !== after?.active) {
    return [...left, ...joined];
  }
  if (shallowEqual(left, joined)) return [];
  const [were, are] = [new Set(left), new Set(joined)];
  return [...left.filter((id) => !are.has(id)), ...joined.filter((id) => !were.has(id))];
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
      const joined = getOrCreate(byPerson, person, () => new Map());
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

/** Of one person alone, who needn't wait until everybody's are known. */
export const selectProjectIdsOfPerson = createSelector(
  [getProjectsMapRaw, getPhasesMapRaw, (_state: unknown, personId: number) => personId],
  (projects, phases, personId) => {
    const isOnTeam = ({ people_ids }: Team) => people_ids.includes(personId);
    const joined = collectProjects(
      new Set([personId]),
      getRecords(projects).filter(isOnTeam),
      getRecords(phases).filter(isOnTeam),
    ).get(personId);
    return joined && toLists(joined);
  },
);

let last = {
  projects: {} as RecordMap<Project>,
  phases: {} as RecordMap<Phase>,
  result: {} as ProjectIdsByPerson,
};

/**
 * The projects of everybody who is on the team of a project or of one of its phases. Large
 * companies have too many teams to go through them all after each change, so only whoever joined
 * or left one is looked for again, on the projects that they were on and on the changed ones.
 */
export const getProjectIdsForPerson = createSelector(
  [getProjectsMapRaw, getPhasesMapRaw, getProjectPhases],
  (projects, phases, projectPhases) => {
    const people = new Set<number>();
    const projectIds = new Set<number>();
    const findMoves = (earlier: RecordMap<Team>, later: RecordMap<Team>) => {
      for (const [key, team] of getChanges(earlier, later)) {
        for (const person of getMovedPeople(earlier[key], team)) people.add(person);
        if (team) projectIds.add(Number(team.project_id));
      }
    };
    findMoves(last.projects, projects);
    findMoves(last.phases, phases);
    people.delete(0);
    for (const person of people) {
      for (const id of last.result[person]?.project_ids ?? []) projectIds.add(id);
    }

    const ids = [...projectIds].sort((a, b) => a - b);
    const result = updateFor(
      people,
      last.result,
      ids.flatMap((id) => projects[id] ?? []),
      ids.flatMap((id) => projectPhases[id] ?? []).sort((a, b) => a.phase_id - b.phase_id),
    );
    last = { projects, phases, result };
    return result;
  },
);
