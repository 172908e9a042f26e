import type { DateText } from '@/libs/types/dateText';
import { isSameId } from '../../../../../lib/acl/ids';
import type { CellItem } from '../../../../types/cell';
import type { EngineProps } from '../../../../types/engine';
import type { EntityId } from '../../../../types/entities';
import { setEntityMeta } from '../../cellStore/entityMeta';
import { listIds } from '../../load/storeRecords';

type Records = Pick<EngineProps, 'maps' | 'bimaps'>;
type Bounds = { starts: DateText[]; ends: DateText[] };

/** First and last days of all that is planned in the phase. */
const getContents = ({ maps, bimaps }: Records, phaseId: EntityId): Bounds => {
  const isInside = ({ phase_id }: { phase_id?: EntityId | null }) => isSameId(phase_id, phaseId);
  const tasks = listIds(maps.task).flatMap((id) => {
    const task = maps.task[id];
    if (!task || !isInside(task)) return [];
    // Its repetitions are known once it has found its cells.
    bimaps.task.getFwd(id);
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

type PhaseItem = Pick<CellItem, 'entityId'>;

/** Keeps the phase's last day from coming before that of its tasks and milestones. */
export const setMinEndDate = (records: Records, { entityId = '' }: PhaseItem): void => {
  const phase = records.maps.phase[entityId];
  if (phase)
    setEntityMeta(phase, 'min_end_date', getContents(records, entityId).ends.sort().at(-1));
};

/** Keeps the phase's first day from coming after that of its tasks and milestones. */
export const setMaxStartDate = (records: Records, { entityId = '' }: PhaseItem): void => {
  const phase = records.maps.phase[entityId];
  if (phase)
    setEntityMeta(phase, 'max_start_date', getContents(records, entityId).starts.sort()[0]);
};
