import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { ActiveTimerProvider } from '../../hooks/ActiveTimerProvider';
import { useTimerAppSelectorStrict } from '../../store/storeAccess';
import { TimerSingleDayView } from '../TimerSingleDayView';
import { ConnectionNotice } from './ConnectionNotice';
import { nobodysRow } from './nobodysRow';
import { ScheduleContainer } from './ScheduleContainer';
import { ScheduleLayers } from './ScheduleLayers';
import { type ScheduleHost, type ScheduleHostProps, useScheduleHost } from './useScheduleHost';
import { type GridCells, useScheduleWindow } from './useScheduleWindow';
import { useServiceWatch } from './useServiceWatch';

const NO_CELLS: GridCells = { main: () => null, top: () => null };

/** Measures the rows as a grid would; the timer shows none. */
const UnseenGrid = ({ host }: { host: ScheduleHost }) => {
  useScheduleWindow(host, NO_CELLS);
  return null;
};

export const Schedule = (props: ScheduleHostProps) => {
  const host = useScheduleHost(props);
  useServiceWatch();
  const { cellsWrapper, rowMetas } = useScheduleContext();
  const { cells } = cellsWrapper;
  // Those that are there stay while they are loaded again.
  const arePeopleLoaded = useTimerAppSelectorStrict(
    ({ people: { people, loadState } }) => loadState === 'LOADED' || Object.keys(people).length > 0,
  );

  const [row = arePeopleLoaded ? nobodysRow : undefined] = host.rows;
  return (
    <ScheduleContainer
      id="schedule-container"
      $isDragging={Boolean(host.dragItem)}
      $isWaiting={!row}
      className={joinClasses(host.viewClasses, 'timer-view')}
    >
      <UnseenGrid host={host} />
      <ScheduleLayers host={host}>
        <ConnectionNotice hasDay={Boolean(row) && cells._allLoaded} />
        {row && (
          <ActiveTimerProvider>
            <TimerSingleDayView
              cells={cells}
              reduxData={host.reduxData}
              actions={host.actions}
              row={row}
              rowMeta={rowMetas.get(row.id)}
            />
          </ActiveTimerProvider>
        )}
      </ScheduleLayers>
    </ScheduleContainer>
  );
};
