import type { DateText } from '@/libs/types/dateText';
import type { RightsUser } from '../acl/types';
import { entityEditable, type ScheduledEntity, type ScheduleRecords } from '../rights/entities';

type LinkableEntity = ScheduledEntity & {
  parent_task_id?: number | string | null;
  integration_status?: number | null;
  repeat_state?: number | null;
  start_date?: DateText | null;
};

/** A schedule item, as far as these rules look at it. */
export type LinkableItem = { type: string; entity: LinkableEntity };

export type LinkIneligibility =
  | 'NOT_TASK'
  | 'IS_SELF'
  | 'HAS_PARENT'
  | 'IS_SYNCED'
  | 'IS_REPEAT'
  | 'IS_IN_PAST'
  | 'DIFF_PROJECT'
  | 'DIFF_PHASE'
  | 'IS_PARENT';

/** Ids that come from forms and paths are texts. */
const isSame = (one: unknown, other: unknown) => String(one) === String(other);

const isSynced = ({ integration_status }: LinkableEntity) => Number(integration_status) > 0;
const isRepeating = ({ repeat_state }: LinkableEntity) => Number(repeat_state) > 0;

/** Whether a task can have others follow it; one that follows another itself can. */
export const isEligibleLinkSource = (
  reduxData: ScheduleRecords & { user: RightsUser },
  { type, entity }: LinkableItem,
): boolean =>
  type === 'task' &&
  !isSynced(entity) &&
  !isRepeating(entity) &&
  entityEditable(entity, reduxData.user, reduxData);

const isParent = ({ task_id }: LinkableEntity, { parent_task_id }: LinkableEntity) =>
  Boolean(parent_task_id) && isSame(task_id, parent_task_id);

const getIneligibility = (
  source: LinkableEntity,
  { type, entity }: LinkableItem,
): LinkIneligibility | undefined => {
  if (type !== 'task') return 'NOT_TASK';
  if (isSame(entity.task_id, source.task_id)) return 'IS_SELF';
  if (entity.parent_task_id) return 'HAS_PARENT';
  if (isSynced(entity)) return 'IS_SYNCED';
  if (isRepeating(entity)) return 'IS_REPEAT';
  if ((entity.start_date ?? '') < (source.start_date ?? '')) return 'IS_IN_PAST';
  if (!isSame(entity.project_id, source.project_id)) return 'DIFF_PROJECT';
  if (entity.phase_id !== source.phase_id) return 'DIFF_PHASE';
  return isParent(entity, source) ? 'IS_PARENT' : undefined;
};

/** Whether the item can follow the task that the link starts from, and else why not. */
export const isEligibleLinkTarget = (
  { base }: { base: LinkableItem },
  item: LinkableItem,
): [isEligible: true] | [isEligible: false, reason: LinkIneligibility] => {
  const reason = getIneligibility(base.entity, item);
  return reason ? [false, reason] : [true];
};

/** Whether the user may take the task off the one that it follows. */
export const isLinkRemovable = (
  reduxData: ScheduleRecords & { user: RightsUser },
  { type, entity }: LinkableItem,
): boolean =>
  type === 'task' &&
  Boolean(reduxData.projects[Number(entity.project_id)]?.active) &&
  entityEditable(entity, reduxData.user, reduxData);
