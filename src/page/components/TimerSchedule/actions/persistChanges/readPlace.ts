import type { ScheduleEntity } from '@/common/dunavo/types/entities';

/** Tells whether somebody has moved a record meanwhile; the same for all that are gone. */
export const readPlace = ({
  date,
  start_date,
  end_date,
  people_id,
  people_ids,
}: ScheduleEntity = {}): string => [date ?? [start_date, end_date], people_id, people_ids].join();
