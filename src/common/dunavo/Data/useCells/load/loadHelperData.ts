import type { CellKey } from '../../../types/cell';
import type { CellStore } from '../../../types/engine';
import type { HelperData } from '../../../types/helperData';
import type { ReducerProps } from '../../../types/reducer';
import { isWithinMinute } from '../builders/isRemovedEntry';
import { noteTimedEntries } from '../cellStore/timedEntries';
import { isLogTimeRow } from '../keys/cellKeys';

/**
 * Those that a timer may bring back, as it has gone or came late. Of time that counts the entry tells
 * by its hours: until it does, its 0 hours would look like a removal.
 */
const findEntriesToShowAgain = (
  { timersList: former }: HelperData,
  { timersList }: HelperData,
): string[] => {
  const ids = new Set(timersList.map(({ _id }) => _id));
  const known = new Set(former);
  return [
    ...former.filter(({ _id }) => !ids.has(_id)),
    ...timersList.filter((timer) => !known.has(timer) && isWithinMinute(timer)),
  ].flatMap(({ external_meta }) => external_meta?.id ?? []);
};

/**
 * Takes over what the builders look up. Log-time cells follow it: whether a task is offered depends on
 * its project and phase and on the user's rights, whether an entry without hours is shown on its timers.
 */
export const loadHelperData = (
  { bimaps, maps, cellHelpers }: Pick<ReducerProps, 'bimaps' | 'maps' | 'cellHelpers'>,
  cells: CellStore,
  data: HelperData,
): void => {
  const former = cells._helperData;
  cells._helperData = data;
  const { projects, phases, user, timersList } = data;
  const untimedKeys = new Set<CellKey>();
  if (former.timersList !== timersList) {
    noteTimedEntries(timersList);
    for (const id of findEntriesToShowAgain(former, data)) {
      for (const key of bimaps.loggedTime.getFwd(id)) untimedKeys.add(key);
    }
  }
  const areParentsSame = former.projects === projects && former.phases === phases;
  if (areParentsSame && former.user === user && untimedKeys.size === 0) return;

  const hasOtherParents = (key: CellKey) =>
    !areParentsSame &&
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
      (former.user !== user || untimedKeys.has(key) || hasOtherParents(key)),
  );
  if (changedKeys.length > 0) cellHelpers.buildCells(cells, changedKeys, { lazyProcessing: true });
};
