import type { DatesManager } from '@/libs/dates/DatesManager';
import { stringCompare } from '@/libs/utils/stringCompare';
import { isTentativeTimeoff } from '../../../../lib/timeoffs';
import type { Cell, CellItem } from '../../../types/cell';
import type { BuildOptions, CellHelpers } from '../../../types/engine';
import type { ScheduleEntity } from '../../../types/entities';
import { compareStartTimes } from './compareStartTimes';

/** Requests of time off go below what is settled. */
const compareRequests = (a: ScheduleEntity, b: ScheduleEntity): number => {
  if (isTentativeTimeoff(a) === isTentativeTimeoff(b)) return 0;
  const request = isTentativeTimeoff(a) ? a : b;
  if (!request.timeoff_id) return 0;
  return request === a ? 1 : -1;
};

/** The pieces of a split keep the place of the whole while the pointer moves. */
const getSpan = (entity: ScheduleEntity, { useSplitSort }: BuildOptions) => {
  const { start_date = '', end_date, preSplitStart, preSplitEnd } = entity;
  return useSplitSort && preSplitStart
    ? { start: preSplitStart, end: preSplitEnd ?? preSplitStart }
    : { start: start_date, end: end_date || start_date };
};

/** In the order in which a person's items are stacked; those without a height stay as they came. */
export const sortPersonCellPerTypeAndPriority = (
  { items, rowId }: Cell,
  opts: BuildOptions,
  getPriority: CellHelpers['getPriority'],
  collator: Pick<Intl.Collator, 'compare'>,
  dates: Pick<DatesManager, 'diffDays'>,
): void => {
  const compare = (a: ScheduleEntity, b: ScheduleEntity): number => {
    const byRequest = compareRequests(a, b);
    if (byRequest) return byRequest;
    const byTime = compareStartTimes(a, b);
    if (byTime !== undefined) return byTime;

    const aSpan = getSpan(a, opts);
    const bSpan = getSpan(b, opts);
    return (
      getPriority(rowId, a) - getPriority(rowId, b) ||
      Number(Boolean(a.timeoff_id)) - Number(Boolean(b.timeoff_id)) ||
      stringCompare(aSpan.start, bSpan.start) ||
      dates.diffDays(bSpan.start, bSpan.end) - dates.diffDays(aSpan.start, aSpan.end) ||
      collator.compare(a.created ?? '', b.created ?? '')
    );
  };

  items.sort((a: CellItem, b: CellItem) =>
    a.h && b.h ? compare(a.entity, b.entity) : Number(Boolean(b.h)) - Number(Boolean(a.h)),
  );
};
