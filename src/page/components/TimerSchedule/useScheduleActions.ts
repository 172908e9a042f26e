import { useMemo, useReducer, useRef, useState } from 'react';
import { type To, useNavigate } from 'react-router';
import type { DragItemRecord, LinkInfo } from '@/common/components/Schedule/types/ScheduleActions';
import type { ContextMenuPosition } from '@/common/components/Schedule/util/ContextMenu';
import { useAutoscroller } from '@/common/components/Schedule/Window/useAutoscroller';
import type { RowsPositionManager } from '@/common/components/Schedule/Window/useRowsPositionManager';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { useSameRecord } from '@/common/dunavo/util/useSameRecord';
import useContainerSize from '@/common/lib/useContainerSize';
import { getPeopleMapRaw } from '@/common/selectors/people/peopleSlice';
import { useAppDispatchStrict, useAppSelectorStrict } from '@/common/store';
import { TaskEditMode } from '@/libs/constants/tasks';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { useSnackbar } from '@/ui/deprecated/Snackbar/useSnackbar';
import type {
  DragInfo,
  MousePosition,
  PersonCardDragInfo,
  ResizeInfo,
  SelectedItems,
  SplitInfo,
} from './actions/GestureRecords';
import { createLimitDialogs } from './actions/limitDialogs';
import { createNonScheduleActions } from './actions/nonScheduleActions';
import type { ScheduleActionsProps, ScheduleReduxData } from './actions/ScheduleActionsProps';
import { createScheduleActions } from './actions/scheduleActions';
import { useGesturesInStep } from './useGesturesInStep';
import { type HostDialogs, useHostDialogs } from './useHostDialogs';
import { useLiveRecord } from './useLiveRecord';
import type { ShownRange } from './useRangeFetch';

/** The records outlive every rebuild of the actions. */
const useGestures = () => ({
  mousePositionRef: useRef<MousePosition>({}),
  dragInfo: useRef<DragInfo>({}),
  resizeInfo: useRef<ResizeInfo>({}),
  splitInfo: useRef<SplitInfo>({}),
  personCardDragInfo: useRef<PersonCardDragInfo>(null),
  disableTooltips: useRef(false),
  visibleRangeRef: useRef<ShownRange>(null),
  boundsHelperRef: useRef<RowsPositionManager>(null),
  draggedRowGroupRef: useRef<HTMLDivElement>(null),
});

/** What the actions' answers depend on; entries and timers change all the time. */
const getGrounds = (reduxData: ScheduleReduxData) => ({
  user: reduxData.user,
  projects: reduxData.projects,
  phases: reduxData.phases,
  lockPeriodDates: reduxData.loggedTimeLockPeriodDates,
  filters: reduxData.filters,
  filteredEntities: reduxData.filters.length > 0 && reduxData.filteredEntities,
});

type Inputs = Pick<
  ScheduleActionsProps,
  'rows' | 'reduxData' | 'animations' | 'setDraggedRowId'
> & {
  dialogs: Partial<HostDialogs>;
};

/** Edit modes and gestures of the schedule, and the actions that its items call. */
export const useScheduleActions = ({ reduxData, dialogs, ...host }: Inputs) => {
  const context = useScheduleContext();
  const gestures = useGestures();
  const [dragItem, setDragItem] = useState<DragItemRecord | null>();
  const [selectedItems, setSelectedItems] = useState<SelectedItems>({});
  const [menuPosition, setContextMenuPosition] = useState<ContextMenuPosition | null>(null);
  const [actionMode, setActionMode] = useState<TaskEditMode>(TaskEditMode.ADD_EDIT);
  const [linkInfo, setLinkInfo] = useState<LinkInfo>(null);

  const navigate = useNavigate();
  const push = useCallbackRef((location: To) => navigate(location));
  const history = useMemo(() => ({ push }), [push]);
  const { showSnackbar, closeSnackbar } = useSnackbar();

  const [, forceUpdate] = useReducer((count: number) => count + 1, 0);
  const [width, height, containerY, containerX] = useContainerSize(context.scrollWrapperRef);
  const [cornerWidth, cornerHeight] = useContainerSize(context.cornerRef);

  const inputs = useSameRecord({
    ...host,
    ...gestures,
    ...useHostDialogs(dialogs),
    history,
    showSnackbar,
    closeSnackbar,
    forceUpdate,
    height,
    cornerWidth,
    cornerHeight,
    autoscroller: useAutoscroller({ cornerWidth }),
    reduxData: useLiveRecord(reduxData),
    reduxDispatch: useAppDispatchStrict(),
    cells: context.cellsWrapper.cells,
    dispatch: context.cellsWrapper.dispatch,
    dates: context.dates,
    dayWidth: context.dayWidth,
    hourHeight: context.hourHeight,
    numDays: context.numDays,
    viewType: context.viewType,
    scrollWrapperRef: context.scrollWrapperRef,
    baseColOffset: context.baseColOffset,
    setBaseColOffset: context.setBaseColOffset,
    numCols: context.numCols,
    setNumCols: context.setNumCols,
    setFetchDataEnabled: context.setFetchDataEnabled,
    suvSingleDay: context.suvSingleDay,
    logTimeView: context.logTimeView,
    suvPersonId: context.suvPersonId,
    setSuvPersonId: context.setSuvPersonId,
    setTimeRange: context.setTimeRange,
    setDragItem,
    selectedItems,
    setSelectedItems,
    setContextMenuPosition,
    actionMode,
    setActionMode,
    linkInfo,
    setLinkInfo,
  });
  const grounds = useSameRecord({
    ...getGrounds(reduxData),
    people: useAppSelectorStrict(getPeopleMapRaw),
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: other answers, other actions
  const actions = useMemo(() => {
    const requests = {
      ...createNonScheduleActions(inputs),
      ...createLimitDialogs(inputs.confirm),
    };
    return { ...requests, ...createScheduleActions(inputs, requests) };
  }, [inputs, grounds]);
  useGesturesInStep(actions);

  return {
    actions,
    dragItem,
    menuPosition,
    ...inputs,
    containerWidth: width + containerX,
    containerY,
  };
};
