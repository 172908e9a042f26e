/*
 * Cuts a list down to its newest records. A list within the limit comes back as it is, unsorted.
 */
import type { ActivityRecord } from '@/libs/types/activityRecord';

type Timed = Pick<ActivityRecord, 'actioned_timestamp'>;

/**
 * A missing or unreadable time counts as 0, so such records are dropped first.
 */
export const getTime = ({ actioned_timestamp }: Timed): number => Number(actioned_timestamp) || 0;

/** Leaves out the oldest when there are more. */
export const keepLatest = <Item extends Timed>(
  records: readonly Item[],
  most: number,
): readonly Item[] =>
  records.length > most
    ? records.toSorted((a, b) => getTime(b) - getTime(a)).slice(0, most)
    : records;
