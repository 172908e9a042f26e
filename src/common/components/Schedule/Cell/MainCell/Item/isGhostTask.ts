import { getEntityMeta } from '@/common/dunavo/Data/useCells/cellStore/entityMeta';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import {
  type FilteredEntities,
  matchFilteredEntity,
} from '@/common/search/helpers/matchFilteredEntity';

type Filtering = {
  /** The active ones. */
  filters: readonly unknown[];
  /** Read only with filters: whoever has read them is drawn anew whenever any record changes. */
  filteredEntities: FilteredEntities;
};

type RecordOfProject = { project_id?: number | string | null };

const belongsToOtherProject = (row: ScheduleRow | undefined, { project_id }: RecordOfProject) => {
  const projectId = row && 'projectId' in row ? row.projectId : undefined;
  return Boolean(projectId) && String(projectId) !== String(project_id);
};

/** Whether a task or time off belongs to another project than its row, or is filtered out. */
export const isGhostTask = (
  row: ScheduleRow | undefined,
  { type, entity, entityId }: CellItemOf<'task'> | CellItemOf<'timeoff'>,
  filtering: Filtering,
): boolean => {
  if (type !== 'timeoff' && belongsToOtherProject(row, entity)) return true;
  // What the user is just making stays in sight.
  if (getEntityMeta(entity, 'temporaryId') || !filtering.filters.length) return false;
  return !matchFilteredEntity(filtering.filteredEntities, type, entityId);
};

/** The same for logged time and for the tasks that are offered for logging. */
export const isLoggedItemGhostTask = (
  { type, entity, entityId, isTaskReference }: CellItemOf<'loggedTime'>,
  row: ScheduleRow | undefined,
  filtering: Filtering,
): boolean => {
  if (belongsToOtherProject(row, entity)) return true;
  if (!filtering.filters.length) return false;
  return isTaskReference
    ? !matchFilteredEntity(filtering.filteredEntities, 'task', entity.task_id ?? null)
    : !matchFilteredEntity(filtering.filteredEntities, type, entityId);
};
