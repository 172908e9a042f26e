import { type RefObject, useEffect, useMemo, useState } from 'react';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { CellItem } from '@/common/dunavo/types/cell';
import type { CellStore } from '@/common/dunavo/types/engine';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { useViewportContext } from '../../../util/ViewportContext';
import { useVisibleTasks } from '../../../util/VisibleTasksContext';
import { bezier, bezierMidpoint, getArrowPath, getPath, type Point } from './linkCurve';
import { type Arrow, findItemElement, measureLinkArrow } from './measureLinkArrow';

export { bezier, bezierMidpoint, getArrowPath, getPath };

export type LinkArrowCurve = { parent: CellItem; path: string; arrowPath: string; midpoint: Point };

const isSameArrow = (a: Arrow | undefined, b: Arrow | undefined): boolean =>
  a?.from.x === b?.from.x && a?.from.y === b?.from.y && a?.to.x === b?.to.x && a?.to.y === b?.to.y;

/** Counts the drawn arrow at its parent, whose own end then needs no stub. */
const useLinkCount = (parentId: ScheduleEntity['parent_task_id'], isDrawn: boolean) => {
  const { setParentLinkCount } = useViewportContext();
  useEffect(() => {
    if (!parentId || !isDrawn) return;
    const add = (change: number) =>
      setParentLinkCount(({ [parentId]: count = 0, ...others }) =>
        count + change > 0 ? { ...others, [parentId]: count + change } : others,
      );
    add(1);
    return () => add(-1);
  }, [parentId, isDrawn, setParentLinkCount]);
};

/** The arrow from the task that the item's task follows; nothing while it can't be drawn. */
export const useLinkArrowCurve = (
  cells: Pick<CellStore, '_helpers'> | undefined,
  item: CellItem,
  linkedArrowTargetRef: RefObject<Element | null> | undefined,
  wrapperRef: RefObject<HTMLElement | null> | undefined,
  row: ScheduleRow | undefined,
): LinkArrowCurve | undefined => {
  const { boundaryCol, heightsUpdatedAt, rowsUpdatedAt } = useViewportContext();
  const visibleTasks = useVisibleTasks();
  const parent = cells?._helpers.getLinkParent(item);
  const isParentVisible = parent?.entityId !== undefined && parent.entityId in visibleTasks;
  const [arrow, setArrow] = useState<Arrow>();

  const measure = useCallbackRef(() => {
    const next = linkedArrowTargetRef?.current
      ? measureLinkArrow(item, parent, row, wrapperRef?.current ?? null)
      : undefined;
    setArrow((last) => (isSameArrow(last, next) ? last : next));
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever moves one of the ends
  useEffect(() => {
    measure();
    // Items glide to another height; until then they tell where they are on the way.
    const ends = [item, parent].map((each) => each && findItemElement(each));
    for (const end of ends) end?.addEventListener('transitionend', measure);
    return () => {
      for (const end of ends) end?.removeEventListener('transitionend', measure);
    };
  }, [item, parent, boundaryCol, heightsUpdatedAt, rowsUpdatedAt, isParentVisible]);

  const { parent_task_id }: ScheduleEntity = item.entity;
  useLinkCount(parent_task_id, arrow !== undefined);

  return useMemo(() => {
    if (!parent || !arrow) return undefined;
    const { from, to } = arrow;
    return {
      parent,
      path: getPath(from, to),
      arrowPath: getArrowPath(to),
      midpoint: bezierMidpoint(from, to, ...bezier(from, to)),
    };
  }, [parent, arrow]);
};
