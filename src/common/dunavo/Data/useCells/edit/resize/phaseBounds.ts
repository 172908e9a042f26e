import type { DateText } from '@/libs/types/dateText';
import { isSameId } from '../../../../../lib/acl/ids';
import type { CellItem } from '../../../../types/cell';
import type { EngineProps } from '../../../../types/engine';
import type { EntityId, EntityMaps } from '../../../../types/entities';
import { setEntityMeta } from '../../cellStore/entityMeta';
import { listIds } from '../../load/storeRecords';

type Bimaps = EngineProps['bimaps'];
type Bounds = { starts: DateText[]; ends: DateText[] };

/** First and last days of all that is planned in the phase. */
const getContents = (maps: EntityMaps, phaseId: EntityId, bimaps?: Bimaps): Bounds => {
  const isInside = ({ phase_id }: { phase_id?: EntityId | null }) => isSameId(phase_id, phaseId);
  const tasks = listIds(maps.task).flatMap((id) => {
    const task = maps.task[id];
    if (!task || !isInside(task)) return [];
    // Its repetitions are known once it has found its cells.
    bimaps?.task.getFwd(id);
    return task;
  });
  const milestones = Object.values(maps.milestone).filter(isInside);
  return {
    starts: [
      ...tasks.map(({ start_date }) => start_date),
      ...milestones.map(({ start_date, date }) => start_date || date),
    ],
    ends: [
      ...tasks.map(
        ({ repeatInstances, end_date }) => repeatInstances?.at(-1)?.end_date ?? end_date,
      ),
      ...milestones.map(({ end_date, start_date, date }) => end_date || start_date || date),
    ],
  };
};

type SetBound = (maps: EntityMaps, item: Pick<CellItem, 'entityId'>, bimaps?: Bimaps) => void;

/** Keeps the phase's last day from coming before that of its tasks and milestones. */
export const setMinEndDate: SetBound = (maps, { entityId = '' }, bimaps) => {
  const phase = maps.phase[entityId];
  if (!phase) return;
  const { ends } = getContents(maps, entityId, bimaps);
  setEntityMeta(phase, 'min_end_date', ends.sort().at(-1));
};

/** Keeps the phase's first day from coming after that of its tasks and milestones. */
export const setMaxStartDate: SetBound = (maps, { entityId = '' }, bimaps) => {
  const phase = maps.phase[entityId];
  if (!phase) return;
  const { starts } = getContents(maps, entityId, bimaps);
  setEntityMeta(phase, 'max_start_date', starts.sort()[0]);
};
