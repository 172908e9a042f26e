/*
 * Lists the people of a record; an empty people_ids still outranks people_id.
 */
import type { ScheduleEntity } from '../../../types/entities';

type Assigned = Pick<ScheduleEntity, 'people_id' | 'people_ids'>;

export const getPeopleIds = ({ people_id, people_ids }: Assigned): number[] =>
  people_ids ?? (people_id ? [people_id] : []);
