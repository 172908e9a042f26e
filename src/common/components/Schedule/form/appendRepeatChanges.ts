import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { deepCopy } from '@/common/dunavo/util/deepCopy';
import { RepeatState } from '@/libs/types/repeatState';
import { RepeatUpdateType } from './updateTypes';

type Edit = {
  /** The edited occurrence. */
  entity: ScheduleEntity;
  originalEntity: ScheduleEntity;
  isRemove: boolean;
};

type SeriesChanges = {
  /** What of the edit goes to the stored record. */
  saved: ScheduleEntity;
  isRemove: boolean;
  /** The records behind the cut, which aren't stored yet. */
  created: ScheduleEntity[];
};

const copyAsNew = (record: ScheduleEntity, fields: ScheduleEntity = {}): ScheduleEntity => {
  const { task_id, timeoff_id, status_id, ...copy } = deepCopy(record);
  return { ...copy, ...fields };
};

const getDates = ({ start_date, end_date }: ScheduleEntity) => ({ start_date, end_date });

/** Cuts a series so that the edit changes only what it is meant for. */
export const appendRepeatChanges = (
  { entity, originalEntity, isRemove }: Edit,
  answer: RepeatUpdateType.This | RepeatUpdateType.ThisAndFuture,
): SeriesChanges => {
  const parent = originalEntity.allInstances?.[0] ?? originalEntity;
  const instances = parent.allInstances ?? [];
  const index = entity.instanceCount ?? 0;
  const [previous, next] = [instances[index - 1], instances[index + 1]];
  const isOnlyThis = answer === RepeatUpdateType.This;
  const saved = { ...entity };

  if (!previous) {
    if (!next || !isOnlyThis) return { saved, isRemove, created: [] };
    const rest = copyAsNew(originalEntity, getDates(next));
    rest.repeat_state = parent.repeat_state;
    if (instances.length === 2) {
      Object.assign(rest, { repeat_state: RepeatState.None, repeat_end_date: null });
    }
    Object.assign(saved, { repeat_state: null, repeat_end_date: null });
    return { saved, isRemove, created: [rest] };
  }

  const shortened = { ...parent, repeat_end_date: previous.end_date };
  if (!next && isRemove) return { saved: shortened, isRemove: false, created: [] };

  const isStillSeries = next ? index > 1 : instances.length > 2;
  if (!isStillSeries) shortened.repeat_state = RepeatState.None;
  const created: ScheduleEntity[] = [];
  if (!isRemove) {
    const edited = copyAsNew(entity);
    if (next) {
      if (isOnlyThis) edited.repeat_state = RepeatState.None;
    } else if (edited.repeat_end_date === parent.repeat_end_date) {
      Object.assign(edited, { repeat_state: null, repeat_end_date: null });
    }
    created.push(edited);
  }
  if (next && isOnlyThis) {
    const isLast = next === instances.at(-1);
    created.push(
      copyAsNew(parent, {
        ...getDates(next),
        ...(isLast && { repeat_state: RepeatState.None, repeat_end_date: '' }),
      }),
    );
  }
  return { saved: shortened, isRemove: false, created };
};
