/*
 * Expands a repeating record into one entry per repetition and keeps the list on the record.
 * createRepeatInstances stores the bare date spans, and getAllInstances turns them into full
 * copies when asked, the record itself coming first.
 */
import type { CellHelpers, EngineProps } from '../../../types/engine';
import type { ScheduleEntity } from '../../../types/entities';

type Instances = Pick<
  CellHelpers,
  'getAllInstances' | 'createRepeatInstances' | 'getRepeatInstances'
>;

const makeInstances = (entity: ScheduleEntity): ScheduleEntity[] => {
  const allInstances = [entity];
  entity.instanceCount = 0;
  for (const span of entity.repeatInstances ?? []) {
    // The length is read before the push, so the copies are numbered from 1 after the record's own
    // 0. They all share this one array.
    allInstances.push({ ...entity, ...span, instanceCount: allInstances.length, allInstances });
  }
  return allInstances;
};

export const createInstances = ({ dates }: Pick<EngineProps, 'dates'>): Instances => {
  const getRepeatInstances: CellHelpers['getRepeatInstances'] = (entity) => {
    const { start_date, end_date, repeat_state, repeat_end_date } = entity;
    if (!start_date || !repeat_state || !repeat_end_date) return [];
    // The span is kept in calendar days: a record from the 3rd to the 5th has length 2, so a
    // repetition starting on the 10th ends on the 12th.
    const length = dates.diffDays(start_date, end_date || start_date);
    return dates
      .getRepeatStarts(repeat_state, start_date, repeat_end_date)
      .map((start) => ({ start_date: start, end_date: dates.addDays(start, length) }));
  };

  return {
    getRepeatInstances,

    createRepeatInstances(entity) {
      entity.repeatInstances = getRepeatInstances(entity);
    },

    getAllInstances: <Entity extends ScheduleEntity>(entity: Entity) => {
      const { allInstances, repeatInstances, _allInstancesMemoKey } = entity;
      // The list is reused as long as repeatInstances is the same array; createRepeatInstances
      // assigns a new one and so causes a rebuild.
      if (allInstances && _allInstancesMemoKey === repeatInstances) return allInstances as Entity[];
      // Set before the copies are made so that they carry it too; a copy asked for its instances
      // then returns the shared list instead of expanding itself.
      entity._allInstancesMemoKey = repeatInstances;
      entity.allInstances = makeInstances(entity);
      return entity.allInstances as Entity[];
    },
  };
};
