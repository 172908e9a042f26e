import { resetSecondsAndMilliseconds } from '../../../../lib/timer/timestamps';
import type { LoggedTimeEntity } from '../../../types/entities';
import type { EntryTimer } from '../../../util/timerEntries';
import { wasTimed } from '../cellStore/timedEntries';
import type { LogTimeCellBuild } from './createLogTimeCellBuild';

/** Such a timer books nothing, as seconds never count. */
export const isWithinMinute = ({ active, start_timestamp, end_timestamp }: EntryTimer): boolean =>
  !active &&
  Boolean(end_timestamp) &&
  resetSecondsAndMilliseconds(start_timestamp) === resetSecondsAndMilliseconds(end_timestamp ?? 0);

/**
 * Whether the 0 hours of an entry say that it was removed. They don't where its timers were stopped
 * at once, nor where the timers of planned work were deleted: the work and its notes stay, as long
 * as it is planned for that day.
 */
export const isRemovedEntry = (
  { props, replacedOffers, timersList }: LogTimeCellBuild,
  { logged_time_id: id, task_id, reference_date }: LoggedTimeEntity,
): boolean => {
  if (!id) return !props.maps.task[task_id ?? ''];
  const timers = timersList.filter(
    ({ external_meta, deleted }) => external_meta?.id === id && !deleted,
  );
  if (timers.length > 0) return !timers.every(isWithinMinute);
  return !(wasTimed(id) && replacedOffers?.has(`${task_id}:${reference_date}`));
};
