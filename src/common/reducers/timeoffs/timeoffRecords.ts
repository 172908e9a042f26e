/*
 * Tells full time off from rows known only by search, and writes records to the map under their
 * ids as text.
 */
import type { StoredTimeoff, Timeoff } from '@/libs/types/timeoff';
import { changeRecords } from '../../lib/records/recordMap';
import type { TimeoffsMap } from '../../state/timeoffs';

/**
 * Takes undefined too, so a lookup in the map can be passed straight in.
 */
export const isFullTimeoff = (timeoff: StoredTimeoff | undefined): timeoff is Timeoff =>
  timeoff?.data_type === 'full';

/** None where only the search knows the time off. */
export const findFullTimeoff = (map: TimeoffsMap, id: string): Timeoff | undefined => {
  const timeoff = map[id];
  return isFullTimeoff(timeoff) ? timeoff : undefined;
};

/**
 * When two records share an id, the last one wins.
 */
export const putTimeoffs = (map: TimeoffsMap, timeoffs: readonly StoredTimeoff[]): TimeoffsMap =>
  changeRecords(map, new Map(timeoffs.map((each) => [String(each.timeoff_id), each])));
