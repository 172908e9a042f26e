/*
 * Looks a person up by id and tells whether it is a new placeholder; without an id or a record it
 * answers false.
 */
import { isNewPlaceholderType } from '@/common/lib/people/isNewPlaceholderType';
import type { Person } from '@/libs/types/person';

export const getNewPlaceholderType = (
  personId: number | undefined,
  people: Readonly<Record<number, Person>> | undefined,
): boolean => {
  const person = personId === undefined ? undefined : people?.[personId];
  return !!person && isNewPlaceholderType({ person });
};
