/*
 * Joins the host's actions with those of the row heads and adds three calls of the grid itself, so
 * that a single object can be handed down to heads and cells alike.
 */
import type { MouseEvent as ReactMouseEvent } from 'react';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import type { RowHeadActions } from './RowHeadActions';
import type { ScheduleActions } from './ScheduleActions';

type MilestoneSettings = {
  allowProjectSelection?: boolean;
  allowPhaseSelection?: boolean;
  event?: MouseEvent | ReactMouseEvent;
};

/** What the heads and cells of a grid call besides. */
export type GridActions = ScheduleActions &
  RowHeadActions & {
    onCellMouseDown: () => void;
    onTimeRangeCellMouseDown: () => void;
    showEditMilestoneModal: (milestone: ScheduleEntity, settings?: MilestoneSettings) => void;
  };
