import type { Timer } from '@/libs/types/timer';
import { getOrCreate } from '@/libs/utils/getOrCreate';
import type { CellStore } from '../../../types/engine';

const idsByStore = new WeakMap<CellStore, Set<string>>();

/** Remembers which entries the timers book to, since a deleted timer leaves no trace. */
export const noteTimedEntries = (cells: CellStore, timers: readonly Timer[]): void => {
  const ids = getOrCreate(idsByStore, cells, () => new Set<string>());
  for (const { external_meta } of timers) if (external_meta) ids.add(external_meta.id);
};

/** Whether the entry has had a timer since the page was loaded. */
export const wasTimed = (cells: CellStore, entryId: string): boolean =>
  idsByStore.get(cells)?.has(entryId) ?? false;
