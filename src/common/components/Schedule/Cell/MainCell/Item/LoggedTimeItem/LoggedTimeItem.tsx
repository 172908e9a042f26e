/*
 * Places a logged-time entry in its cell and decides how it appears: not at all without its
 * project, as a ghost, or as a box with a lower edge for resizing. The default export wraps this
 * with a tooltip and redraws according to areItemPropsEqual. One warning hook serves both sides
 * there: its callbacks travel through the box into the drag record, and its state comes back
 * through the tooltip props. An entry in a locked period can keep its edge, but pressing it shows
 * a message instead of starting a resize.
 */
import { memo, type Ref, type RefObject, useEffect, useMemo, useState } from 'react';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { getEntranceAnimation } from '@/common/lib/animateEntrance';
import { entityLoggable } from '@/common/lib/rights/entities';
import { isFullDayTimeoff } from '@/common/lib/timeoffs';
import { useDragTooltipWarning } from '@/ui/deprecated/hooks/useDragTooltipWarning';
import { LockOutline } from '@/ui/deprecated/Icons/IconLockOutline';
import { useSnackbar } from '@/ui/deprecated/Snackbar/useSnackbar';
import type { ScheduleActions } from '../../../../types/ScheduleActions';
import { BaseEntityLayer, type BaseEntityLayerProps } from '../BaseEntityLayer';
import GhostLayer from '../GhostLayer';
import { areItemPropsEqual } from '../helpers/areItemPropsEqual';
import { getDimensions } from '../helpers/getDimensions';
import { isLoggedItemGhostTask } from '../isGhostTask';
import { ResizeHandle } from '../ResizeHandle';
import {
  BoxLoggedTimeItem,
  type BoxLoggedTimeItemProps,
  type DragCallbacks,
} from './BoxLoggedTimeItem';
import { getTooltipContent } from './getTooltipContent';
import { lockedMessage } from './loggedTimeItem.css';

type LoggedTimeItemProps = Omit<BoxLoggedTimeItemProps, 'isEditable' | 'user' | 'actions'> & {
  ref?: Ref<HTMLDivElement>;
  actions: BoxLoggedTimeItemProps['actions'] &
    Pick<ScheduleActions, 'isItemEditable' | 'hideResize' | 'onItemResizeStart' | 'onItemClick'>;
  /**
   * Tied to what the ghost check reads, so that a change of its third parameter shows up here as a
   * type error.
   */
  reduxData: Parameters<typeof isLoggedItemGhostTask>[2];
  row: ScheduleRow;
  tooltipWithWarningProps?: BaseEntityLayerProps['tooltipWithWarningProps'];
};

/** True for the first drawing of an entry that has just been logged. */
const useEntrance = (entity: object): boolean => {
  const [isEntering, setIsEntering] = useState(() => getEntranceAnimation(entity));
  // Runs after the first commit and draws the item again, which takes the opacity from 0.5 to 1.
  // The empty list keeps a later change of the entity from repeating the entrance.
  useEffect(() => setIsEntering(false), []);
  return isEntering;
};

/**
 * Shared by all locked entries, so that repeated presses show one message rather than several.
 */
const LOCKED_MESSAGE_ID = 'llt';

/** Tells why the hours of an entry can't be changed. */
const useLockedMessage = () => {
  const { showSnackbar } = useSnackbar();
  return () => {
    const message = (
      <>
        <LockOutline color="white" size={16} className={lockedMessage} />
        These dates are locked. Contact the Project owner to update.
      </>
    );
    showSnackbar(message, { id: LOCKED_MESSAGE_ID });
  };
};

/** Logged time, or a task that is offered for logging, in its cell. */
export const LoggedTimeItem = ({
  ref,
  row,
  tooltipWithWarningProps,
  ...boxProps
}: LoggedTimeItemProps) => {
  const { item, actions, reduxData, dayWidth, hourHeight, suvSingleDay } = boxProps;
  const { isStart, isEnd } = item;
  const entity: ScheduleEntity = item.entity;
  // This hook and the next stand above the early returns, because React needs the same hooks in
  // the same order on every drawing.
  const isEntering = useEntrance(entity);
  const tellOfLock = useLockedMessage();

  if (!reduxData.projects[Number(entity.project_id)]) return null;
  const dimensions = getDimensions(item, dayWidth, hourHeight, suvSingleDay);
  if (isLoggedItemGhostTask(item, row, reduxData)) {
    return (
      <GhostLayer
        ref={ref}
        actions={actions}
        item={item}
        isStart={isStart}
        isEnd={isEnd}
        dimensions={dimensions}
      />
    );
  }

  const isEditable = actions.isItemEditable(item);
  // The lock period alone isn't enough: an entry that entityLoggable still allows keeps its normal
  // resize.
  const isLocked = Boolean(item.isInLockPeriod) && !entityLoggable(entity, reduxData, true);
  // A locked entry gets its edge even if it isn't editable, since the press on it is what brings
  // up the explanation. Hidden resizing and full-day time off remove the edge in both cases.
  const isResizable =
    (isEditable || isLocked) && !actions.hideResize() && !isFullDayTimeoff(entity);
  return (
    <BaseEntityLayer
      ref={ref}
      className="ItemWrapper"
      rounded
      transparent
      isStart={isStart}
      isEnd={isEnd}
      style={{ ...dimensions, opacity: isEntering ? 0.5 : 1 }}
      data-tavroid={item.key}
      tooltipWithWarningProps={tooltipWithWarningProps}
    >
      <BoxLoggedTimeItem {...boxProps} isEditable={isEditable} user={reduxData.user} />
      {isResizable && (
        <ResizeHandle
          item={item}
          side="B"
          actions={isLocked ? { onItemResizeStart: tellOfLock } : actions}
        />
      )}
    </BaseEntityLayer>
  );
};

/**
 * The drag callbacks and the tooltip's props are left out, as the wrapper supplies them itself.
 */
type LoggedTimeItemWithTooltipsProps = Omit<
  LoggedTimeItemProps,
  'ref' | 'tooltipWithWarningProps' | keyof DragCallbacks
> & {
  actions: Pick<ScheduleActions, 'isItemTooltipEnabled'>;
  /** The element that tooltips stay inside. */
  boundaryRef?: RefObject<Element | null>;
};

const LoggedTimeItemWithTooltips = ({
  boundaryRef,
  ...itemProps
}: LoggedTimeItemWithTooltipsProps) => {
  const { actions, item, reduxData } = itemProps;
  const content = useMemo(() => getTooltipContent(item, reduxData), [item, reduxData]);
  const warning = useDragTooltipWarning();

  // An error without a message, such as null, is dropped here, so a refused drag with no reason
  // opens no warning.
  return (
    <LoggedTimeItem
      {...itemProps}
      onItemDragChange={warning.onItemDragChange}
      onItemDragError={(message) => message && warning.onItemDragError(message)}
      onItemClick={warning.onItemClick}
      tooltipWithWarningProps={{
        collisionBoundary: boundaryRef?.current,
        closesOnLeave: true,
        content,
        // Asked as it would open: a drag or resize begins without drawing the item anew.
        enabled: () => actions.isItemTooltipEnabled(item),
        shouldWarningForcedToBeHidden: warning.isWarningForcedToBeHidden,
        shouldWarningBeVisible: warning.isWarningVisible,
        warningMessage: warning.warningMessage,
      }}
    />
  );
};

/**
 * While the comparison finds the props equal, the item isn't drawn again, so whatever may change
 * in between has to be asked for through actions at the time of the event.
 */
export default memo(LoggedTimeItemWithTooltips, areItemPropsEqual);
