/*
 * Decides from the store's records whether an item can be edited, by a chain of early returns
 * whose order matters. Items from a side panel and time ranges pass before anything is looked up,
 * and milestones and logged time follow rules of their own. What is left needs an entity that is
 * neither archived, temporary nor synced before the user's rights are asked.
 */
import type { CellItem } from '@/common/dunavo/types/cell';
import type { EntityId } from '@/common/dunavo/types/entities';
import { isSameId } from '@/common/lib/acl/ids';
import type { RightsUser, RuleProject } from '@/common/lib/acl/types';
import {
  canEditEntity,
  entityLoggable,
  type ScheduledEntity,
  type ScheduleRecords,
} from '@/common/lib/rights/entities';
import { milestoneEditable } from '@/common/lib/rights/projects';
import { isItemEntityArchived } from '../Cell/MainCell/Item/box/isArchived';

type ReduxData = ScheduleRecords & { user: RightsUser };

/** What the rule reads of an item; some markers stand for no record. */
export type JudgedItem = Pick<CellItem, 'type' | 'isInLockPeriod'> & {
  /** Comes from a side panel. */
  isSidebarItem?: boolean;
  entity?: ScheduledEntity & { temporaryId?: EntityId; integration_status?: number | null };
};

const isLoggedTimeEditable = (
  { entity = {}, isInLockPeriod }: JudgedItem,
  reduxData: ReduxData,
): boolean => {
  const { user } = reduxData;
  // Stands before the check for one's own time, so a lock can close that too.
  if (isInLockPeriod && !entityLoggable(entity, reduxData, true)) return false;
  // One's own time needs no further right, and so passes on an archived project as well.
  return isSameId(entity.people_id, user.people_id) || canEditEntity(entity, user, reduxData);
};

/** Whether the user may move, resize, delete or log the item, or open it in a form. */
export const getIsItemEditable = (
  reduxData: ReduxData,
  logTimeView: boolean,
  item: JudgedItem,
): boolean => {
  const { user, projects } = reduxData;
  const { type, entity } = item;
  if (item.isSidebarItem || type === 'timeRange') return true;
  if (type === 'milestone') {
    // Without an entity the id becomes NaN, which finds no project.
    const project: RuleProject | undefined = projects[Number(entity?.project_id)];
    return milestoneEditable(project, user);
  }
  if (logTimeView && type === 'timeoff') return false;
  if (type === 'loggedTime') return isLoggedTimeEditable(item, reduxData);

  if (!entity || isItemEntityArchived(entity, reduxData)) return false;
  if (entity.temporaryId || entity.integration_status) return false;
  return canEditEntity(entity, user, reduxData);
};
