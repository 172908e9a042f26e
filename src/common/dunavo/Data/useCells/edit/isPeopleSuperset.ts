import type { ScheduleEntity } from '../../../types/entities';
import { getPeopleIds } from '../keys/getPeopleIds';

type Assigned = Pick<ScheduleEntity, 'people_id' | 'people_ids'>;

/** Whether all people of the narrower record are among those of the wider one. */
export const isPeopleSuperset = ({ people_ids }: Assigned, narrower: Assigned): boolean => {
  if (!people_ids) throw new Error('Missing people_ids');
  return getPeopleIds(narrower).every((id) => people_ids.includes(id));
};
