import type { ItemDraggable } from '@/common/components/Schedule/types/ScheduleActions';

/** The host's answer with its reason, if it gives one. */
export const handleIsItemDraggableError = (answer: ItemDraggable) =>
  typeof answer === 'boolean' ? { isDraggable: answer, message: null } : answer;
