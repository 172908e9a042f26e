import type { CellItem } from '@/common/dunavo/types/cell';
import type { CellStore } from '@/common/dunavo/types/engine';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import type { ScheduleReduxData } from '../ScheduleActionsProps';
import type { EditedItem } from '../ScheduleRequests';
import { findProject } from './rowRecords';

/** The id of the person in whose row the item stands. */
export const getClickedPersonId = ({ rowId }: CellItem): string | undefined => rowId?.split('-')[1];

/** What a click hands to the form of a task, a time off or a status. */
export const getEditedItem = (
  item: CellItem,
  {
    cells,
    logTimeView,
    reduxData,
  }: { cells: CellStore; logTimeView: boolean; reduxData: ScheduleReduxData },
): EditedItem => {
  const { people_id, ...entity }: ScheduleEntity = item.entity;
  const { start_date = '', end_date, repeat_state } = entity;
  const isTimeoff = item.type === 'timeoff';
  const isStatus = item.type === 'status';
  return {
    ...entity,
    ...(isStatus ? { people_ids: [people_id] } : people_id !== undefined && { people_id }),
    ...(!isStatus && !isTimeoff && { project: findProject(reduxData, entity.project_id) }),
    isTimeoff,
    isStatus,
    forceReadOnly: logTimeView,
    clickedOnPersonId: getClickedPersonId(item),
    offWork:
      !logTimeView &&
      !repeat_state &&
      start_date === end_date &&
      cells._helpers.isOneOffDay(item.cellKey, start_date),
  };
};
