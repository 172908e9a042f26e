/*
 * Draws a small marker at the end of a status's last day, with a tooltip that names the status.
 * The default export builds the tooltip's content and picks its side from the user's rights, then
 * wraps the plain StatusItem. The marker's presses go through useMarkerPress to `onItemClick`.
 */
import { type ComponentPropsWithRef, memo, type ReactElement } from 'react';
import { StatusIcon } from '@/common/components/StatusIcon';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import type { RightsUser } from '@/common/lib/acl/types';
import { userCanViewOthers } from '@/common/lib/rights/roles';
import { joinClasses } from '@/ui/helpers/joinClasses';
import type { ScheduleActions } from '../../../types/ScheduleActions';
import type { StatusItemProps as SwitchProps } from '../ItemProps';
import { BarTooltip } from './BarTooltip';
import {
  baseLayer,
  bottomHoverTooltip,
  bottomHoverTooltipHeader,
  bottomHoverTooltipSection,
  bottomHoverTooltipStatusIcon,
  statusIcon,
} from './statusItem.css';
import { useMarkerPress } from './useMarkerPress';

/**
 * In ms; the tests advance their clock by the same amount, so the two change together.
 */
const TOOLTIP_DELAY = 250;

/** Of the marker, in px. */
const WIDTH = 20;

type StatusItemProps = ComponentPropsWithRef<'div'> & {
  item: CellItemOf<'status'>;
  dayWidth: number;
  actions: Pick<ScheduleActions, 'onItemClick'>;
};

/** The corner of a day on which somebody has a status; a click opens it. */
export const StatusItem = ({
  item,
  dayWidth,
  actions,
  className,
  ...attributes
}: StatusItemProps) => {
  // Spread after `attributes` below, so these handlers replace any of the same name that are
  // passed in.
  const press = useMarkerPress(() => actions.onItemClick(item));
  const { x, w, entity } = item;
  // Counted from the right edge: with x = 0, w = 2 and days of 100 px, left is 200 - 1 - 20 = 179,
  // within the second day.
  return (
    <div
      {...attributes}
      className={joinClasses('ItemWrapper', baseLayer, className)}
      style={{ left: (x + w) * dayWidth - 1 - WIDTH }}
      data-tavroid={item.key}
      {...press}
    >
      <StatusIcon size={6} color={entity.color} className={statusIcon} />
    </div>
  );
};

/**
 * `||` rather than `??`, because an empty status name has to give way to the type's name too.
 */
export const getTooltipContent = ({ entity }: CellItemOf<'status'>): ReactElement => (
  <div className={bottomHoverTooltip}>
    <div className={bottomHoverTooltipHeader}>Status</div>
    <div className={bottomHoverTooltipSection}>
      <StatusIcon size={10} color={entity.color} className={bottomHoverTooltipStatusIcon} />
      {entity.status_name || entity.status_type_name}
    </div>
  </div>
);

type StatusItemWithTooltipProps = Pick<StatusItemProps, 'item' | 'dayWidth'> &
  Pick<SwitchProps, 'boundaryRef'> & {
    /**
     * BarTooltip needs this to ask whether the item may have a tooltip; the marker itself needs
     * only the click.
     */
    actions: StatusItemProps['actions'] & Pick<ScheduleActions, 'isItemTooltipEnabled'>;
    user: RightsUser;
  };

/**
 * `boundaryRef` and `user` are kept out of `props`, since StatusItem hands whatever it doesn't
 * know to its div.
 */
const StatusItemWithTooltip = ({ boundaryRef, user, ...props }: StatusItemWithTooltipProps) => {
  const { item, actions } = props;
  return (
    <BarTooltip
      item={item}
      actions={actions}
      boundaryRef={boundaryRef}
      content={getTooltipContent(item)}
      placement={userCanViewOthers(user) ? 'bottom' : 'top'}
      delay={TOOLTIP_DELAY}
    >
      <StatusItem {...props} />
    </BarTooltip>
  );
};

export default memo(StatusItemWithTooltip);
