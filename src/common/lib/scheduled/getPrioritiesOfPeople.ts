import type { PriorityInfo } from '@/libs/types/task';
import { omitBy } from '../records/omit';

type Prioritized = { priority_info?: PriorityInfo | null; people_ids?: readonly number[] };

/** The record's place in each day of its people, without what is left of earlier people. */
export const getPrioritiesOfPeople = ({
  priority_info,
  people_ids = [],
}: Prioritized): PriorityInfo => {
  const people = new Set(people_ids.map(String));
  return omitBy({ ...priority_info }, (_priority, personId) => !people.has(personId));
};
