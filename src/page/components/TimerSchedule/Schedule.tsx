import { useState } from 'react';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { ActiveTimerProvider } from '../../hooks/ActiveTimerProvider';
import { useIsConnectionLost } from '../../lib/connection';
import { useIsWeekLoaded, WeekLoadedContext } from '../../lib/missingLoads';
import { TimerSingleDayView } from '../TimerSingleDayView';
import { ConnectionNotice, useIsPartRefused } from './ConnectionNotice';
import { nobodysRow } from './nobodysRow';
import { ScheduleContainer } from './ScheduleContainer';
import { ScheduleLayers } from './ScheduleLayers';
import { type ScheduleHostProps, useScheduleHost } from './useScheduleHost';
import { useServiceWatch } from './useServiceWatch';

export const Schedule = (props: ScheduleHostProps) => {
  const host = useScheduleHost(props);
  useServiceWatch();
  const schedule = useScheduleContext();
  const { cellsWrapper, rowMetas, dates, suvPersonId, suvWeek } = schedule;
  const { cells } = cellsWrapper;
  const [row = nobodysRow] = host.rows;
  const isWeekLoaded =
    useIsWeekLoaded(suvPersonId, dates.fromNum(7 * suvWeek)) || !schedule.logMyTimeView;

  // A list that the service refuses keeps nobody from the others, nor from the menu, once that is certain.
  const isIncomplete = useIsPartRefused();
  const isLost = useIsConnectionLost();
  const isReady = cells._allLoaded || (isIncomplete && !isLost);
  const [hasDay, setHasDay] = useState(isReady);
  if (isReady && !hasDay) setHasDay(true);
  return (
    <ScheduleContainer
      id="schedule-container"
      $isDragging={Boolean(host.dragItem)}
      className={joinClasses(host.viewClasses, 'timer-view')}
    >
      <ScheduleLayers host={host}>
        <ConnectionNotice hasDay={hasDay} />
        <ActiveTimerProvider>
          <WeekLoadedContext value={isWeekLoaded}>
            <TimerSingleDayView
              cells={cells}
              isReady={isReady}
              reduxData={host.reduxData}
              actions={host.actions}
              row={row}
              rowMeta={rowMetas.get(row.id)}
            />
          </WeekLoadedContext>
        </ActiveTimerProvider>
      </ScheduleLayers>
    </ScheduleContainer>
  );
};
