import type { CSSProperties, RefObject } from 'react';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import type { CellStore } from '@/common/dunavo/types/engine';
import { isLinkRemovable } from '@/common/lib/scheduled/linkRules';
import { joinClasses } from '@/ui/helpers/joinClasses';
import type { ScheduleActions } from '../../../types/ScheduleActions';
import { useViewportContext } from '../../../util/ViewportContext';
import { BaseEntityLayer, type BaseEntityLayerProps } from './BaseEntityLayer';
import { getLinkArrowColor, type LinkColors } from './getLinkArrowColor';
import LinkArrow from './LinkArrow';
import { linkArrowColorVar, linkedLayer } from './linkedLayer.css';
import { isFirstPersonRow } from './measureLinkArrow';
import { useLinkArrowCurve } from './useLinkArrowCurve';

export type LinkProps = {
  /** The cell's outer element. */
  wrapperRef?: RefObject<HTMLElement | null>;
  /** The surface that links are drawn on. */
  linkedArrowTargetRef?: RefObject<Element | null>;
  cells?: CellStore;
};

export type LinkActions = Pick<ScheduleActions, 'linkDelete' | 'linkInfo'>;
export type LinkRecords = LinkColors & Parameters<typeof isLinkRemovable>[0];

type LinkedLayerProps = BaseEntityLayerProps &
  LinkProps & {
    actions: LinkActions;
    item: CellItemOf<'task'>;
    row: ScheduleRow;
    reduxData: LinkRecords;
  };

/** The layer of a task that belongs to a chain, with the arrow from the task before it. */
const LinkedLayer = ({
  actions,
  item,
  row,
  reduxData,
  wrapperRef,
  linkedArrowTargetRef,
  cells,
  className,
  style,
  children,
  ...layerProps
}: LinkedLayerProps) => {
  const { parentLinkCount } = useViewportContext();
  const color = getLinkArrowColor(reduxData, item);
  const curve = useLinkArrowCurve(cells, item, linkedArrowTargetRef, wrapperRef, row);

  const { entity, entityId, isStart, isEnd } = item;
  const isFollowing = Boolean(entity.parent_task_id);
  const arrow = isFollowing ? curve : undefined;
  const hasStubs = isFirstPersonRow(row, entity);
  const hasLeftStub = hasStubs && isStart && isFollowing && !arrow;
  const hasRightStub = hasStubs && isEnd && Boolean(entity.has_child) && !parentLinkCount[entityId];

  return (
    <BaseEntityLayer
      {...layerProps}
      className={joinClasses(
        className,
        linkedLayer,
        hasLeftStub && 'with-left-link-fragment',
        hasRightStub && 'with-right-link-fragment',
      )}
      style={{ ...style, [linkArrowColorVar]: color } as CSSProperties}
    >
      {children}
      {arrow && (
        <LinkArrow
          {...arrow}
          actions={actions}
          item={item}
          color={color}
          linkedArrowTargetRef={linkedArrowTargetRef}
          opacity={1}
          allowRemove={isLinkRemovable(reduxData, item)}
        />
      )}
    </BaseEntityLayer>
  );
};

export default LinkedLayer;
