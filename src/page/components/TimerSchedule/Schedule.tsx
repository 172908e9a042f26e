import { useEffect, useRef } from 'react';
import { DragItem } from '@/common/components/Schedule/Cell/MainCell/Item/DragItem';
import { GlobalStyleOverrides } from '@/common/components/Schedule/styles/GlobalStyleOverrides';
import ContextMenu from '@/common/components/Schedule/util/ContextMenu';
import { useViewportSettersContext } from '@/common/components/Schedule/util/ViewportContext';
import { useScheduleDataFetcherQuillo } from '@/common/dunavo/Data/ScheduleDataFetcher';
import { useScheduleRows } from '@/common/dunavo/Data/useScheduleRows';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { now } from '@/common/dunavo/util/now';
import { getDunavoReduxData } from '@/common/selectors/dunavo';
import { TaskEditMode } from '@/libs/constants/tasks';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { noop } from '@/libs/utils/noop';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { ActiveTimerProvider } from '../../hooks/ActiveTimerProvider';
import { useTimerAppDispatchStrict, useTimerAppSelectorStrict } from '../../store/storeAccess';
import { TimerSingleDayView } from '../TimerSingleDayView';
import { ConnectionNotice } from './ConnectionNotice';
import { ScheduleContainer } from './ScheduleContainer';
import { useAddressFragment } from './useAddressFragment';
import { useCellsUpkeep } from './useCellsUpkeep';
import { useDaysInStep } from './useDaysInStep';
import { useEditMode } from './useEditMode';
import { useEmptyProjectsPrompt } from './useEmptyProjectsPrompt';
import type { HostDialogs } from './useHostDialogs';
import { useScheduleActions } from './useScheduleActions';
import { useServiceWatch } from './useServiceWatch';
import { useStoreTrigger } from './useStoreTrigger';

export type ScheduleProps = Partial<HostDialogs> & {
  /** Brings the lists of the company up to date. */
  reload: () => Promise<void>;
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

export const Schedule = ({ reload, ...dialogs }: ScheduleProps) => {
  const context = useScheduleContext();
  const { cells, changes } = context.cellsWrapper;
  const reduxData = useTimerAppSelectorStrict(getDunavoReduxData);
  const fetcher = useScheduleDataFetcherQuillo(useTimerAppDispatchStrict(), reduxData.schedule);
  const rows = useScheduleRows({
    fetcher,
    suvPersonId: context.singleUserView ? context.suvPersonId : null,
  });
  const schedule = useScheduleActions({ rows, reduxData, dialogs });
  const { actions, dragItem, actionMode, linkInfo, splitInfo, resizeInfo } = schedule;

  const { setRowsUpdatedAt } = useViewportSettersContext();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the time of these rows
  useEffect(() => setRowsUpdatedAt(now()), [rows, setRowsUpdatedAt]);

  useOwnRow(reduxData.user.people_id ?? null);
  useCellsUpkeep(fetcher.resetFetchedRanges);
  useDaysInStep(reload);
  useServiceWatch();
  useEditMode(schedule);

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
  useEmptyProjectsPrompt({
    isDayLoaded: cells._allLoaded,
    hasProjects: Object.keys(reduxData.projects).length > 0,
  });

  const [row] = rows;
  const arePeopleLoaded = useTimerAppSelectorStrict(({ people }) => people.loadState === 'LOADED');
  return (
    <ScheduleContainer
      id="schedule-container"
      $isDragging={Boolean(dragItem)}
      $isWaiting={!row && !arePeopleLoaded}
      className={joinClasses(
        context.singleUserView && !context.suvSingleDay && 'single-user-schedule',
        !!context.suvSingleDay && 'single-day-schedule',
        context.logMyTimeView && 'log-time-view',
        'timer-view',
        !!linkInfo && 'link-confirm-pending',
        !!dragItem && 'is-dragging',
        !!resizeInfo.current.item && 'is-resizing',
        (actionMode === TaskEditMode.LINK || context.viewType === 'projects') && 'show-link-lines',
      )}
    >
      <GlobalStyleOverrides />
      {dragItem && <DragItem actions={actions} dragItem={dragItem} />}
      <ConnectionNotice hasDay={Boolean(row) && cells._allLoaded} />
      {row && (
        <ActiveTimerProvider>
          <TimerSingleDayView
            cells={cells}
            reduxData={reduxData}
            actions={actions}
            row={row}
            rowMeta={context.rowMetas.get(row.id)}
          />
        </ActiveTimerProvider>
      )}
      <ContextMenu
        position={schedule.menuPosition}
        cornerWidth={schedule.cornerWidth}
        cornerHeight={schedule.cornerHeight}
        logTimeView={context.logTimeView}
        actionMode={actionMode}
        setActionMode={schedule.setActionMode}
        setPosition={schedule.setContextMenuPosition}
        hide={() => schedule.setContextMenuPosition(null)}
      />
    </ScheduleContainer>
  );
};
