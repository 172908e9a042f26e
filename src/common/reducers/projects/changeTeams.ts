/*
 * Changes the teams of stored projects by people added to a project, by an assignment, or by one
 * person's changed set of projects. Each way ends in changeProjects with a withTeam callback, so
 * unknown projects are skipped, and a team function that returns the list it got leaves the
 * project as it was.
 */
import type { Project } from '@/libs/types/project';
import type { PersonProjectsUpdateAction } from '../../actions/people/actionRecords';
import type { ProjectsState } from '../../state/projects';

import { type Assignment, getAssignedPeople } from './assignments';
import { changeProjects } from './storeProjects';
import { addMembers, removeMember } from './teamList';

const withTeam =
  (changeTeam: (team: number[]) => number[]) =>
  (project: Project): Project => {
    // The list is stored just as changeTeam returns it: teamList remembers awaited people by the
    // list object, so a copy would lose them.
    const people_ids = changeTeam(project.people_ids);
    return people_ids === project.people_ids ? project : { ...project, people_ids };
  };

/** A project that isn't known yet comes with its whole team later. */
export const addPeopleToProject = (
  state: ProjectsState,
  projectId: number | string,
  people: readonly (number | string)[] = [],
  changeTeam = addMembers,
): ProjectsState =>
  changeProjects(
    state,
    [projectId],
    withTeam((team) => changeTeam(team, people)),
  );

/** Whoever works on a phase belongs to the phase's team instead. */
export const changeTeamByAssignment = (
  state: ProjectsState,
  assigned: Assignment | Assignment[] | null | undefined,
  changeTeam = addMembers,
): ProjectsState => {
  // A list is read by its first item; null or an empty list leaves the state alone. A phase_id of
  // null, 0 or '0' means no phase.
  const [assignment] = [assigned ?? []].flat();
  if (!assignment?.project_id || Number(assignment.phase_id ?? 0) !== 0) return state;
  const people = getAssignedPeople(assignment);
  return addPeopleToProject(state, assignment.project_id, people, changeTeam);
};

/**
 * Additions come first and removals work on their result, so a project named in both ends up
 * without the person.
 */
export const changeTeamsOfPerson = (
  state: ProjectsState,
  { personId, update }: PersonProjectsUpdateAction,
): ProjectsState =>
  changeProjects(
    changeProjects(
      state,
      update.add,
      withTeam((team) => addMembers(team, [personId])),
    ),
    update.del,
    withTeam((team) => removeMember(team, personId)),
  );
