/*
 * Changes or removes the time range in three places at once: the storage, the data of the cells
 * and the state of the view. The saving is started first but not awaited, so the grid shows the
 * new range without delay. Choosing a preset takes the same path as a change and then scrolls to
 * the column in which the range begins.
 */
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import type { TimeRange } from '@/libs/timeRange/storedTimeRange';
import { noop } from '@/libs/utils/noop';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import type { PersistChanges } from '../ScheduleEdit';

/** The range of days that the user's figures cover; the header row draws it. */
export const createTimeRangeActions = (
  { dates, dispatch, setTimeRange }: ScheduleActionsProps,
  persistChanges: PersistChanges,
  scrollToCol: (colIdx: number) => void,
) => {
  /** The user hears of a failure from the saving itself. */
  const persist = (entity: ScheduleEntity, originalEntity: ScheduleEntity, isRemove = false) => {
    // A removal passes an empty entity, so the id then comes from the original record.
    const id = Number(entity.time_range_id ?? originalEntity.time_range_id);
    persistChanges([{ type: 'timeRange', id, entity, originalEntity, isRemove }]).catch(noop);
  };

  const onTimeRangeRemove = (originalEntity: ScheduleEntity): void => {
    persist({}, originalEntity, true);
    dispatch({ type: 'LOAD_DATA', dataType: 'timeRange', data: {} });
    // With the range gone, the view's state keeps only the mark that it is disabled.
    setTimeRange({ disabled: true });
  };

  const onTimeRangeChange = (
    originalEntity: ScheduleEntity,
    entity: TimeRange,
    isRemove = false,
  ): void => {
    // The new range is ignored on removal; only the original record counts.
    if (isRemove) {
      onTimeRangeRemove(originalEntity);
      return;
    }
    persist(entity, originalEntity);
    const data = { [entity.time_range_id]: entity };
    dispatch({ type: 'LOAD_DATA', dataType: 'timeRange', data });
    setTimeRange(entity);
  };

  return {
    onTimeRangeRemove,
    onTimeRangeChange,

    onTimeRangePresetChange: (originalEntity: ScheduleEntity, entity: TimeRange): void => {
      onTimeRangeChange(originalEntity, entity);
      scrollToCol(dates.toDescriptor(entity.start_date)[0]);
    },
  };
};

export type TimeRangeActions = ReturnType<typeof createTimeRangeActions>;
