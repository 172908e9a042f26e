import type { Ref } from 'react';
import type { getTextElements } from '@/common/components/Schedule/Cell/MainCell/Item/box/getTextElements';
import type { isLoggedItemGhostTask } from '@/common/components/Schedule/Cell/MainCell/Item/isGhostTask';
import type { LoggedTimeItemProps } from '@/common/components/Schedule/Cell/MainCell/ItemProps';
import type { ScheduleActions } from '@/common/components/Schedule/types/ScheduleActions';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import type { TimerWithLoggedTime } from '@/common/selectors/timer';
import type { ActiveTimer } from '@/page/hooks/ActiveTimerContext';
import type { ColorRecords } from './getBackgroundAndColor';

/** Of the schedule's host, and of the day view around the card. */
export type TimerCardActions = Pick<
  ScheduleActions,
  'getOverrideCursor' | 'trackHoveredItem' | 'onItemClick'
> & {
  /** Shows the item in the drawer, which opens to its full height on request. */
  setFocusedTimer?: (item: CellItemOf<'loggedTime'>, shouldBeExtended?: boolean) => void;
  toToday: () => void;
};

type TimerCardRecords = ColorRecords &
  Parameters<typeof getTextElements>[3] &
  Parameters<typeof isLoggedItemGhostTask>[2];

export type TimerCardProps = Pick<
  LoggedTimeItemProps,
  'item' | 'row' | 'dayWidth' | 'hourHeight' | 'suvSingleDay'
> & {
  /** The outer layer. */
  ref?: Ref<HTMLDivElement>;
  actions: TimerCardActions;
  reduxData: TimerCardRecords;
  setBoxRefCallback?: (box: HTMLDivElement | null) => void;
};

export type TimerCardTimer = Pick<ActiveTimer, 'startTimer' | 'stopTimer' | 'settledCommands'> & {
  /** The card's own. */
  runningTimer: TimerWithLoggedTime | undefined;
};
