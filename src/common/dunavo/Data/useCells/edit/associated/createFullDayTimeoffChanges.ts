import type { DaySpan } from '@/libs/types/daySpan';
import { isSameId } from '../../../../../lib/acl/ids';
import { entityEditable } from '../../../../../lib/rights/entities';
import type { CellKey } from '../../../../types/cell';
import type { AssociationOptions, RecordChange } from '../../../../types/change';
import type { CellStore, EngineProps } from '../../../../types/engine';
import type { EntityId, EntityMap, ScheduleEntity } from '../../../../types/entities';
import { deepCopy } from '../../../../util/deepCopy';
import { getCellKeyRowId } from '../../keys/cellKeys';
import { getIdsInCell } from '../../keys/getIdsInCell';
import { isPeopleSuperset } from '../isPeopleSuperset';
import type { AssociatedChange, Operations } from './AssociatedChange';
import { getUnshortened } from './shortenedRecords';

/** In the order in which a cell's records are looked at. */
const AFFECTED_TYPES = ['task', 'timeoff', 'loggedTime'] as const;

/** Of the order in which a record's id is looked for: logged time names its task, too. */
const identify = (entity: ScheduleEntity): Pick<RecordChange, 'type' | 'id'> => {
  if (entity.logged_time_id) return { type: 'loggedTime', id: entity.logged_time_id };
  if (entity.task_id) return { type: 'task', id: entity.task_id };
  return { type: 'timeoff', id: entity.timeoff_id as EntityId };
};

const getSpan = ({ start_date = '', end_date }: ScheduleEntity): DaySpan => ({
  start_date,
  end_date: end_date || start_date,
});

const isAffected = (timeoff: ScheduleEntity, entity: ScheduleEntity): boolean => {
  if (entity.logged_time_id && (entity.isTaskReference || !entity.hours)) return false;
  if (entity.repeat_state || entity.region_holiday_id) return false;
  if (isSameId(entity.timeoff_id, timeoff.timeoff_id)) return false;
  return isPeopleSuperset(timeoff, entity);
};

/** Of what a whole day off is placed over: it keeps the days that are left, or goes. */
export const createFullDayTimeoffChanges = (
  { bimaps, dates, maps }: Pick<EngineProps, 'bimaps' | 'dates' | 'maps'>,
  { findWorkDay }: Operations,
) => {
  const describe = (
    { _helperData }: CellStore,
    entity: ScheduleEntity,
    timeoff: ScheduleEntity,
  ): RecordChange => {
    const stored = getUnshortened(entity);
    return {
      ...identify(entity),
      entity: deepCopy(stored),
      originalEntity: deepCopy(stored),
      hasRights: entityEditable({ ...stored }, _helperData.user ?? {}, _helperData),
      parentAssociation: timeoff,
    };
  };

  const getChange = (
    cells: CellStore,
    cellKey: CellKey,
    entity: ScheduleEntity,
    timeoff: ScheduleEntity,
    noMutations: boolean,
  ): AssociatedChange | undefined => {
    const own = getSpan(entity);
    const off = getSpan(timeoff);
    const isStartCovered = off.start_date <= own.start_date && own.start_date <= off.end_date;
    const isEndCovered = off.start_date <= own.end_date && own.end_date <= off.end_date;
    const isSwallowing = own.start_date <= off.start_date && off.end_date <= own.end_date;

    if (entity.timeoff_id && entity.full_day && isSwallowing) {
      const error = new Error('REMOVE_ENTITY_BEING_TOUCHED');
      return noMutations ? undefined : { change: { type: 'error', error } };
    }
    if (!isStartCovered && !isEndCovered) return undefined;

    const change = describe(cells, entity, timeoff);
    if (noMutations) return { change };
    if (isStartCovered && isEndCovered) return { change: { ...change, isRemove: true } };

    /** Where no work day is left, the others stay. */
    const findDay = (day: string, direction: 'L' | 'R') => {
      const found = findWorkDay(cells, getCellKeyRowId(cellKey), day, direction, timeoff);
      return own.start_date <= found && found <= own.end_date ? found : day;
    };
    const shortened = isStartCovered
      ? { start_date: findDay(dates.addDays(off.end_date, 1), 'R') }
      : { end_date: findDay(dates.addDays(off.start_date, -1), 'L') };
    return { change: { ...change, ...shortened }, shortened };
  };

  /** Whether the time off covered all that it covers of the record before it was moved or stretched. */
  const wasCovered = (former: ScheduleEntity, timeoff: ScheduleEntity, entity: ScheduleEntity) => {
    const [before, off, own] = [getSpan(former), getSpan(timeoff), getSpan(entity)];
    const isSpanCovered =
      before.start_date <= dates.max(off.start_date, own.start_date) &&
      dates.min(off.end_date, own.end_date) <= before.end_date;
    return isSpanCovered && isPeopleSuperset(former, entity);
  };

  return function planFullDayTimeoffChanges(
    cells: CellStore,
    cellKeys: readonly CellKey[],
    timeoff: ScheduleEntity,
    { noMutations = false, former }: AssociationOptions = {},
  ): AssociatedChange[] {
    const changes: AssociatedChange[] = [];
    const seen = new Set<ScheduleEntity>();
    for (const cellKey of cellKeys) {
      for (const type of AFFECTED_TYPES) {
        const map: EntityMap = maps[type];
        for (const id of getIdsInCell(bimaps[type], cellKey)) {
          const entity = map[id];
          if (!entity || seen.has(entity)) continue;
          seen.add(entity);
          if (!isAffected(timeoff, entity)) continue;
          if (former && wasCovered(former, timeoff, entity)) continue;
          const change = getChange(cells, cellKey, entity, timeoff, noMutations);
          if (change) changes.push(change);
        }
      }
    }
    return changes;
  };
};
