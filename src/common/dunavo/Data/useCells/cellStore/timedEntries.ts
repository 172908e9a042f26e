import type { Timer } from '@/libs/types/timer';
import { emptyOnSignOut } from '../../../../lib/request/sessionCaches';

/** Outlives the cells, which begin anew when the calendar changes. */
const timedIds = new Set<string>();
emptyOnSignOut(() => timedIds.clear());

/** Remembers which entries the timers book to, since a deleted timer leaves no trace. */
export const noteTimedEntries = (timers: readonly Timer[]): void => {
  for (const { external_meta } of timers) if (external_meta) timedIds.add(external_meta.id);
};

/** Whether the entry has had a timer since somebody signed in. */
export const wasTimed = (entryId: string): boolean => timedIds.has(entryId);
