import type { MouseEvent } from 'react';
import { TimerEditButton } from '@/page/components/TimerEditButton';
import { TimerInfoButton } from '@/page/components/TimerInfoButton';
import { TimerStateButton } from '@/page/components/TimerStateButton';
import { isLockedItem } from './isLockedItem';
import type { TimerCardProps, TimerCardTimer } from './TimerCardProps';

type CardButtonsProps = Pick<TimerCardProps, 'item' | 'actions'> &
  TimerCardTimer & {
    /** Of the card's text. */
    color?: string;
    /** False while the drawer has nothing to show of the item. */
    hasDetails?: boolean;
  };

const BESIDE_EDIT = { marginRight: 8 };

export const CardButtons = ({
  item,
  actions: { setFocusedTimer, toToday },
  color = '',
  hasDetails = true,
  runningTimer,
  startTimer,
  stopTimer,
  settledCommands,
}: CardButtonsProps) => {
  const openDetails = (event: MouseEvent) => {
    event.stopPropagation();
    setFocusedTimer?.(item, true);
  };

  const isLocked = isLockedItem(item);
  return (
    <>
      {(runningTimer || !isLocked) && (
        <TimerStateButton
          style={BESIDE_EDIT}
          isActive={Boolean(runningTimer)}
          onStart={() => startTimer(item.entity, toToday)}
          onStop={() => stopTimer(item.entity)}
          settledCommands={settledCommands}
        />
      )}
      {hasDetails &&
        (isLocked ? (
          <TimerInfoButton color={color} onClick={openDetails} />
        ) : (
          <TimerEditButton onClick={openDetails} />
        ))}
    </>
  );
};
