type Id = number | string;
type Team = readonly number[];

/**
 * Who is on a team only through edits that the service may yet refuse, once for each edit. Kept by
 * list, so that a team which the service sends has nobody of that kind.
 */
const awaitedMembers = new WeakMap<Team, Team>();

const getAwaited = (team: Team): Team => awaitedMembers.get(team) ?? [];

const createTeam = (people: Team, awaited: Team): number[] => {
  const team = [...new Set(people)];
  if (awaited.length > 0) awaitedMembers.set(team, awaited);
  return team;
};

/** What an event makes of a team: the same list when it changes nothing. */
export type ChangeTeam = (team: number[], people: readonly Id[]) => number[];

export const addMembers: ChangeTeam = (team, people) => {
  const ids = people.map(Number);
  const awaited = getAwaited(team);
  const stillAwaited = awaited.filter((id) => !ids.includes(id));
  const isKnown = stillAwaited.length === awaited.length && ids.every((id) => team.includes(id));
  return isKnown ? team : createTeam([...team, ...ids], stillAwaited);
};

export const removeMember = (team: number[], person: number): number[] => {
  const isOther = (id: number) => id !== person;
  return team.every(isOther)
    ? team
    : createTeam(team.filter(isOther), getAwaited(team).filter(isOther));
};

/** Shows the people of an edit at once, until `removeMembersOfEdit` takes them back. */
export const addMembersOfEdit: ChangeTeam = (team, people) => {
  const awaited = getAwaited(team);
  const ids = [...new Set(people.map(Number))];
  const joining = ids.filter((id) => !team.includes(id) || awaited.includes(id));
  return joining.length > 0 ? createTeam([...team, ...joining], [...awaited, ...joining]) : team;
};

/** Whom something else has brought to the team as well stays. */
export const removeMembersOfEdit: ChangeTeam = (team, people) => {
  const ids = people.map(Number);
  const awaited = getAwaited(team);
  const stillAwaited = awaited.filter(
    (id, place) => !ids.includes(id) || awaited.indexOf(id) < place,
  );
  if (stillAwaited.length === awaited.length) return team;
  const left = team.filter((id) => !awaited.includes(id) || stillAwaited.includes(id));
  return createTeam(left, stillAwaited);
};
