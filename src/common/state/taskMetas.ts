import type { LoadState } from '@/libs/types/loadState';
import type { TaskMeta } from '@/libs/types/taskMeta';

export type TaskMetasState = {
  /** The task names of each project that was asked for, in the service's order. */
  taskMetas: Readonly<Record<number, readonly TaskMeta[]>>;
  /** By project; none for one that was never asked for. */
  loadState: Readonly<Record<number, Exclude<LoadState, 'UNLOADED'>>>;
  /** A new set for each deletion. */
  lastDeletedIds: ReadonlySet<number> | null;
};
