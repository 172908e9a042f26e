import { isAsReceived } from '../../../../lib/answers/followEdit';
import type { ScheduleEntity } from '../../../types/entities';
import type { ReducerProps } from '../../../types/reducer';

const GESTURES = ['isPlaceholder', 'isResizingHorizontally', 'isResizingVertically'] as const;

/** Whether others have sent the whole record, which may have come to the same as the gesture. */
const isTheirs = (entity: ScheduleEntity, former: ScheduleEntity): boolean =>
  isAsReceived(entity) && GESTURES.some((mark) => former[mark] && !entity[mark]);

/**
 * The store may have made a newer record from the one that a gesture has changed in place. Then this
 * takes the gesture back, so that the record tells no more than what others have changed.
 */
export const takeBackStep = (
  { cellHelpers }: Pick<ReducerProps, 'cellHelpers'>,
  entity: ScheduleEntity,
  former: ScheduleEntity,
  before: ScheduleEntity,
): void => {
  if (isTheirs(entity, former)) return;
  for (const field of Object.keys(former) as (keyof ScheduleEntity)[]) {
    const isOwn = former[field] !== before[field] && entity[field] === former[field];
    if (isOwn) Object.assign(entity, { [field]: before[field] });
  }
  if (entity.repeat_state) cellHelpers.createRepeatInstances(entity);
  entity.allInstances = undefined;
  cellHelpers.getAllInstances(entity);
};
