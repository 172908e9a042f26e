import type { StoredTask } from '@/libs/types/task';

/** Tasks and search rows by id; unsaved tasks by their temporary id. */
export type TasksMap = Readonly<Record<string, StoredTask>>;

export type TasksState = {
  tasks: TasksMap;
  /** The first tasks of the chains that were loaded whole. */
  fetchedRootIds: Readonly<Record<string, true>>;
  /** Whether a split of the task is under way. */
  splitting: Readonly<Record<string, boolean>>;
  isLoading: boolean;
  /** There once any load has completed. */
  fullyHydrated?: boolean;
  /** Of the last load that failed. */
  taskError?: unknown;
};
