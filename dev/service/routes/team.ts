import type { TeamChange, TeamMember } from '@/libs/types/teamMember';

type Team = { people_ids: number[]; team: TeamMember[] };

/** The team after a save, which sends the whole of it or only what changes. */
export const changeTeam = (
  before: TeamMember[],
  change: TeamChange | TeamMember[] | null | undefined,
): Team => {
  const { set, add = [], del = [] } = Array.isArray(change) ? { set: change } : (change ?? {});
  const left = new Set([...del, ...add.map(({ people_id }) => people_id)]);
  const team = [...(set ?? before).filter(({ people_id }) => !left.has(people_id)), ...add];
  return { team, people_ids: team.map(({ people_id }) => people_id) };
};

export const teamOf = (row: { people_ids?: number[] }, team?: TeamMember[]): TeamMember[] =>
  team ?? (row.people_ids ?? []).map((people_id) => ({ people_id, hourly_rate: null }));
