import { handleLinkCancel } from '@/common/components/Schedule/actions/linkTasks';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { RowId } from '@/common/dunavo/types/cell';
import { TaskEditMode } from '@/libs/constants/tasks';
import { getTimeRangeCacheValue } from '@/libs/timeRange/storedTimeRange';
import type { DateText } from '@/libs/types/dateText';
import type { CreationSelection } from '../GestureRecords';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import type { AddMilestone } from './createAddMilestone';
import type { ItemRules } from './createItemRules';
import type { RequestNewItem } from './createRequestNewItem';
import type { SplitActions } from './createSplitActions';
import type { TimeRangeActions } from './createTimeRangeActions';
import { getPointerDay } from './getPointerDay';

type Parts = {
  rules: Pick<ItemRules, 'isRowEditable'>;
  split: Pick<SplitActions, 'confirmSplitItem'>;
  timeRange: Pick<TimeRangeActions, 'onTimeRangeChange'>;
  requestNewItem: RequestNewItem;
  addMilestoneOn: AddMilestone;
};

/** What the release of the button asks for. */
type Finish = (selection: CreationSelection, event: MouseEvent) => void;

/** In px: a press on the header row that moves no further asks for a milestone. */
const MILESTONE_DISTANCE = 10;

const getRowFields = (row: ScheduleRow): Partial<CreationSelection> =>
  row.type === 'person'
    ? { people_id: row.peopleId, projectViewProjectId: row.projectId }
    : { project_id: row.data.project_id, isProjectRow: true };

/** Presses on empty cells and on the header row, which draw out a range of days. */
export const createCellPress = (props: ScheduleActionsProps, parts: Parts) => {
  const { actionMode, autoscroller, dates, dispatch, dragInfo, mousePositionRef, rows } = props;

  /** Holds the selection until the button is released, wherever the pointer is by then. */
  const begin = (entity: CreationSelection, rowId: RowId | 0, finish: Finish) => {
    const upHandler = (event: MouseEvent) => {
      const selection = dragInfo.current.entity;
      try {
        if (selection) finish(selection, event);
      } finally {
        autoscroller.disableHorizontal();
        dispatch({ type: 'REMOVE_SELECTION' });
        dragInfo.current = {};
      }
    };
    const startMousePosition = mousePositionRef.current;
    dragInfo.current = { isCreating: true, startMousePosition, entity, rowId, upHandler };
    autoscroller.enableHorizontal();
    dispatch({ type: 'SET_SELECTION', entity, rowId });
    window.addEventListener('mouseup', upHandler, { once: true });
  };

  const getSpan = (start: DateText, current: DateText) => ({
    start_date: dates.min(start, current),
    end_date: dates.max(start, current),
  });

  const beginNewItem = () => {
    const row = rows[mousePositionRef.current.rowIdx ?? -1];
    const day = getPointerDay(dates, mousePositionRef.current);
    if (!row || !day || !parts.rules.isRowEditable(row)) return;
    const selection = { ...getRowFields(row), start_date: day, end_date: day };
    begin(selection, row.id, parts.requestNewItem);
  };

  const finishTimeRange: Finish = ({ start_date, end_date }, event) => {
    const { startMousePosition = {}, endMousePosition = startMousePosition } = dragInfo.current;
    const distance = Math.abs(Number(endMousePosition.rawX) - Number(startMousePosition.rawX));
    if (distance > MILESTONE_DISTANCE) {
      const range = { time_range_id: 1, range_mode: 'custom', start_date, end_date } as const;
      parts.timeRange.onTimeRangeChange(getTimeRangeCacheValue(props.reduxData.user), range);
    } else {
      parts.addMilestoneOn(getPointerDay(dates, startMousePosition), event);
    }
  };

  return {
    onCellMouseDown: (): void => {
      if (actionMode === TaskEditMode.SPLIT) parts.split.confirmSplitItem();
      else if (actionMode === TaskEditMode.LINK) handleLinkCancel(props);
      else beginNewItem();
    },

    onTimeRangeCellMouseDown: (): void => {
      const day = getPointerDay(dates, mousePositionRef.current);
      if (!day) return;
      const selection = { start_date: day, end_date: day, time_range_id: 1, range_mode: 'custom' };
      begin(selection, 0, finishTimeRange);
    },

    /** For each move of the pointer while the button is held. */
    onCellDrag: (): void => {
      const { entity, rowId = 0, startMousePosition = {}, endMousePosition } = dragInfo.current;
      const position = mousePositionRef.current;
      if (!entity || position === (endMousePosition ?? startMousePosition)) return;
      dragInfo.current.endMousePosition = position;
      const start = getPointerDay(dates, startMousePosition);
      const current = getPointerDay(dates, position);
      if (!start || !current) return;
      // One entry of logged time is made at a time.
      const isOneDay = props.logTimeView && !entity.time_range_id;
      const selection = { ...entity, ...getSpan(isOneDay ? current : start, current) };
      dragInfo.current.entity = selection;
      dispatch({ type: 'SET_SELECTION', entity: selection, rowId });
    },
  };
};
