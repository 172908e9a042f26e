import type { CellStore } from '@/common/dunavo/types/engine';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { isSameId } from '@/common/lib/acl/ids';
import type { RightsUser } from '@/common/lib/acl/types';
import { getUserType } from '@/common/lib/rights/roles';
import { getTaskMaxLength, isRepeatOverlap, maxEntityLength } from '@/common/lib/scheduleUtils';
import { AccountType } from '@/libs/constants/accounts';
import type { DatesManager } from '@/libs/dates/DatesManager';
import type { DateText } from '@/libs/types/dateText';
import { RepeatState } from '@/libs/types/repeatState';
import { TimeoffStatuses } from '@/libs/types/timeoffStatus';
import type { RecordEdit } from '../ScheduleEdit';

type Timeoff = ScheduleEntity & { start_date: DateText; end_date: DateText };

const MAX_HOURS_PER_DAY = 24;

/** Whether the edit of an own time off makes it a request again. */
export const isUpdatedRequestedTimeoff = (
  { people_ids = [] }: Pick<ScheduleEntity, 'people_ids'>,
  user: RightsUser,
): boolean => {
  const type = getUserType(user);
  return (
    Boolean(user.timeoff_approvals) &&
    people_ids.length === 1 &&
    isSameId(people_ids[0], user.people_id) &&
    (type === AccountType.Member || type === AccountType.ProjectManager)
  );
};

const requestAgain = (cells: CellStore, timeoff: Timeoff) => {
  const dayHours = cells._helpers.getMinWorkHoursInRange(timeoff);
  // Days without work hours leave it a whole day.
  if (timeoff.full_day && Number.isFinite(dayHours)) {
    timeoff.hours = dayHours;
    timeoff.full_day = null;
  }
  timeoff.status = TimeoffStatuses.TENTATIVE;
};

const checkPartOfDay = (cells: CellStore, timeoff: Timeoff) => {
  const dayHours = cells._helpers.getMinWorkHoursInRange(timeoff);
  const hours = Number(timeoff.hours);
  if (hours > dayHours) throw new Error('TOO_MANY_TIMEOFF_HOURS');
  if (hours === dayHours) timeoff.full_day = 1;
  if (cells._helpers.overlapsFullDayTimeoff(cells, timeoff)) {
    throw new Error('FULL_DAY_TIMEOFF_OVERLAP');
  }
};

const checkTimeoff = (
  cells: CellStore,
  { entity, isCreate }: RecordEdit,
  span: { start_date: DateText; end_date: DateText },
  user: RightsUser,
) => {
  const timeoff: Timeoff = Object.assign(entity, span);
  const isTentative = timeoff.status === TimeoffStatuses.TENTATIVE;
  if (!isCreate && !isTentative && isUpdatedRequestedTimeoff(timeoff, user)) {
    requestAgain(cells, timeoff);
  }
  const { status, full_day } = timeoff;
  const takesTime = status !== TimeoffStatuses.TENTATIVE && status !== TimeoffStatuses.DECLINED;
  if (takesTime && !full_day) checkPartOfDay(cells, timeoff);
};

/**
 * Fails with the code of the first limit that a change breaks. Writes into time off what the limits
 * make of it.
 */
export const validateChanges = (
  dates: Pick<DatesManager, 'diffDays'>,
  cells: CellStore,
  changes: readonly RecordEdit[],
  user: RightsUser = {},
): void => {
  for (const change of changes) {
    const { type, entity, isRemove } = change;
    if (isRemove || type === 'milestone' || type === 'oneOff') continue;
    const { start_date, repeat_state, repeat_end_date } = entity;
    const end_date = entity.end_date || start_date;

    if (type === 'timeoff' && start_date && end_date) {
      checkTimeoff(cells, change, { start_date, end_date }, user);
    }
    if (Number(entity.hours) > MAX_HOURS_PER_DAY) throw new Error('TOO_MANY_HOURS');
    if (!start_date || !end_date) continue;

    const kind = type.toUpperCase();
    const length = dates.diffDays(start_date, end_date);
    if (length > maxEntityLength) throw new Error(`${kind}_TOO_LONG`);
    if (!repeat_state) continue;
    const isTooLong =
      repeat_end_date &&
      dates.diffDays(start_date, repeat_end_date) > getTaskMaxLength(repeat_state);
    if (isTooLong) {
      const interval = repeat_state === RepeatState.Yearly ? '_YEARLY' : '';
      throw new Error(`${kind}${interval}_REPEAT_TOO_LONG`);
    }
    if (isRepeatOverlap(repeat_state, length)) throw new Error('REPEAT_OVERLAP');
  }
};
