import type { MouseEvent as ReactMouseEvent } from 'react';
import { handleLinkCancel } from '@/common/components/Schedule/actions/linkTasks';
import { isEmployedOn } from '@/common/dunavo/Data/useCells/calendar/isEmployedOn';
import type { PersonRow, ScheduleRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import type { RecordChange } from '@/common/dunavo/types/change';
import { generateId } from '@/common/lib/utils/generateId';
import { TaskEditMode } from '@/libs/constants/tasks';
import type { DateText } from '@/libs/types/dateText';
import { manageModal } from '@/page/modals/manageModal';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import type { ScheduleRequests } from '../ScheduleRequests';
import type { ItemRules } from './createItemRules';
import { createLockTest } from './createLockTest';
import type { SplitActions } from './createSplitActions';
import { getPointerDay } from './getPointerDay';
import { findProject, getRowPerson } from './rowRecords';

type Parts = {
  requests: ScheduleRequests;
  rules: Pick<ItemRules, 'isRowEditable'>;
  split: Pick<SplitActions, 'confirmSplitItem'>;
};

/** Asks whether somebody works on a day off after all. */
export const createNonWorkDayClick = (
  props: ScheduleActionsProps,
  { requests, rules, split }: Parts,
) => {
  const { actionMode, cells, dates, logTimeView, mousePositionRef, reduxData, rows } = props;
  const isLocked = createLockTest(reduxData);

  const logTime = ({ projectId, peopleId }: PersonRow, date: DateText) => {
    const project_id = projectId ?? reduxData.defaultDropdownProject.project_id;
    requests.showLogTimeModal({ entity: { date, project_id, people_id: peopleId } });
  };

  const schedule = (row: PersonRow, date: DateText) => {
    const id = generateId();
    const entity = { oneoff_id: id, date, people_id: row.peopleId };
    const workDay: RecordChange = { type: 'oneOff', id, entity, isCreate: true };
    const tentativeChanges = [workDay];
    // The day takes tasks until the form is saved or closed, or another day is asked for.
    cells._helpers.undoTentativeChanges();
    cells._helpers.loadTentativeChanges(tentativeChanges);
    props.dispatch({ type: 'REBUILD_ALL_CELLS' });
    requests.showAddTaskModal(getRowPerson(reduxData, row), {
      tentativeChanges,
      start_date: date,
      end_date: date,
      offWork: date,
      project: findProject(reduxData, row.projectId),
    });
  };

  const ask = ({ clientX, clientY }: MouseEvent | ReactMouseEvent, onSubmit: () => void) => {
    const message = `${logTimeView ? 'Log time' : 'Schedule'} on a non-work day?`;
    const settings = {
      submitColor: 'green',
      cancelColor: 'gray',
      submitLabel: 'Yes',
      textSize: 'big',
      newButtons: true,
      cell: { coords: { x: clientX, y: clientY } },
      onSubmit,
    };
    props.reduxDispatch(
      manageModal({
        visible: true,
        modalType: 'errorModal',
        useLegacy: true,
        modalSettings: { error: { message }, props: settings },
      }),
    );
  };

  const findPlace = (givenRow?: ScheduleRow, givenDate?: DateText | '') => {
    const position = mousePositionRef.current;
    if (givenDate || position.rowIdx === undefined) return { row: givenRow, date: givenDate };
    return { row: rows[position.rowIdx], date: getPointerDay(dates, position) };
  };

  return (
    event: MouseEvent | ReactMouseEvent,
    givenRow?: ScheduleRow,
    givenDate?: DateText | '',
  ): void => {
    const { row, date } = findPlace(givenRow, givenDate);
    if (!row || !date) return;
    const isPerson = row.type === 'person';
    if (isPerson && row.isLogTimeRow && isLocked(row, date)) return;
    if (actionMode === TaskEditMode.SPLIT) split.confirmSplitItem();
    else if (actionMode === TaskEditMode.LINK) handleLinkCancel(props);
    else if (isPerson && rules.isRowEditable(row) && isEmployedOn(row.data, date)) {
      ask(event, () => (logTimeView ? logTime : schedule)(row, date));
    }
  };
};
