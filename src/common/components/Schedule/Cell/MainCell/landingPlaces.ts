import type { CellItem, CellItemOf } from '@/common/dunavo/types/cell';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { isSameId } from '@/common/lib/acl/ids';
import type { CellProps, ViewProps } from './ItemProps';

type Row = CellProps['row'];
type LandingEntity = ScheduleEntity & { projectViewProjectId?: number };

/** The project under which a person's row stands. */
const getProjectAbove = (row: Row) => (row?.type === 'person' ? row.projectId : undefined);

/** A person's rows under all projects share their cells; a selection belongs to one of them. */
export const isSelectedInRow = ({ entity }: CellItemOf<'selection'>, row: Row): boolean => {
  const projectId = getProjectAbove(row);
  return !projectId || isSameId(entity.projectViewProjectId, projectId);
};

/** Whether the row shows a dragged item as the place where it would land. */
export const isLandingInRow = (
  item: CellItem,
  row: Row,
  viewType: ViewProps['viewType'],
): boolean => {
  if (viewType === 'people' || item.type === 'timeRange') return true;
  if (viewType !== 'projects') return false;
  const { project_id, projectViewProjectId }: LandingEntity = item.entity;
  return (
    row?.type === 'project' || isSameId(getProjectAbove(row), project_id || projectViewProjectId)
  );
};
