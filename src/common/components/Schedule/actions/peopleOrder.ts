import type { PeopleOrder, PeoplePriority } from '@/libs/types/userPreferences';

/** The places of people in a list, and who comes after whom at the same place. */
export type CustomOrder = { order: PeopleOrder; priority: PeoplePriority };

type Move = {
  personId: number;
  /** None for somebody who had no place yet. */
  from: number | undefined;
  to: number;
  /** Whom the person is to follow; none at the top. */
  previousId: number | undefined;
};

const without = (priority: PeoplePriority, place: number, personId: number): PeoplePriority => {
  const { [place]: people = [], ...others } = priority;
  const left = people.filter((id) => id !== personId);
  return left.length > 0 ? { ...others, [place]: left } : others;
};

export const movePerson = (
  { order, priority }: CustomOrder,
  { personId, from, to, previousId }: Move,
): CustomOrder => {
  const others = from === undefined ? priority : without(priority, from, personId);
  const people = others[to] ?? (previousId === undefined ? [] : [previousId]);
  const index = previousId === undefined ? 0 : people.indexOf(previousId) + 1;
  return {
    order: { ...order, [personId]: to },
    priority: { ...others, [to]: people.toSpliced(index, 0, personId) },
  };
};
