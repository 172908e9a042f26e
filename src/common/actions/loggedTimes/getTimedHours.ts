import { minutesToDecimalHours } from '@/libs/hours/decimalHours';
import type { Timer } from '@/libs/types/timer';
import { getTimestampDelta } from '../../lib/timer/timestamps';

const MINUTE = 60_000;

/** What the entry's timers have added to it. */
export const getTimedHours = (entryId: string, timers: readonly Timer[]): number => {
  const minutes = timers
    .filter(({ deleted, external_meta }) => !deleted && external_meta?.id === entryId)
    .map(({ start_timestamp, end_timestamp }) =>
      end_timestamp ? Math.round(getTimestampDelta(start_timestamp, end_timestamp) / MINUTE) : 0,
    );
  return minutesToDecimalHours(minutes.reduce((sum, more) => sum + more, 0));
};
