import type { TaskMeta } from '@/libs/types/taskMeta';
import type {
  TASK_META_LOAD_FAILED,
  TASK_META_LOAD_FINISH,
  TASK_META_LOAD_START,
} from './actionTypes';

export type TaskMetasAction =
  | { type: typeof TASK_META_LOAD_START | typeof TASK_META_LOAD_FAILED; projectId: number }
  | { type: typeof TASK_META_LOAD_FINISH; projectId: number; taskMetas: TaskMeta[] };
