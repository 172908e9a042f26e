import { memo, type Ref, type RefObject, useState } from 'react';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import { isEligibleLinkTarget } from '@/common/lib/scheduled/linkRules';
import { isFullDayTimeoff } from '@/common/lib/timeoffs';
import { getCompanyPrefs } from '@/common/selectors/companyPrefs';
import { useAppSelectorStrict } from '@/common/store';
import { TaskEditMode } from '@/libs/constants/tasks';
import type { DateText } from '@/libs/types/dateText';
import { noop } from '@/libs/utils/noop';
import type { ScheduleActions } from '../../../types/ScheduleActions';
import { useRegisterVisibleTask } from '../../../util/VisibleTasksContext';
import { BaseEntityLayer, type BaseEntityLayerProps } from './BaseEntityLayer';
import { BoxEntityItem, type BoxEntityItemProps, type TaskOrTimeoffItem } from './BoxEntityItem';
import GhostLayer from './GhostLayer';
import getTooltipContent, { getLinkIneligibleTooltip } from './getTooltipContent';
import { getDimensions, TOOLTIP_DELAY } from './helpers';
import { areItemPropsEqual } from './helpers/areItemPropsEqual';
import { isDraftTask, isInaccessibleDraftTask } from './helpers/isInaccessibleDraftTask';
import { isGhostTask } from './isGhostTask';
import LinkedLayer, { type LinkActions, type LinkProps, type LinkRecords } from './LinkedLayer';
import { ResizeHandle } from './ResizeHandle';

type EntityItemProps = LinkProps & {
  ref?: Ref<HTMLDivElement>;
  actions: BoxEntityItemProps['actions'] &
    LinkActions &
    Pick<ScheduleActions, 'isItemEditable' | 'hideResize' | 'onItemResizeStart' | 'onItemClick'>;
  item: TaskOrTimeoffItem;
  dayWidth: number;
  hourHeight: number;
  reduxData: BoxEntityItemProps['reduxData'] & LinkRecords & Parameters<typeof isGhostTask>[2];
  row: ScheduleRow;
  /** The shown day where the view shows one day alone. */
  suvSingleDay?: DateText | '' | null;
  isProjectPlanView?: boolean;
  printMode?: boolean;
  tooltipProps?: BaseEntityLayerProps['tooltipProps'];
};

/** Below the cards, which a full day of time off would cover. */
const FULL_DAY_Z_INDEX = 2;

const LINK_TOOLTIP_DELAY = 500;

const { COMPLETE, DELETE } = TaskEditMode;

/** A task or time off in its cell. */
export const EntityItem = ({
  ref,
  actions,
  item,
  dayWidth,
  hourHeight,
  reduxData,
  row,
  suvSingleDay,
  isProjectPlanView,
  printMode,
  tooltipProps,
  ...linkProps
}: EntityItemProps) => {
  const isInaccessible = isInaccessibleDraftTask(item, isProjectPlanView);
  useRegisterVisibleTask(item, isInaccessible);
  if (isInaccessible) return null;

  const { isStart, isEnd } = item;
  const isTask = item.type === 'task';
  const isFullDay = !isTask && Boolean(isFullDayTimeoff(item.entity));
  const dimensions = getDimensions(item, dayWidth, hourHeight, suvSingleDay);
  const style = isFullDay ? { ...dimensions, zIndex: FULL_DAY_Z_INDEX } : dimensions;

  if (isGhostTask(row, item, reduxData)) {
    if (isDraftTask(item)) return null;
    // These change a task at once, and its box doesn't say which one it is.
    const isInert = isTask && (actions.actionMode === COMPLETE || actions.actionMode === DELETE);
    return (
      <GhostLayer
        ref={ref}
        actions={isInert ? { onItemClick: noop } : actions}
        item={item}
        isStart={isStart}
        isEnd={isEnd}
        tooltipProps={tooltipProps}
        dimensions={style}
      />
    );
  }

  const isResizable = actions.isItemEditable(item) && !actions.hideResize();
  const handleProps = { item, actions };
  const layerProps: BaseEntityLayerProps = {
    ref,
    className: 'ItemWrapper',
    rounded: isTask,
    transparent: isTask,
    isStart,
    isEnd,
    style,
    'data-tavroid': item.key,
    tooltipProps,
    children: (
      <>
        {isResizable && isStart && <ResizeHandle side="L" {...handleProps} />}
        <BoxEntityItem
          actions={actions}
          dayWidth={dayWidth}
          dimensions={dimensions}
          hourHeight={hourHeight}
          item={item}
          printMode={printMode}
          reduxData={reduxData}
          rounded={isTask}
        />
        {isResizable && isEnd && <ResizeHandle side="R" {...handleProps} />}
        {isResizable && !isFullDay && <ResizeHandle side="B" {...handleProps} />}
      </>
    ),
  };

  const isLinked = isTask && Boolean(item.entity.parent_task_id || item.entity.has_child);
  return isLinked ? (
    <LinkedLayer
      {...layerProps}
      {...linkProps}
      actions={actions}
      item={item}
      row={row}
      reduxData={reduxData}
    />
  ) : (
    <BaseEntityLayer {...layerProps} />
  );
};

type EntityItemWithTooltipProps = Omit<EntityItemProps, 'ref' | 'tooltipProps'> & {
  actions: Pick<ScheduleActions, 'isItemTooltipEnabled'>;
  reduxData: Parameters<typeof getTooltipContent>[2];
  /** Given for time off. */
  rowMeta?: Parameters<typeof getTooltipContent>[1];
  /** The element that tooltips stay inside. */
  boundaryRef?: RefObject<Element | null>;
};

/** Why the link being made can't end at the item, where that needs saying. */
const getLinkObjection = (
  { linkInfo }: Pick<ScheduleActions, 'linkInfo'>,
  item: TaskOrTimeoffItem,
) => {
  if (!linkInfo?.base) return undefined;
  const [, reason] = isEligibleLinkTarget(linkInfo, item);
  return reason && getLinkIneligibleTooltip(reason);
};

const EntityItemWithTooltip = ({
  boundaryRef,
  rowMeta,
  ...itemProps
}: EntityItemWithTooltipProps) => {
  const { actions, item, reduxData } = itemProps;
  const companyPrefs = useAppSelectorStrict(getCompanyPrefs);
  const [isOpen, setIsOpen] = useState(false);
  const objection = getLinkObjection(actions, item);

  const tooltipProps: BaseEntityLayerProps['tooltipProps'] = {
    collisionBoundary: boundaryRef?.current,
    closesOnLeave: true,
    content: objection ?? getTooltipContent(item, rowMeta, reduxData, companyPrefs),
    delay: objection ? LINK_TOOLTIP_DELAY : TOOLTIP_DELAY,
    distance: 1,
    placement: 'bottom',
    open: isOpen,
    onOpenChange: (isOpening) =>
      setIsOpen(isOpening && (Boolean(objection) || actions.isItemTooltipEnabled(item))),
  };
  return <EntityItem {...itemProps} tooltipProps={tooltipProps} />;
};

export default memo(EntityItemWithTooltip, areItemPropsEqual);
