import type { ScheduleStore } from '@/common/dunavo/testing/renderSchedule';
import type { CellsWrapper } from '@/common/dunavo/types/reducer';
import { getDunavoReduxData } from '@/common/selectors/dunavo';
import { TaskEditMode } from '@/libs/constants/tasks';
import type { DatesManager } from '@/libs/dates/DatesManager';
import { noop } from '@/libs/utils/noop';
import type { ConfirmRequest } from '../DialogRequests';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import type { ScheduleRequests } from '../ScheduleRequests';

type Schedule = {
  store: ScheduleStore;
  cellsWrapper: Pick<CellsWrapper, 'cells' | 'dispatch'>;
  dates: DatesManager;
};

/** What the host gives to its actions, with a list of all that they ask of it. */
export const createActionsProps = (
  { store, cellsWrapper, dates }: Schedule,
  fields: Partial<ScheduleActionsProps> = {},
) => {
  const dialogs: ConfirmRequest[] = [];
  const asked: [name: string, ...args: unknown[]][] = [];
  const ask =
    (name: string) =>
    (...args: unknown[]) => {
      asked.push([name, ...args]);
    };

  const requests: ScheduleRequests = {
    showLogTimeModal: ask('showLogTimeModal'),
    showEditTaskModal: ask('showEditTaskModal'),
    showAddTaskModal: ask('showAddTaskModal'),
    showAddTimeoffModal: ask('showAddTimeoffModal'),
    showEditMilestoneModal: ask('showEditMilestoneModal'),
    showEditPhaseModal: ask('showEditPhaseModal'),
    showSingleDaySplitModal: ask('showSingleDaySplitModal'),
    showPersonModal: ask('showPersonModal'),
    showOverScheduledModal: ask('showOverScheduledModal'),
    showFullDayTimeoffOverlapModal: ask('showFullDayTimeoffOverlapModal'),
    showDurationLimitModal: ask('showDurationLimitModal'),
    showRepeatOverlapModal: ask('showRepeatOverlapModal'),
    updatePersonCustomPosition: async (...args) => ask('updatePersonCustomPosition')(...args),
    showLoader: ask('showLoader'),
    hideLoader: ask('hideLoader'),
    tellOfLoss: ask('tellOfLoss'),
  };

  const props: ScheduleActionsProps = {
    rows: [],
    cells: cellsWrapper.cells,
    dispatch: cellsWrapper.dispatch,
    dates,
    reduxData: getDunavoReduxData(store.getState()),
    reduxDispatch: store.dispatch,
    confirm: (request) => dialogs.push(request),

    mousePositionRef: { current: {} },
    dragInfo: { current: {} },
    resizeInfo: { current: {} },
    splitInfo: { current: {} },
    personCardDragInfo: { current: null },
    disableTooltips: { current: false },
    visibleRangeRef: { current: null },
    boundsHelperRef: { current: null },
    draggedRowGroupRef: { current: null },
    scrollWrapperRef: { current: null },

    actionMode: TaskEditMode.ADD_EDIT,
    setActionMode: ask('setActionMode'),
    selectedItems: {},
    setSelectedItems: ask('setSelectedItems'),
    linkInfo: null,
    setLinkInfo: ask('setLinkInfo'),
    setDragItem: noop,
    setContextMenuPosition: ask('setContextMenuPosition'),

    animations: { enable: noop, disable: noop },
    autoscroller: {
      enable: noop,
      disable: noop,
      enableHorizontal: noop,
      disableHorizontal: noop,
      enableVertical: noop,
      disableVertical: noop,
    },
    cornerWidth: 0,
    cornerHeight: 0,
    height: 600,
    dayWidth: 90,
    hourHeight: 64,
    numDays: 7,
    viewType: 'people',
    baseColOffset: 700,
    setBaseColOffset: ask('setBaseColOffset'),
    numCols: 100,
    setNumCols: ask('setNumCols'),
    setFetchDataEnabled: ask('setFetchDataEnabled'),
    setDraggedRowId: noop,
    forceUpdate: noop,

    suvSingleDay: null,
    logTimeView: false,
    suvPersonId: null,
    setSuvPersonId: ask('setSuvPersonId'),
    setTimeRange: ask('setTimeRange'),
    ...fields,
  };
  return { props, requests, dialogs, asked };
};
