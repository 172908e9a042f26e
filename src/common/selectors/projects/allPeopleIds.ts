import { shallowEqual } from 'fast-equals';
import type { Phase } from '@/libs/types/phase';

type AllPeople = { phases: readonly Phase[]; ids: number[] };

const allPeopleByTeam = new WeakMap<readonly number[], AllPeople>();

const unite = (team: readonly number[], phases: readonly Phase[]): number[] => {
  const ids = new Set(team);
  for (const { people_ids } of phases) for (const id of people_ids) ids.add(id);
  return [...ids];
};

/** Who is on the project's team or on one of its phases; the same list until somebody joins or leaves. */
export const selectProjectAllPeopleIds = (
  team: number[],
  phases: readonly Phase[] = [],
): number[] => {
  if (phases.length === 0) return team;
  const known = allPeopleByTeam.get(team);
  if (known?.phases === phases) return known.ids;
  const isKnown = known && shallowEqual(known.phases, phases);
  const ids = isKnown ? known.ids : unite(team, phases);
  const people = { phases, ids: known && shallowEqual(known.ids, ids) ? known.ids : ids };
  allPeopleByTeam.set(team, people);
  return people.ids;
};
