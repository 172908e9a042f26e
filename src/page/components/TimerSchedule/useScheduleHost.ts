import { useEffect, useRef, useState } from 'react';
import { useViewportSettersContext } from '@/common/components/Schedule/util/ViewportContext';
import { useScheduleDataFetcherQuillo } from '@/common/dunavo/Data/ScheduleDataFetcher/useScheduleDataFetcherQuillo';
import { useScheduleRows } from '@/common/dunavo/Data/useScheduleRows';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { now } from '@/common/dunavo/util/now';
import { getScheduleData } from '@/common/search/selectors/scheduleData';
import { TaskEditMode } from '@/libs/constants/tasks';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { noop } from '@/libs/utils/noop';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { useOwnPersonId } from '../../hooks/useOwnPersonId';
import { useTimerAppDispatchStrict, useTimerAppSelectorStrict } from '../../store/storeAccess';
import { useAddressFragment } from './useAddressFragment';
import { useCellsUpkeep } from './useCellsUpkeep';
import { useEditMode } from './useEditMode';
import { useEmptyProjectsPrompt } from './useEmptyProjectsPrompt';
import type { HostDialogs } from './useHostDialogs';
import { useMidnightAndWaking } from './useMidnightAndWaking';
import { useScheduleActions } from './useScheduleActions';
import { useScrollResets } from './useScrollResets';
import { useStoreTrigger } from './useStoreTrigger';

const NO_ANIMATIONS = { enable: noop, disable: noop };

export type ScheduleHostProps = Partial<HostDialogs> & {
  /** Brings the lists of the company up to date. */
  reload: () => Promise<void>;
  /** The switch of the rows' gliding, where they are drawn; always the same one. */
  animations?: typeof NO_ANIMATIONS;
  /** Projects with their people under them; without it, none. */
  expandedProjectIds?: Readonly<Record<number, boolean>>;
};

/** Shows the signed-in person's row, and nobody's once the schedule is gone. */
const useOwnRow = (ownId: number | null) => {
  const { singleUserView, setSuvPersonId } = useScheduleContext();
  const lastOwnId = useRef<number | null>(undefined);

  useEffect(() => {
    if (!singleUserView || ownId === lastOwnId.current) return;
    lastOwnId.current = ownId;
    setSuvPersonId(ownId);
  }, [singleUserView, ownId, setSuvPersonId]);

  const forget = useCallbackRef(() => setSuvPersonId(null));
  useEffect(() => () => forget(), [forget]);
};

type ScheduleControls = ReturnType<typeof useScheduleActions>;

/** The classes of the container, which tell the items inside which view they are in. */
const useViewClasses = ({ actionMode, linkInfo, dragItem, resizeInfo }: ScheduleControls) => {
  const { singleUserView, suvSingleDay, logMyTimeView, viewType } = useScheduleContext();
  return joinClasses(
    singleUserView && !suvSingleDay && 'single-user-schedule',
    !!suvSingleDay && 'single-day-schedule',
    logMyTimeView && 'log-time-view',
    !!linkInfo && 'link-confirm-pending',
    !!dragItem && 'is-dragging',
    !!resizeInfo.current.item && 'is-resizing',
    (actionMode === TaskEditMode.LINK || viewType === 'projects') && 'show-link-lines',
  );
};

/**
 * All that a schedule does, whatever draws it: it loads what is on show, keeps the cells up to date,
 * saves the edits, and gives the actions that the items call.
 */
export const useScheduleHost = ({
  reload,
  animations = NO_ANIMATIONS,
  expandedProjectIds,
  ...dialogs
}: ScheduleHostProps) => {
  const { cellsWrapper, singleUserView, suvPersonId } = useScheduleContext();
  const { cells, changes } = cellsWrapper;
  const reduxData = useTimerAppSelectorStrict(getScheduleData);
  const fetcher = useScheduleDataFetcherQuillo(useTimerAppDispatchStrict(), reduxData.schedule);
  const [draggedRowId, setDraggedRowId] = useState<string | null>(null);
  const rows = useScheduleRows({
    fetcher,
    draggedRowId,
    animations,
    expandedProjectIds,
    suvPersonId: singleUserView ? suvPersonId : null,
  });
  const controls = useScheduleActions({ rows, reduxData, dialogs, animations, setDraggedRowId });
  const { actions, splitInfo } = controls;

  const { setRowsUpdatedAt } = useViewportSettersContext();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the time of these rows
  useEffect(() => setRowsUpdatedAt(now()), [rows, setRowsUpdatedAt]);

  useOwnRow(useOwnPersonId());
  useCellsUpkeep(fetcher.resetFetchedRanges);
  useMidnightAndWaking(reload);
  useEditMode(controls);

  useEffect(() => {
    if (changes.length === 0) return;
    // Out of this very list, so that nothing is saved twice.
    const taken = changes.splice(0);
    splitInfo.current = {};
    // Whoever saves them tells the user.
    actions.persistChanges(taken).catch(noop);
  }, [changes, actions, splitInfo]);

  const isReady = cells._allLoaded && fetcher.hasFetchedRange;
  useStoreTrigger(isReady, actions, reduxData);
  useAddressFragment(isReady, actions);
  useScrollResets(actions);
  useEmptyProjectsPrompt({
    isDayLoaded: cells._allLoaded,
    hasProjects: Object.keys(reduxData.projects).length > 0,
  });

  const viewClasses = useViewClasses(controls);
  return { ...controls, reduxData, fetcher, draggedRowId, viewClasses };
};

export type ScheduleHost = ReturnType<typeof useScheduleHost>;
