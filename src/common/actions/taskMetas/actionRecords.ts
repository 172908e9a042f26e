import type { TaskMeta } from '@/libs/types/taskMeta';
import type * as types from './actionTypes';

export type TaskMetasAction =
  | {
      type: typeof types.TASK_META_LOAD_START | typeof types.TASK_META_LOAD_FAILED;
      projectId: number;
    }
  | { type: typeof types.TASK_META_LOAD_FINISH; projectId: number; taskMetas: TaskMeta[] };
