/*
 * Works out who is in the team of a project or phase. A team is held twice on its row, as members
 * with their rates and as people_ids, and changeTeam builds both from one list so that they agree.
 * Saving a task calls joinTeam, which adds people who aren't members yet.
 */
import type { TeamChange, TeamMember } from '@/libs/types/teamMember';
import type { Company } from '../company/company';
import { findRow } from '../company/rows';

type Team = { people_ids: number[]; team: TeamMember[] };

/** The team after a save, which sends the whole of it or only what changes. */
export const changeTeam = (
  before: TeamMember[],
  change: TeamChange | TeamMember[] | null | undefined,
): Team => {
  // A plain list replaces the whole team, and null or undefined changes nothing.
  const { set, add = [], del = [] } = Array.isArray(change) ? { set: change } : (change ?? {});
  // Added people are first taken out too, so they replace their old entry: from 1, 2, 3, deleting
  // 1 and adding 2 gives 3, 2.
  const left = new Set([...del, ...add.map(({ people_id }) => people_id)]);
  const team = [...(set ?? before).filter(({ people_id }) => !left.has(people_id)), ...add];
  return { team, people_ids: team.map(({ people_id }) => people_id) };
};

export const teamOf = (row: { people_ids?: number[] }, team?: TeamMember[]): TeamMember[] =>
  team ?? (row.people_ids ?? []).map((people_id) => ({ people_id, hourly_rate: null }));

type Work = { project_id: number; phase_id: number };

/** Whoever is given work belongs to the team of its phase, or else of its project. */
export const joinTeam = (company: Company, { project_id, phase_id }: Work, people: number[]) => {
  const phase = findRow(company.phases, 'phase_id', phase_id);
  const project = phase ? undefined : findRow(company.projects, 'project_id', project_id);
  const add = people.map((people_id) => ({ people_id, hourly_rate: null }));
  const join = (row: { people_ids?: number[] }, before?: TeamMember[]) => {
    const team = teamOf(row, before);
    // Members are left out here, because adding them again would reset their rate to null.
    const isNew = ({ people_id }: TeamMember) => team.every((each) => each.people_id !== people_id);
    return changeTeam(team, { add: add.filter(isNew) });
  };
  if (phase) {
    const { team, people_ids } = join(phase, phase.phase_team);
    // Changes the stored row in place and pushes no change for it.
    Object.assign(phase, { people_ids, phase_team: team });
  }
  if (project) {
    const { team, people_ids } = join(project, project.project_team);
    Object.assign(project, { people_ids, project_team: team });
  }
};
