import type { DraggedItem } from '@/common/components/Schedule/types/ScheduleActions';
import { getLogTimeRowId, getPersonRowId } from '@/common/dunavo/Data/useCells/keys/cellKeys';
import type { PersonRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { isSameId } from '@/common/lib/acl/ids';
import parse from '@/common/lib/parse';
import type { DateText } from '@/libs/types/dateText';
import type { DragInfoItem } from '../GestureRecords';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import { loadDragged, toDragInfoItem } from './dragInfoItems';
import { duplicateItem } from './duplicateItem';
import { findProject, getRowPerson } from './rowRecords';

/** In px, at the window's right edge. */
const SIDEBAR_WIDTH = 390;

const isInSidebar = ({ isSidebarItem, hasLeftSidebar }: DragInfoItem): boolean =>
  Boolean(isSidebarItem) && !hasLeftSidebar;

/** Items that come from a list beside the grid, as copies that are stored once they are dropped. */
export const createSidebarDrag = (props: ScheduleActionsProps) => {
  const { cells, dates, logTimeView, mousePositionRef, reduxData, rows, viewType } = props;

  const findRowIdx = ({ restrictToPersonId }: DraggedItem): number => {
    if (!restrictToPersonId) return mousePositionRef.current.rowIdx ?? -1;
    const rowId = (logTimeView ? getLogTimeRowId : getPersonRowId)(restrictToPersonId);
    return rows.findIndex(({ id }) => id === rowId);
  };

  const setHours = (record: DragInfoItem, row: PersonRow) => {
    const { start_date, end_date, project_id, hours } = record.entity;
    const project: unknown = findProject(reduxData, project_id);
    const options = { start_date, end_date: end_date ?? undefined, project };
    const person = getRowPerson(reduxData, row);
    record.h = hours ?? parse.getTaskModel(person, reduxData.user, options).hours_pd;
    record.entity.hours = record.h;
  };

  return {
    /** Nothing where the item can't be dropped. */
    take: (item: DraggedItem, day: DateText) => {
      const rowIdx = findRowIdx(item);
      const row = rows[rowIdx];
      const { project_id }: ScheduleEntity = item.entity;
      if (row?.type !== 'person') return undefined;
      if (viewType === 'projects' && !isSameId(row.projectId, project_id)) return undefined;

      const length = item.days ?? 1;
      const end_date = dates.addDays(day, length - 1);
      const record: DragInfoItem = {
        ...toDragInfoItem(duplicateItem(item), row),
        rowId: row.id,
        isSidebarItem: true,
        baseValues: { length, start_date: day, end_date },
      };
      // Unlike one of the grid, it may come to any week, and is logged on its own day, too.
      if (record.type === 'loggedTime') record.entity.isSidebarItem = true;
      return { rowIdx, record };
    },

    isInSidebar,

    /** Whether the records are in the grid, where they come once the pointer is clear of the list. */
    enterGrid: (records: readonly DragInfoItem[], pointerX: number): boolean => {
      const entering = records.filter(isInSidebar);
      if (entering.length === 0) return true;
      if (pointerX >= window.innerWidth - SIDEBAR_WIDTH) return false;
      for (const record of entering) record.hasLeftSidebar = true;
      loadDragged(cells, entering);
      return true;
    },

    /** Gives the dropped record what depends on its new row. */
    settle: (record: DragInfoItem, rowIdx = -1): void => {
      const row = rows[rowIdx];
      if (row?.type !== 'person') return;
      if (logTimeView) record.entity.people_id = row.peopleId;
      else setHours(record, row);
    },
  };
};
