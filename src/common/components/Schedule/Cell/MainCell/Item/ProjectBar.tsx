import {
  type ComponentProps,
  type CSSProperties,
  type MouseEvent,
  type ReactNode,
  useRef,
} from 'react';
import { createPortal } from 'react-dom';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import { useCombinedRefs } from '@/libs/hooks/useCombinedRefs';
import { joinClasses } from '@/ui/helpers/joinClasses';
import type { ScheduleActions } from '../../../types/ScheduleActions';
import type { ViewProps } from '../ItemProps';
import { getProjectBarBox } from './getProjectBarBox';
import { usePinnedText } from './helpers/usePinnedText';
import { leftResize, rightResize, textPinnedTopVar } from './projectBar.css';
import { ResizeHandle } from './ResizeHandle';
import { startBarDrag } from './startBarDrag';

export type TextLook = { top?: number; color?: string };

export const textStyles = ({ top, color }: TextLook) =>
  ({ [textPinnedTopVar]: top ? `${top}px` : '', color: color ?? '' }) as CSSProperties;

type ProjectBarProps = Omit<ComponentProps<'div'>, 'title'> &
  Pick<ViewProps, 'wrapperRef' | 'scrollWrapperRef'> & {
    item: CellItemOf<'milestone'> | CellItemOf<'phase'>;
    dayWidth: number;
    hourHeight: number;
    actions: Pick<ScheduleActions, 'setDragItem' | 'isItemEditable' | 'onItemResizeStart'>;
    /** Of the bar and of its picture. */
    look: { className: string; style?: CSSProperties };
    /** None where the bar is too short for it. */
    title?: { className: string; color?: string; content: ReactNode };
    /** How much lower than the bar a pinned title is placed, in px. */
    pinnedShift: number;
    /** What the bar's picture shows while it is dragged. */
    pictureContent: ReactNode;
    /** Leaves presses with Shift alone. */
    ignoresShift?: boolean;
  };

const NO_ELEMENT = { current: null };

/** What milestones and phases have in common: a bar that the user drags, and makes longer or shorter. */
export const ProjectBar = ({
  ref,
  item,
  dayWidth,
  hourHeight,
  actions,
  wrapperRef = NO_ELEMENT,
  scrollWrapperRef = NO_ELEMENT,
  look,
  title,
  pinnedShift,
  pictureContent,
  ignoresShift,
  className,
  ...rest
}: ProjectBarProps) => {
  const boxRef = useRef<HTMLDivElement>(null);
  const textRef = useRef<HTMLDivElement>(null);
  const combinedRef = useCombinedRefs([ref, boxRef]);
  const isPinned = usePinnedText({ item, scrollWrapperRef, wrapperRef, boxRef, textRef });
  const pinTarget = isPinned && wrapperRef.current?.parentElement?.querySelector('.pin-target');

  const place = getProjectBarBox(item, dayWidth, hourHeight);
  const { width, height } = place;

  const press = (event: MouseEvent) => {
    event.stopPropagation();
    if (event.button !== 0 || (ignoresShift && event.shiftKey)) return;
    const picture = (
      <div className={look.className} style={{ ...look.style, width, height }}>
        {pictureContent}
      </div>
    );
    startBarDrag({ event, item, box: boxRef.current, picture, actions });
  };

  const drawTitle = ({ className, color, content }: NonNullable<typeof title>) => {
    const top = place.top + (pinTarget ? pinnedShift : 0);
    // Until the next scroll says how much of the bar is left in sight.
    const maxWidth = pinTarget ? width : undefined;
    const element = (
      <div
        ref={textRef}
        className={className}
        style={{ ...textStyles({ top, color }), maxWidth }}
        data-pinned={Boolean(pinTarget)}
      >
        {content}
      </div>
    );
    return pinTarget ? createPortal(element, pinTarget) : element;
  };

  const isEditable = actions.isItemEditable(item);
  const handleProps = { item, actions };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the schedule has hotkeys of its own
    <div
      {...rest}
      ref={combinedRef}
      className={joinClasses('ItemWrapper', look.className, className)}
      style={{ ...look.style, ...place }}
      data-tavroid={item.key}
      onMouseDown={press}
    >
      {isEditable && <ResizeHandle side="L" className={leftResize} {...handleProps} />}
      {title && drawTitle(title)}
      {isEditable && <ResizeHandle side="R" className={rightResize} {...handleProps} />}
    </div>
  );
};
