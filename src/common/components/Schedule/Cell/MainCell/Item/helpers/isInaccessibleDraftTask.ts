import { TaskStatusEnum } from '@/libs/constants/tasks';

type DraftItem = {
  type: string;
  entity?: { status?: number; project_id?: number | null };
};

export const isDraftTask = ({ type, entity }: DraftItem): boolean =>
  type === 'task' && entity?.status === TaskStatusEnum.Draft;

/** Keeps drafts off the screen until the records have followed a change of the view. */
export const isInaccessibleDraftTask = (item: DraftItem, isProjectPlanView?: boolean): boolean =>
  isDraftTask(item) && !(isProjectPlanView && item.entity?.project_id);
