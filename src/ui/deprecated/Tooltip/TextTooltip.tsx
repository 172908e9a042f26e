import { Slot, Tooltip } from 'radix-ui';
import type { CSSProperties, FocusEvent, ReactElement, ReactNode } from 'react';
import { useSafeContext } from '@/libs/hooks/useSafeContext';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { ActiveElementContext } from './ActiveElementContext';
import { markPressable } from './markPressable';
import { arrow, tooltipContent } from './tooltip.css';

export const DEFAULT_DELAY = 400;

export type TextTooltipProps = {
  /** The element that the tooltip explains; it has to take a `ref` and event handlers. */
  children: ReactElement;
  content?: ReactNode;
  /** The look: "hover", "hint", "clear", "insight", "interactive", "task-chain", or a class. */
  className?: string;
  /** How long the pointer rests before the tooltip opens, in ms. */
  delay?: number;
  placement?: 'top' | 'right' | 'bottom' | 'left';
  /** The gap in px; negative values make the tooltip cover the trigger's edge. */
  distance?: number;
  maxWidth?: CSSProperties['maxWidth'];
  zIndex?: number;
  textAlign?: CSSProperties['textAlign'];
  open?: boolean;
  onOpenChange?: (isOpen: boolean) => void;
  collisionBoundary?: Element | null;
  /** Else it stays while the pointer is over it, as one with something to press has to. */
  closesOnLeave?: boolean;
  /** Stands in the place of the arrow. */
  arrowContent?: ReactNode;
};

type TriggerProps = Slot.SlotProps & { 'data-state'?: string };

/** Leaves the state of a checkbox or a toggle its own, which their looks depend on. */
const Trigger = ({ 'data-state': _, ...rest }: TriggerProps) => <Slot.Root {...rest} />;

export const TextTooltip = ({
  children,
  content,
  className,
  delay = DEFAULT_DELAY,
  placement,
  distance,
  maxWidth,
  zIndex,
  textAlign,
  open,
  onOpenChange,
  collisionBoundary,
  closesOnLeave,
  arrowContent,
}: TextTooltipProps) => {
  const activeElement = useSafeContext(ActiveElementContext, 'ActiveElementContext');

  // Focus returns to where it was when the window comes back: nobody asked for a tooltip then.
  const keepClosedOnReturn = (event: FocusEvent) => {
    if (event.target === activeElement.current) event.preventDefault();
  };

  return (
    <Tooltip.Root
      open={open}
      onOpenChange={onOpenChange}
      delayDuration={delay}
      disableHoverableContent={closesOnLeave}
    >
      <Tooltip.Trigger asChild onFocus={keepClosedOnReturn}>
        <Trigger>{children}</Trigger>
      </Tooltip.Trigger>
      <Tooltip.Portal>
        <Tooltip.Content
          ref={markPressable}
          className={joinClasses(tooltipContent, className)}
          side={placement}
          sideOffset={distance}
          collisionBoundary={collisionBoundary}
          collisionPadding={5}
          style={{ maxWidth, zIndex, textAlign }}
        >
          {content}
          {arrowContent ?? <Tooltip.Arrow className={joinClasses(arrow, className)} />}
        </Tooltip.Content>
      </Tooltip.Portal>
    </Tooltip.Root>
  );
};
