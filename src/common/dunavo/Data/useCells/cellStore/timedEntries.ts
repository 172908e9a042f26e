import type { Timer } from '@/libs/types/timer';

/** Outlives the cells, which begin anew when the calendar changes. */
const timedIds = new Set<string>();

/** Remembers which entries the timers book to, since a deleted timer leaves no trace. */
export const noteTimedEntries = (timers: readonly Timer[]): void => {
  for (const { external_meta } of timers) if (external_meta) timedIds.add(external_meta.id);
};

/** Whether the entry has had a timer since the page was loaded. */
export const wasTimed = (entryId: string): boolean => timedIds.has(entryId);
