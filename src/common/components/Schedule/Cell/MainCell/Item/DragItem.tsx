import { type CSSProperties, memo, useLayoutEffect, useRef, useState } from 'react';
import { trackEvent } from '@/common/lib/gtm';
import { joinClasses } from '@/ui/helpers/joinClasses';
import type {
  DragItemRecord,
  ItemDrag,
  PersonCardDrag,
  ScheduleActions,
} from '../../../types/ScheduleActions';
import { dragItemWrapper, lifted, SHADOW } from './dragItem.css';
import { handleIsItemDraggableError } from './helpers/handleIsItemDraggableError';
import { type DragPoint, useDragGesture } from './useDragGesture';

/** In px; a press that moves no further is a click. */
export const ACCIDENTAL_DRAG_DISTANCE = 1;

/** Time ranges stay in their row of the header. */
const TIME_RANGE_OFFSET = 24;

export type DragActions = Pick<
  ScheduleActions,
  | 'setDragItem'
  | 'onItemMouseDown'
  | 'isItemEditable'
  | 'isItemDraggable'
  | 'onItemDragStart'
  | 'onItemDrag'
  | 'onItemDragStop'
  | 'onSidebarItemDragStop'
  | 'onItemClick'
  | 'toggleItemSelected'
  | 'onPersonCardDragStart'
  | 'onPersonCardDrag'
  | 'onPersonCardDragStop'
  | 'onPersonCardClick'
>;

type DragItemProps = { actions: DragActions; dragItem: DragItemRecord };

const getPlace = (dragItem: DragItemRecord): CSSProperties => {
  if (!dragItem.element) return {};
  if (dragItem.type === 'person-card') return { zIndex: 1000 };
  const { offsetX, offsetY, clientX, clientY, width, height } = dragItem;
  return {
    left: offsetX,
    top: offsetY,
    width,
    height,
    transformOrigin: `${clientX - offsetX}px ${clientY - offsetY}px`,
    zIndex: 1000,
  };
};

/**
 * Lays a picture over what was pressed, and tells a click from a drag. It stands outside the cells,
 * so that a drag outlives the cell that it began in.
 */
export const DragItem = memo(({ actions, dragItem }: DragItemProps) => {
  const wrapper = useRef<HTMLDivElement>(null);
  const translation = useRef('0, 0, 0');
  // The pointer may move again before the state is drawn; the drag mustn't begin twice.
  const isUnderWay = useRef(false);
  const [isDragging, setIsDragging] = useState(false);

  const setUnderWay = (value: boolean) => {
    isUnderWay.current = value;
    setIsDragging(value);
  };

  const startItemDrag = ({ item }: ItemDrag, { shiftKey }: MouseEvent) => {
    if (shiftKey) trackEvent('Hotkey', { shortcut: 'Shift+Drag' });
    if (actions.onItemDragStart({ item, shiftKey })) setUnderWay(true);
  };

  const moveItem = (drag: ItemDrag, point: DragPoint) => {
    const { distance, isButtonHeld, event } = point;
    const { item, onItemDragChange, onItemDragError } = drag;
    if (distance === 0 && !isUnderWay.current) actions.onItemMouseDown(item);
    if (distance <= ACCIDENTAL_DRAG_DISTANCE || !actions.isItemEditable(item)) return;

    onItemDragChange?.(isButtonHeld);
    const { isDraggable, message } = handleIsItemDraggableError(actions.isItemDraggable(item));
    if (!isDraggable) {
      if (isButtonHeld) onItemDragError?.(message);
      return;
    }
    if (!isUnderWay.current) startItemDrag(drag, event);
    if (!isUnderWay.current) return;

    const [x, y] = point.movement;
    translation.current = `${x}px, ${item.type === 'timeRange' ? TIME_RANGE_OFFSET : y}px, 0`;
    // Written at once: drawing the component for each move would be slow.
    if (wrapper.current) wrapper.current.style.transform = `translate3d(${translation.current})`;
    actions.onItemDrag(event.clientX);
  };

  const movePersonCard = (
    { row, rowGroupTop, rowHeight }: PersonCardDrag,
    { distance, movement }: DragPoint,
  ) => {
    if (distance <= ACCIDENTAL_DRAG_DISTANCE) return;
    if (!isUnderWay.current) {
      actions.onPersonCardDragStart(row, rowGroupTop, rowHeight);
      setUnderWay(true);
    }
    actions.onPersonCardDrag(movement);
  };

  const click = (event: MouseEvent) => {
    if (dragItem.type === 'person-card') {
      actions.onPersonCardClick(dragItem.person);
      return;
    }
    const { item, shiftKey, onItemClick } = dragItem;
    if (item.isSidebarItem) return;
    if (shiftKey) {
      trackEvent('Hotkey', { shortcut: 'Shift+Click' });
      actions.toggleItemSelected(item);
    } else {
      onItemClick?.();
      actions.onItemClick(item, event);
    }
  };

  const stopDrag = () => {
    setUnderWay(false);
    if (dragItem.type === 'person-card') actions.onPersonCardDragStop();
    else if (dragItem.item.isSidebarItem) actions.onSidebarItemDragStop();
    else actions.onItemDragStop();
  };

  /** The host takes the picture away, also when it fails at what comes before. */
  const end = (finish: () => void) => {
    try {
      finish();
    } finally {
      actions.setDragItem();
    }
  };

  useDragGesture(wrapper, {
    onMove: (point) => {
      if (dragItem.type === 'person-card') movePersonCard(dragItem, point);
      else moveItem(dragItem, point);
    },
    onRelease: ({ distance, event }) =>
      end(() => {
        if (isUnderWay.current) stopDrag();
        else if (distance <= ACCIDENTAL_DRAG_DISTANCE) click(event);
      }),
    onReleaseMissed: () =>
      end(() => {
        if (dragItem.type !== 'person-card') dragItem.onItemDragChange?.(false);
        if (isUnderWay.current) stopDrag();
      }),
  });

  // Before the pointer can move, the gesture takes the press over from the pressed element.
  useLayoutEffect(() => {
    if (!dragItem.element) return;
    const { clientX, clientY } = dragItem;
    const press = { bubbles: true, cancelable: true, button: 0, buttons: 1, clientX, clientY };
    wrapper.current?.dispatchEvent(new MouseEvent('mousedown', press));
  }, [dragItem]);

  const isVisible = isDragging && !dragItem.invisible;

  // Each drawing during a drag lifts the picture anew.
  useLayoutEffect(() => {
    for (const animation of wrapper.current?.getAnimations() ?? []) animation.currentTime = 0;
  });

  return (
    <div
      ref={wrapper}
      className={joinClasses(dragItemWrapper, isVisible && lifted)}
      style={{
        ...getPlace(dragItem),
        position: 'fixed',
        opacity: isVisible ? 0.74 : 0,
        boxShadow: SHADOW,
        transform: `translate3d(${translation.current})`,
      }}
    >
      {dragItem.element}
    </div>
  );
});
