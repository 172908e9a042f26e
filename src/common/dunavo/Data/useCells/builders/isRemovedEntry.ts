import { resetSecondsAndMilliseconds } from '../../../../lib/timer/timestamps';
import type { LoggedTimeEntity } from '../../../types/entities';
import type { EntryTimer } from '../../../util/timerEntries';
import { wasTimed } from '../cellStore/timedEntries';
import type { LogTimeCellBuild } from './createLogTimeCellBuild';

/** Such a timer books nothing, as seconds never count. */
const isWithinMinute = ({ active, start_timestamp, end_timestamp }: EntryTimer) =>
  !active &&
  Boolean(end_timestamp) &&
  resetSecondsAndMilliseconds(start_timestamp) === resetSecondsAndMilliseconds(end_timestamp ?? 0);

/**
 * Whether the 0 hours of an entry say that it was removed. They don't where its timers were stopped
 * at once, nor where the timers of planned work were deleted: the work and its notes stay, unless
 * that time alone had made a work day of a day off.
 */
export const isRemovedEntry = (
  { cell, cells, fns, props, timersList }: LogTimeCellBuild,
  { logged_time_id: id, task_id, reference_date }: LoggedTimeEntity,
): boolean => {
  const isPlanned = Boolean(props.maps.task[task_id ?? '']);
  if (!id) return !isPlanned;
  const timers = timersList.filter(
    ({ external_meta, deleted }) => external_meta?.id === id && !deleted,
  );
  if (timers.length > 0) return !timers.every(isWithinMinute);
  if (!isPlanned || !reference_date || !wasTimed(id)) return true;
  return !fns.isWorkDay(cells, cell.rowId, reference_date);
};
