/*
 * Keeps people under numeric keys, beside their load state.
 */
import type { LoadState } from '@/libs/types/loadState';
import type { Person } from '@/libs/types/person';

export type PeopleState = {
  people: Record<number, Person>;
  loadState: LoadState;
};
