import { type MouseEvent, memo, useId } from 'react';
import { BaseEntityLayer } from '@/common/components/Schedule/Cell/MainCell/Item/BaseEntityLayer';
import { getDimensions } from '@/common/components/Schedule/Cell/MainCell/Item/helpers/getDimensions';
import { isFormControl } from '@/common/components/Schedule/Cell/MainCell/Item/helpers/isFormControl';
import { getTotalMsFromTimers } from '@/common/dunavo/util/timers';
import { getCompanyPrefs } from '@/common/selectors/companyPrefs';
import { useAppSelectorStrict } from '@/common/store';
import { preventDefaultAndStopPropagation, stopPropagation } from '@/libs/web/events';
import { LoggedTimeBadgeContainer } from '@/page/components/LoggedTimeBadgeContainer';
import { CardButtons } from './CardButtons';
import { getCurrentHours, useLatestEntry, useSuggestedHours } from './entityHours';
import { getBoxInner } from './getBoxInner';
import { getStyles } from './getStyles';
import { HoursLabel, RunningLabel } from './HoursLabel';
import { Box, LogButtonsWrapper } from './styles';
import type { TimerCardProps, TimerCardTimer } from './TimerCardProps';
import { useEntrance } from './useEntrance';

/** Drawn anew when something of the card changes, but not with every tick of its timer. */
export const DayCard = memo((props: TimerCardProps & TimerCardTimer) => {
  const { ref, item, actions, reduxData, row, dayWidth, hourHeight, suvSingleDay } = props;
  const { runningTimer, startTimer, stopTimer, settledCommands, setBoxRefCallback } = props;
  const { entity, isStart, isEnd } = item;
  const wordsId = useId();
  const companyPrefs = useAppSelectorStrict(getCompanyPrefs);
  const latestEntry = useLatestEntry(entity);
  const suggestedHours = useSuggestedHours(entity);
  const isEntering = useEntrance(entity);
  const style = getStyles(item, reduxData, row, actions);
  const { background, color } = style;

  const click = (event: MouseEvent) => {
    actions.setFocusedTimer?.(item);
    // The day below would take it for a click of its own.
    if (!isFormControl(event.target)) preventDefaultAndStopPropagation(event);
  };

  /** A card that starts moves up, and leaves the second press of a double click to another one. */
  const ignoreSecondPress = (event: MouseEvent) => {
    if (!runningTimer && event.detail > 1) event.stopPropagation();
  };

  const hoursLabel = runningTimer ? (
    <RunningLabel color={color} background={background} />
  ) : (
    <HoursLabel
      currentHours={getCurrentHours(
        latestEntry,
        getTotalMsFromTimers(entity, reduxData.timersList),
      )}
      suggestedHours={suggestedHours}
      isLogged={!entity.isTaskReference}
    />
  );

  return (
    <BaseEntityLayer
      ref={ref}
      rounded
      isStart={isStart}
      isEnd={isEnd}
      style={{
        ...getDimensions(item, dayWidth, hourHeight, suvSingleDay),
        // What is logged lies over the planned cards that glide out of its way.
        zIndex: item.isTaskReference ? undefined : 4,
        opacity: isEntering ? 0.5 : 1,
      }}
      data-tavroid={item.key}
    >
      <LoggedTimeBadgeContainer
        activeTimer={runningTimer}
        backgroundColor={background}
        color={color}
      />
      <Box
        ref={setBoxRefCallback}
        rounded
        isStart={isStart}
        isEnd={isEnd}
        style={style}
        role="group"
        aria-labelledby={wordsId}
        onClick={click}
        onMouseDown={stopPropagation}
        onMouseEnter={() => actions.trackHoveredItem(item)}
      >
        {getBoxInner({
          id: wordsId,
          item,
          hourHeight,
          suvSingleDay,
          reduxData,
          companyPrefs,
          hoursLabel,
          colors: { background, color },
        })}
        <LogButtonsWrapper hours={entity.hours} onClickCapture={ignoreSecondPress}>
          <CardButtons
            item={item}
            actions={actions}
            color={color}
            hasDetails={entity.project_id in reduxData.projects}
            runningTimer={runningTimer}
            startTimer={startTimer}
            stopTimer={stopTimer}
            settledCommands={settledCommands}
          />
        </LogButtonsWrapper>
      </Box>
    </BaseEntityLayer>
  );
});
