/*
 * Looks through the items of the cells that a record touches for others that share a day with it
 * and meet a condition. The four tests differ in that condition and in the cells searched: the
 * overlap tests take the applicable cells, the intersect tests the cells of the record's people. A
 * cell that isn't there counts as having no items.
 */
import type { CellItem, CellKey } from '../../../types/cell';
import type { CellHelpers, CellStore, EngineProps } from '../../../types/engine';
import type { ScheduleEntity } from '../../../types/entities';
import { getPersonRowId, toCellKey } from '../keys/cellKeys';
import { getPeopleIds } from '../keys/getPeopleIds';
import { areDatesOverlapping } from './spans';

type Inputs = Pick<EngineProps, 'dates'> & Pick<CellHelpers, 'getApplicableCellKeys'>;

type OverlapTests = Pick<
  CellHelpers,
  | 'overlapsFullDayTimeoff'
  | 'overlapsEntity'
  | 'intersectsRepeatingEntity'
  | 'intersectsMultiAssignEntity'
>;

/** What else stands on the days of a record. */
export const createOverlapTests = ({ dates, getApplicableCellKeys }: Inputs): OverlapTests => {
  // Sharing a cell isn't enough, as a cell spans several days; the dates of both records have to
  // overlap as well. Stops at the first match.
  const hasOverlappingItem = (
    cells: CellStore,
    keys: readonly CellKey[],
    entity: ScheduleEntity,
    isMeant: (item: CellItem, other: ScheduleEntity) => unknown,
  ): boolean =>
    keys.some((key) =>
      cells[key]?.items.some((item) => {
        const other: ScheduleEntity = item.entity;
        return areDatesOverlapping(other, entity) && isMeant(item, other);
      }),
    );

  const getPersonKeys = (entity: ScheduleEntity): CellKey[] => {
    const { start_date = '', end_date } = entity;
    const [first] = dates.toDescriptor(start_date);
    const [last] = dates.toDescriptor(end_date || start_date);
    // Both end columns are included: a record reaching from column 10 to column 12 gives 10, 11
    // and 12, and one within a single week gives one column.
    const columns = Array.from({ length: last - first + 1 }, (_column, index) => first + index);
    return getPeopleIds(entity).flatMap((id) =>
      columns.map((column) => toCellKey(getPersonRowId(id), column)),
    );
  };

  // Keeps a record from clashing with its own item, which may already stand in the cells.
  const isOther = ({ entityId }: CellItem, { task_id, timeoff_id }: ScheduleEntity) =>
    entityId !== (task_id || timeoff_id);

  return {
    overlapsFullDayTimeoff: (cells, entity) =>
      hasOverlappingItem(
        cells,
        getApplicableCellKeys(entity),
        entity,
        (item, other) =>
          item.type === 'timeoff' &&
          isOther(item, entity) &&
          other.full_day &&
          !other.region_holiday_id,
      ),

    // Regional holidays are stored as time off but don't count as something in the way, here or in
    // the full-day test.
    overlapsEntity: (cells, entity) =>
      hasOverlappingItem(
        cells,
        getApplicableCellKeys(entity),
        entity,
        (item, other) => isOther(item, entity) && !other.region_holiday_id,
      ),

    // Unlike the two tests above, this one doesn't leave out the record's own item.
    intersectsRepeatingEntity: (cells, entity) =>
      hasOverlappingItem(
        cells,
        getPersonKeys(entity),
        entity,
        (_item, other) => other.repeat_state,
      ),

    intersectsMultiAssignEntity: (cells, entity) =>
      hasOverlappingItem(
        cells,
        getPersonKeys(entity),
        entity,
        (_item, other) => (other.people_ids?.length ?? 0) > 1,
      ),
  };
};
