import type { EditedTask } from '@/common/actions/tasks/actionRecords';
import { generateId } from '@/common/lib/utils/generateId';
import { createTaskAs } from '../../../actions/tasks/createTask';

/** As the other `createTask`, for callers that don't follow the task by a temporary id. */
export const createTask = (task: EditedTask) => createTaskAs(generateId(), task);
