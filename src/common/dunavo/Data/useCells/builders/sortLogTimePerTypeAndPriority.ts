import type { Cell, CellItem } from '../../../types/cell';
import type { CellHelpers } from '../../../types/engine';
import type { ScheduleEntity } from '../../../types/entities';
import { compareStartTimes } from './compareStartTimes';

/** Logged entries, then what can still be logged, then time off. */
const getRank = ({ logged_time_id, isTaskReference }: ScheduleEntity) => {
  if (!logged_time_id) return 2;
  return isTaskReference ? 1 : 0;
};

/** In the order in which a log-time row stacks them; those without a height stay as they came. */
export const sortLogTimePerTypeAndPriority = (
  { items, rowId }: Cell,
  getPriority: CellHelpers['getPriority'],
  collator: Pick<Intl.Collator, 'compare'>,
): void => {
  const compare = (a: ScheduleEntity, b: ScheduleEntity): number =>
    getRank(a) - getRank(b) ||
    (compareStartTimes(a, b) ??
      (getPriority(rowId, a) - getPriority(rowId, b) ||
        collator.compare(a.created ?? '', b.created ?? '')));

  items.sort((a: CellItem, b: CellItem) =>
    a.h && b.h ? compare(a.entity, b.entity) : Number(Boolean(b.h)) - Number(Boolean(a.h)),
  );
};
