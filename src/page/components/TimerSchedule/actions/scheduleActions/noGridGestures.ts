import type { ScheduleActions } from '@/common/components/Schedule/types/ScheduleActions';
import { asyncNoop, noop, noopFalse } from '@/libs/utils/noop';

/** Drags and resizes need a grid that tells where the pointer is; without one none ever begins. */
export const noGridGestures = {
  onItemDragStart: noopFalse,
  onItemDrag: noop,
  onItemDragStop: asyncNoop,
  onSidebarItemDragStop: noop,
  onItemResizeStart: noop,
  onPersonCardDragStart: noop,
  onPersonCardDrag: noop,
  onPersonCardDragStop: noop,
} satisfies Partial<ScheduleActions>;
