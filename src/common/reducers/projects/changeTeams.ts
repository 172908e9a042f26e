import type { Project } from '@/libs/types/project';
import type { PersonProjectsUpdateAction } from '../../actions/people/actionRecords';
import type { ProjectsState } from '../projects';
import { changeProjects } from './storeProjects';

type Id = number | string;

/** What a scheduled task or a logged entry says of who works on what. */
export type Assignment = {
  project_id?: Id | null;
  phase_id?: Id | null;
  people_id?: Id | null;
  people_ids?: Id[];
};

const addToTeam =
  (people: readonly Id[]) =>
  (project: Project): Project => {
    const team = new Set([...project.people_ids, ...people.map(Number)]);
    return team.size > project.people_ids.length ? { ...project, people_ids: [...team] } : project;
  };

const removeFromTeam =
  (personId: number) =>
  (project: Project): Project =>
    project.people_ids.includes(personId)
      ? { ...project, people_ids: project.people_ids.filter((id) => id !== personId) }
      : project;

/** A project that isn't known yet comes with its whole team later. */
export const addPeopleToProject = (
  state: ProjectsState,
  projectId: Id,
  people: readonly Id[] = [],
): ProjectsState => changeProjects(state, [projectId], addToTeam(people));

/** Whoever works on a phase joins the phase's team instead. */
export const addAssignedPeople = (
  state: ProjectsState,
  assigned: Assignment | Assignment[] | null | undefined,
): ProjectsState => {
  const [assignment] = [assigned ?? []].flat();
  if (!assignment?.project_id || Number(assignment.phase_id ?? 0) !== 0) return state;
  const { project_id, people_id, people_ids = [] } = assignment;
  return addPeopleToProject(state, project_id, people_id ? [...people_ids, people_id] : people_ids);
};

export const changeTeamsOfPerson = (
  state: ProjectsState,
  { personId, update }: PersonProjectsUpdateAction,
): ProjectsState =>
  changeProjects(
    changeProjects(state, update.add, addToTeam([personId])),
    update.del,
    removeFromTeam(personId),
  );
