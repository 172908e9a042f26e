import type { CellKey } from '../../../types/cell';
import type { CellStore } from '../../../types/engine';
import type { HelperData } from '../../../types/helperData';
import type { ReducerProps } from '../../../types/reducer';
import { noteTimedEntries } from '../cellStore/timedEntries';
import { isLogTimeRow } from '../keys/cellKeys';

/**
 * Takes over what the builders look up. Whether a task is offered for logging depends on its project
 * and phase and on the user's rights, so that log-time cells follow a change of theirs.
 */
export const loadHelperData = (
  { bimaps, maps, cellHelpers }: Pick<ReducerProps, 'bimaps' | 'maps' | 'cellHelpers'>,
  cells: CellStore,
  data: HelperData,
): void => {
  const former = cells._helperData;
  cells._helperData = data;
  if (former.timersList !== data.timersList) noteTimedEntries(data.timersList);
  const { projects, phases, user } = data;
  if (former.projects === projects && former.phases === phases && former.user === user) return;

  const hasOtherParents = (key: CellKey) =>
    bimaps.task.getRev(key).some((id) => {
      const task = maps.task[id];
      if (!task) return false;
      const { project_id, phase_id } = task;
      return (
        former.projects[project_id] !== projects[project_id] ||
        former.phases[phase_id] !== phases[phase_id]
      );
    });
  const changedKeys = [...cells._getCellKeys()].filter(
    (key) =>
      isLogTimeRow(key) &&
      cells._getCell(key, false) &&
      (former.user !== user || hasOtherParents(key)),
  );
  if (changedKeys.length > 0) cellHelpers.buildCells(cells, changedKeys, { lazyProcessing: true });
};
