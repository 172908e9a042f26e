import { AccountType } from '@/libs/constants/accounts';
import type { ById } from '@/libs/types/byId';
import { includesId, isSameId } from '../acl/ids';
import { Rights } from '../acl/rights';
import type { RightsUser, RuleContext, RuleEntity, RulePerson, RuleProject } from '../acl/types';
import { userCanUpdateThemself } from './people';
import { getUserType, isAdminOrHigher } from './roles';

type Parents = {
  projects: ById<RuleProject & { active?: unknown }>;
  phases: ById<NonNullable<RuleContext['phase']> & { active?: unknown }>;
};

/** What the schedule holds of the records that a scheduled item points to. */
export type ScheduleRecords = Parents & {
  /** Those that pass the search; taken only where `allPeople` is missing. */
  people?: ById<RulePerson>;
  allPeople?: ById<RulePerson>;
  timeoffTypes?: ById<{ active?: unknown }>;
};

/** An item of a person's schedule, a milestone or a phase. */
export type ScheduledEntity = RuleEntity & {
  timeoff_type_id?: number | string | null;
  status_request?: unknown;
};

const find = <Item>(records: ById<Item> | undefined, id: unknown): Item | undefined =>
  id ? records?.[Number(id)] : undefined;

export const checkIfParentIsActive = (
  { project_id, phase_id }: ScheduledEntity,
  { projects, phases }: Parents,
): boolean =>
  (!project_id || Boolean(find(projects, project_id)?.active)) &&
  (!phase_id || Boolean(find(phases, phase_id)?.active));

/** Whoever isn't loaded is judged by id alone. */
const findPerson = (people: ById<RulePerson> | undefined, id: number | string): RulePerson =>
  find(people, id) ?? { people_id: id };

export function canEditEntity(
  entity: ScheduledEntity,
  user: RightsUser,
  { projects, phases, timeoffTypes, people, allPeople = people }: ScheduleRecords,
): boolean {
  const { people_id, people_ids } = entity;
  return Rights.canUpdateEntity(user, {
    entity,
    project: find(projects, entity.project_id),
    phase: find(phases, entity.phase_id),
    timeoffType: find(timeoffTypes, entity.timeoff_type_id),
    people: people_ids?.map((id) => findPerson(allPeople, id)),
    person: people_id ? findPerson(allPeople, people_id) : undefined,
  });
}

const isOwnRequest = ({ timeoff_id, status_request }: ScheduledEntity, user: RightsUser) =>
  Boolean(user.timeoff_approvals && timeoff_id && status_request);

export function memberCanEdit(
  entity: ScheduledEntity,
  user: RightsUser,
  _state: ScheduleRecords,
  shouldCheckIfCompleteable = false,
): boolean {
  const { people_id, people_ids } = entity;
  const isOnlyAssignee = people_ids?.length === 1 && isSameId(people_ids[0], user.people_id);
  if (shouldCheckIfCompleteable) return isOnlyAssignee;
  if (!userCanUpdateThemself(user) && !isOwnRequest(entity, user)) return false;
  if (entity.isTaskReference && !isSameId(people_id, user.people_id)) return false;
  return people_ids ? isOnlyAssignee : isSameId(people_id, user.people_id);
}

export function entityEditable(
  entity: ScheduledEntity,
  user: RightsUser,
  state: ScheduleRecords,
  checkCompleteable = false,
): boolean {
  if (!checkIfParentIsActive(entity, state)) return false;
  const type = getUserType(user);
  if (isAdminOrHigher(type)) return true;
  if (type === AccountType.Member) return memberCanEdit(entity, user, state, checkCompleteable);
  return type === AccountType.Manager && canEditEntity(entity, user, state);
}

/** A member may complete a task of their own without the right to edit it. */
export const entityCompleteable = (
  entity: ScheduledEntity,
  user: RightsUser,
  state: ScheduleRecords,
): boolean => entityEditable(entity, user, state, true);

export function entityLoggable(
  entity: ScheduledEntity,
  data: ScheduleRecords & { user?: RightsUser },
  isOnLockedDay = false,
): boolean {
  const { user = {} } = data;
  const type = getUserType(user);
  if (type === AccountType.Member && isOnLockedDay) return false;
  if (!checkIfParentIsActive(entity, data)) return false;
  if (isAdminOrHigher(type)) return true;
  if (type === AccountType.Member) {
    return (
      isSameId(entity.people_id, user.people_id) || includesId(entity.people_ids, user.people_id)
    );
  }
  if (type !== AccountType.Manager) return false;
  // An item that is being moved onto a locked day doesn't carry the mark yet.
  const judged = isOnLockedDay ? { ...entity, isInLockPeriod: true } : entity;
  return canEditEntity(judged, user, data);
}
