import { isSameId } from '../../../../../lib/acl/ids';
import type { CellStore, EngineProps } from '../../../../types/engine';
import type { EntityId, TaskEntity } from '../../../../types/entities';

type Search = { rootId: EntityId; loadedAt: number | undefined; ids: EntityId[] };

/**
 * Finds the tasks that share a first task. A company has too many tasks to look through them at each
 * step of a drag, so that is done once, and again after a load.
 */
export const createChainFinder = ({ bimaps, maps }: Pick<EngineProps, 'bimaps' | 'maps'>) => {
  let latest: Search | undefined;

  const search = (rootId: EntityId, loadedAt: number | undefined): Search => {
    const ids: EntityId[] = [];
    bimaps.task.forEachFwd((_keys, id) => {
      const { root_task_id } = maps.task[id] ?? {};
      if (root_task_id && isSameId(root_task_id, rootId)) ids.push(id);
    });
    return { rootId, loadedAt, ids };
  };

  return ({ _lastUpdatedInsightsSourceAt }: CellStore, rootId: EntityId): TaskEntity[] => {
    const isLatest = latest?.rootId === rootId && latest.loadedAt === _lastUpdatedInsightsSourceAt;
    if (!latest || !isLatest) latest = search(rootId, _lastUpdatedInsightsSourceAt);
    return latest.ids.flatMap((id) => maps.task[id] ?? []);
  };
};
