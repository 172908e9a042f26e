import { Popover as Primitive } from 'radix-ui';
import {
  type CSSProperties,
  type MouseEventHandler,
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useRef,
} from 'react';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { useControllableState } from '@/libs/hooks/useControllableState';
import { EscapeLayer } from '@/ui/components/EscapeLayer/EscapeLayer';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { arrow as arrowClass, popoverContent } from './tooltip.css';

type Side = 'top' | 'right' | 'bottom' | 'left';
type Align = 'start' | 'center' | 'end';
type PanelProps = Primitive.PopoverContentProps;

export type PopoverProps = {
  /** What opens the panel; it has to take a `ref` and event handlers. */
  children: ReactElement;
  content?: ReactNode;
  open?: boolean;
  onOpenChange?: (isOpen: boolean) => void;
  /** The page behind takes no clicks and no focus while the panel is open. */
  modal?: boolean;
  /** What the panel is mounted in, instead of the page's body. */
  container?: HTMLElement | null;
  ariaLabel?: string;
  /** The look: "task-chain", "menu", "overflow", "tavro-nav-dropdown", "datepicker", or a class. */
  className?: string;
  placement?: Side | `${Side}-${Align}`;
  align?: Align;
  distance?: number;
  /** The least distance from the window's edges, in px. */
  collisionPadding?: number;
  maxWidth?: CSSProperties['maxWidth'];
  zIndex?: number;
  /** Prevent its default to leave the focus where it is. */
  onOpenAutoFocus?: PanelProps['onOpenAutoFocus'];
  /** Prevent its default to keep the focus from going to what opened the panel. */
  onCloseAutoFocus?: PanelProps['onCloseAutoFocus'];
  onContentClick?: MouseEventHandler<HTMLDivElement>;
  /** Takes the place of closing. */
  onEscape?: (event: KeyboardEvent) => void;
  onFocusOutside?: PanelProps['onFocusOutside'];
  onPointerDownOutside?: PanelProps['onPointerDownOutside'];
  arrow?: boolean;
  /** The panel's element. */
  ref?: Ref<HTMLDivElement>;
};

const preventDefault = (event: Event) => event.preventDefault();

/**
 * The primitive gives up on a press outside whose events somebody keeps, as dialogs and cards do.
 * What it returns has to hear of the presses inside, also of those in portals.
 */
const useKeptPresses = (isOpen: boolean, close: () => void) => {
  const isOutside = useRef(false);
  const closePanel = useCallbackRef(close);

  useEffect(() => {
    if (!isOpen) return;
    const handlePress = () => {
      isOutside.current = true;
    };
    const handleClick = ({ detail }: MouseEvent) => {
      // A key's click has no press. What is pressed may close the panel itself.
      if (isOutside.current && detail > 0) setTimeout(closePanel);
    };
    window.addEventListener('pointerdown', handlePress, true);
    window.addEventListener('click', handleClick, true);
    return () => {
      window.removeEventListener('pointerdown', handlePress, true);
      window.removeEventListener('click', handleClick, true);
    };
  }, [isOpen, closePanel]);

  return () => {
    isOutside.current = false;
  };
};

export const Popover = ({
  children,
  content,
  open,
  onOpenChange,
  modal,
  container,
  ariaLabel,
  className,
  placement,
  align,
  distance,
  collisionPadding,
  maxWidth,
  zIndex,
  onOpenAutoFocus,
  onCloseAutoFocus,
  onContentClick,
  onEscape,
  onFocusOutside,
  onPointerDownOutside,
  arrow,
  ref,
}: PopoverProps) => {
  const [isOpen = false, setIsOpen] = useControllableState({
    prop: open,
    defaultProp: false,
    onChange: onOpenChange,
  });
  const notePressInside = useKeptPresses(isOpen, () => setIsOpen(false));
  const [side, sideAlign] = (placement?.split('-') ?? []) as [Side?, Align?];

  return (
    <Primitive.Root open={isOpen} onOpenChange={setIsOpen} modal={modal}>
      <Primitive.Trigger asChild onPointerDownCapture={notePressInside}>
        {children}
      </Primitive.Trigger>
      <Primitive.Portal container={container}>
        <Primitive.Content
          ref={ref}
          aria-label={ariaLabel}
          className={joinClasses(popoverContent, className)}
          side={side}
          align={align ?? sideAlign}
          sideOffset={distance}
          collisionPadding={collisionPadding || 5}
          style={{ maxWidth, zIndex }}
          onPointerDownCapture={notePressInside}
          onClick={onContentClick}
          onOpenAutoFocus={onOpenAutoFocus}
          onCloseAutoFocus={onCloseAutoFocus}
          // Its layer answers.
          onEscapeKeyDown={preventDefault}
          onFocusOutside={onFocusOutside}
          onPointerDownOutside={onPointerDownOutside}
        >
          {/* While it fades out, the next key is meant for what lies beneath. */}
          {isOpen && <EscapeLayer onEscape={onEscape ?? (() => setIsOpen(false))} />}
          {content}
          {arrow !== false && (
            <Primitive.Arrow className={joinClasses(arrowClass, className)} width={15} height={5} />
          )}
        </Primitive.Content>
      </Primitive.Portal>
    </Primitive.Root>
  );
};
