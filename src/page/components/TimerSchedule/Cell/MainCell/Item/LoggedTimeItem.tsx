import { memo, useEffect, useEffectEvent } from 'react';
import { BaseEntityLayer } from '@/common/components/Schedule/Cell/MainCell/Item/BaseEntityLayer';
import { getDimensions } from '@/common/components/Schedule/Cell/MainCell/Item/helpers/getDimensions';
import { isLoggedItemGhostTask } from '@/common/components/Schedule/Cell/MainCell/Item/isGhostTask';
import { stopPropagation } from '@/libs/web/events';
import { useActiveTimer } from '@/page/hooks/useActiveTimer';
import { DayCard } from './DayCard';
import { GhostBox } from './styles';
import type { TimerCardProps } from './TimerCardProps';

/** An entry, or a task that can be logged, in the list of a day. */
export const LoggedTimeItem = memo((props: TimerCardProps) => {
  const { ref, item, actions, reduxData, row, dayWidth, hourHeight, suvSingleDay } = props;
  const { startTimer, stopTimer, settledCommands, getActiveTimerForLoggedTime } = useActiveTimer();
  const runningTimer = getActiveTimerForLoggedTime(item.entity);
  const isRunning = Boolean(runningTimer);

  const focus = useEffectEvent(() => actions.setFocusedTimer?.(item));
  useEffect(() => {
    if (isRunning) focus();
  }, [isRunning]);

  // What is logged, or running, has its card whatever is known of its project.
  if (item.isTaskReference && !reduxData.projects[item.entity.project_id]) return null;
  if (isLoggedItemGhostTask(item, row, reduxData)) {
    const ends = { rounded: true, isStart: item.isStart, isEnd: item.isEnd };
    return (
      <BaseEntityLayer
        ref={ref}
        type="ghost"
        {...ends}
        style={getDimensions(item, dayWidth, hourHeight, suvSingleDay)}
        data-tavroid={item.key}
        onMouseDown={stopPropagation}
        onClick={() => actions.onItemClick(item)}
      >
        <GhostBox {...ends} />
      </BaseEntityLayer>
    );
  }
  return (
    <DayCard
      {...props}
      runningTimer={runningTimer}
      startTimer={startTimer}
      stopTimer={stopTimer}
      settledCommands={settledCommands}
    />
  );
});
