import type { DateText } from '@/libs/types/dateText';
import { isSameId } from '../../../../../lib/acl/ids';
import type { RowId } from '../../../../types/cell';
import type { CellStore, EngineProps } from '../../../../types/engine';
import type { ScheduleEntity, TaskEntity } from '../../../../types/entities';
import { deepCopy } from '../../../../util/deepCopy';
import { getDownstreamLinkedTasks } from '../../../../util/linkedTasks';
import { COMPANY_ROW } from '../../../rowMetas/RowMetas';
import { getPersonRowId } from '../../keys/cellKeys';
import { whileEmployed } from '../whileEmployed';
import type { AssociatedChange, Operations } from './AssociatedChange';
import { createChainFinder } from './createChainFinder';

type Move = { task: TaskEntity; dayDelta: number; earliest: DateText };

/** Of tasks in a chain, when the edit moves one of them or takes some out of the chain. */
export const createLinkedTaskChanges = (
  props: Pick<EngineProps, 'bimaps' | 'maps' | 'rowMetas'>,
  { calcEntityLength, calcEntityEndDate, findNthWorkDay, findWorkDay }: Operations,
) => {
  const { maps, rowMetas } = props;
  const findChain = createChainFinder(props);

  /** Whoever has no row works as the company does. */
  const getRowId = ({ people_ids: [personId] }: TaskEntity): RowId => {
    const rowId = personId ? getPersonRowId(personId) : COMPANY_ROW;
    return rowMetas.get(rowId) ? rowId : COMPANY_ROW;
  };

  const findStart = (cells: CellStore, length: number, { task, dayDelta, earliest }: Move) => {
    const rowId = getRowId(task);
    const moved = whileEmployed(() => findNthWorkDay(cells, rowId, task.start_date, dayDelta));
    let start = moved ?? task.start_date;
    if (earliest > start) {
      start = whileEmployed(() => findWorkDay(cells, rowId, earliest, 'R')) ?? start;
    }
    const lastDay = rowMetas.get(rowId)?.end_date;
    // Only a move to the right leaves the employment at its end.
    const isBeyond = !moved && dayDelta > 0;
    if (!lastDay || (start === task.start_date && !isBeyond)) return start;
    const latest = whileEmployed(() => findNthWorkDay(cells, rowId, lastDay, -length));
    return latest && (isBeyond || start > latest) ? latest : start;
  };

  const moveTask = (cells: CellStore, move: Move): AssociatedChange => {
    const { task } = move;
    const rowId = getRowId(task);
    const length = calcEntityLength(cells, rowId, task);
    const start_date = findStart(cells, length, move);
    const hasMoved = start_date !== task.start_date;
    const moved = { ...task, start_date, length };
    return {
      change: {
        type: 'task',
        id: task.task_id,
        entity: task,
        originalEntity: deepCopy(task),
        ignore: !hasMoved,
      },
      moved: hasMoved ? { ...moved, end_date: calcEntityEndDate(cells, rowId, moved) } : undefined,
    };
  };

  const unlinkTask = (task: TaskEntity): AssociatedChange => ({
    change: { type: 'task', id: task.task_id, entity: task, originalEntity: deepCopy(task) },
    moved: { ...task, parent_task_id: null },
  });

  /** `settled` tasks move by themselves or have moved already, and with them what follows them. */
  return function planLinkedTaskChanges(
    cells: CellStore,
    entity: ScheduleEntity,
    dayDelta: number,
    settled?: ReadonlySet<ScheduleEntity>,
  ): AssociatedChange[] {
    const { root_task_id, task_id, start_date, taskIdsToUnlink } = entity;
    const changes: AssociatedChange[] = [];
    const unlinkedIds = new Set(taskIdsToUnlink?.map(String));
    for (const id of unlinkedIds) {
      const task = maps.task[id];
      if (isSameId(id, task_id)) entity.parent_task_id = null;
      else if (task) changes.push(unlinkTask(task));
    }
    if (!root_task_id || !task_id) return changes;

    const newStarts = new Map([[String(task_id), start_date]]);
    const chain = findChain(cells, root_task_id).filter((task) => !settled?.has(task));
    for (const task of getDownstreamLinkedTasks(chain, task_id)) {
      const id = String(task.task_id);
      const parentId = String(task.parent_task_id);
      const earliest = newStarts.get(parentId) ?? maps.task[parentId]?.start_date;
      const isEdited = newStarts.has(id);
      if (!earliest || isEdited || unlinkedIds.has(id)) continue;
      const change = moveTask(cells, { task, dayDelta, earliest });
      newStarts.set(id, change.moved?.start_date ?? task.start_date);
      changes.push(change);
    }
    return changes;
  };
};
