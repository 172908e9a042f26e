import { isSameId } from '../../../../lib/acl/ids';
import type { CellItem, CellKey } from '../../../types/cell';
import type { Bimaps, CellStore } from '../../../types/engine';
import type { EntityId, EntityMaps, ScheduleEntity } from '../../../types/entities';
import { getCellKeyColIdx, getCellKeyRowId, getPersonRowId, isLogTimeRow } from '../keys/cellKeys';

const getPieces = (cells: CellStore, key: CellKey | undefined, taskId: EntityId): CellItem[] => {
  const items = (key && cells[key]?.items) || [];
  return items.filter(({ entity }) => isSameId((entity as ScheduleEntity).task_id, taskId));
};

/** The item of the parent task at which the arrow to the item starts. */
export const getLinkParent = (
  cells: CellStore,
  maps: EntityMaps,
  bimaps: Bimaps,
  { entity }: CellItem,
): CellItem | undefined => {
  const { parent_task_id } = entity as ScheduleEntity;
  if (!parent_task_id) return undefined;
  const [firstPerson, ...others] = maps.task[parent_task_id]?.people_ids ?? [];
  const isShared = firstPerson !== undefined && others.length > 0;
  const key = bimaps.task.getFwd(String(parent_task_id)).findLast((each) => {
    const rowId = getCellKeyRowId(each);
    return !isLogTimeRow(rowId) && (!isShared || rowId === getPersonRowId(firstPerson));
  });
  return getPieces(cells, key, parent_task_id).find(({ isEnd }) => isEnd);
};

/** The item's task in its first or last week on the item's row, there the piece at that end. */
const createGetOuterPiece =
  (isLater: (a: number, b: number) => boolean) =>
  (cells: CellStore, bimaps: Bimaps, { entity, rowId }: CellItem): CellItem | undefined => {
    const { task_id } = entity as ScheduleEntity;
    if (!task_id) return undefined;
    const key = bimaps.task
      .getFwd(String(task_id))
      .filter((each) => getCellKeyRowId(each) === rowId)
      .reduce<CellKey | undefined>(
        (outer, each) =>
          outer && !isLater(getCellKeyColIdx(each), getCellKeyColIdx(outer)) ? outer : each,
        undefined,
      );
    return getPieces(cells, key, task_id).reduce<CellItem | undefined>(
      (outer, each) => (outer && !isLater(each.x, outer.x) ? outer : each),
      undefined,
    );
  };

/** The right-most piece of the item's task on its row. */
export const getLinkSourceItem = createGetOuterPiece((a, b) => a > b);
/** The left-most piece. */
export const getLinkTargetItem = createGetOuterPiece((a, b) => a < b);
