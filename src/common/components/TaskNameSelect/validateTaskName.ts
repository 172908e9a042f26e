import type { Project } from '@/libs/types/project';
import type { TaskMeta } from '@/libs/types/taskMeta';

type TaskNameCheck = {
  project?: Pick<Project, 'locked_task_list'> | null;
  taskName?: string | null;
  taskMetas?: readonly Pick<TaskMeta, 'task_name'>[] | null;
};

/** What is wrong: work on a project with a locked task list needs a name, if there is one. */
export const validateTaskName = ({ project, taskName, taskMetas }: TaskNameCheck) => {
  const needsName = project?.locked_task_list === 1 && taskMetas?.some((meta) => meta.task_name);
  return needsName && !taskName ? ['Please select a task'] : undefined;
};
