import {
  type CSSProperties,
  type KeyboardEvent,
  type MouseEvent,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useRef,
} from 'react';
import { createPortal } from 'react-dom';
import { stopPropagation } from '@/libs/web/events';
import { EscapeLayer, type LayerHandle } from '@/ui/components/EscapeLayer/EscapeLayer';
import { joinClasses } from '@/ui/helpers/joinClasses';
import Hotkeys from '../Hotkeys/Hotkeys';
import {
  StyledModal,
  StyledModalBg,
  StyledModalDialog,
  StyledModalScrollingContainer,
} from './dialogStyles';
import { GlidingContent } from './GlidingContent';
import { ModalCloseContext } from './ModalCloseContext';
import { useModalFocus } from './useModalFocus';

export { ModalCloseContext };

export const MODAL_DEFAULT_WIDTH = 560;

/** In pixels of the screen, on each axis. */
const MOST_MOVEMENT_OF_A_CLICK = 5;

/** Enter presses them. */
const PRESSABLE = ':is(a[href], button, summary, [role="button"], [type="color"], [type="file"])';

export type ModalProps = {
  isOpen?: boolean;
  /** Asks the owner to close the dialog, which never closes itself. */
  onClose?: () => void;
  shouldCloseOnEsc?: boolean;
  shouldCloseOnBgClick?: boolean;
  /** Takes the place of closing. */
  onBgClick?: () => void;
  /** Enter answers the dialog, unless what has the focus takes the key. */
  onEnter?: () => void;
  /** The most; a number is in pixels. */
  width?: number | string;
  /** As wide as the content, whatever `width` says. */
  fitContent?: boolean;
  /** In pixels, below the dialog too. */
  marginTop?: number;
  center?: boolean;
  noAnimation?: boolean;
  noBgTransition?: boolean;
  focusFirstEl?: boolean;
  /** With any value, the ground goes with the content; with a truthy one, changes of height glide. */
  layoutAnimation?: boolean | string;
  /** In pixels to the right; a new value glides. */
  centerOffsetX?: number;
  id?: string;
  className?: string;
  dialogClassName?: string;
  style?: CSSProperties;
  children?: ReactNode;
  /** The layer that covers the window. */
  ref?: Ref<HTMLDivElement | null>;
};

const Modal = ({
  isOpen = false,
  onClose,
  shouldCloseOnEsc = true,
  shouldCloseOnBgClick = true,
  onBgClick,
  onEnter,
  width = MODAL_DEFAULT_WIDTH,
  fitContent = false,
  marginTop = 48,
  center = false,
  noAnimation = false,
  noBgTransition = false,
  focusFirstEl = false,
  layoutAnimation,
  centerOffsetX,
  id,
  className,
  dialogClassName,
  style,
  children,
  ref,
}: ModalProps) => {
  const root = useRef<HTMLDivElement>(null);
  const pressedAt = useRef({ x: 0, y: 0 });
  const layer = useRef<LayerHandle>(null);
  /** Whether a menu was open over it when a press or a key began, which may close the menu. */
  const isUnderMenu = useRef(false);
  const isTopmost = () =>
    layer.current?.isTopmost() === true && !document.querySelector('dialog[open]');
  useModalFocus(root, isOpen, focusFirstEl, isTopmost);
  useImperativeHandle<HTMLDivElement | null, HTMLDivElement | null>(
    ref,
    () => (isOpen ? root.current : null),
    [isOpen],
  );

  if (!isOpen) return null;

  const close = () => onClose?.();
  const lookForMenu = () => {
    isUnderMenu.current = layer.current?.isTopmost() === false;
  };
  const handleKeyDown = (event: KeyboardEvent) => {
    const target = event.target as Element;
    const dialog = target.closest('[aria-modal]');
    // A dialog within this one hears of its own keys.
    if (event.key !== 'Enter' || (dialog && dialog !== root.current)) return;
    // It presses "Cancel", or chooses in a menu, and doesn't answer the dialog. A checkbox has no
    // use for it.
    const isTaken =
      !target.matches('[role="checkbox"]') && (event.defaultPrevented || target.matches(PRESSABLE));
    if (isTaken || isUnderMenu.current) event.stopPropagation();
  };
  const handleMouseDown = ({ screenX, screenY }: MouseEvent) => {
    pressedAt.current = { x: screenX, y: screenY };
  };
  const handleMouseUp = ({ screenX, screenY, target, currentTarget }: MouseEvent) => {
    const { x, y } = pressedAt.current;
    const movement = Math.max(Math.abs(screenX - x), Math.abs(screenY - y));
    if (movement > MOST_MOVEMENT_OF_A_CLICK || target !== currentTarget) return;
    if (isUnderMenu.current) {
      // Some close by themselves.
      layer.current?.closeNextAbove();
      return;
    }
    (onBgClick ?? close)();
  };

  const hasLayoutAnimation = layoutAnimation !== undefined;
  const offset = centerOffsetX === undefined ? undefined : `${centerOffsetX}px`;

  return createPortal(
    <ModalCloseContext value={close}>
      <StyledModal
        ref={root}
        id={id}
        role="dialog"
        aria-modal
        aria-labelledby="modal-title"
        tabIndex={-1}
        className={joinClasses('tavro-ui-modal', className)}
        onKeyDownCapture={lookForMenu}
        onKeyDown={handleKeyDown}
        onClick={stopPropagation}
      >
        <EscapeLayer ref={layer} />
        <Hotkeys
          allowInput
          keyMap={{ Escape: shouldCloseOnEsc ? close : undefined, Enter: onEnter }}
        />
        <StyledModalBg $noBgTransition={noBgTransition} />
        <StyledModalScrollingContainer
          $center={center}
          data-testid="modal-scrolling-container"
          onPointerDownCapture={lookForMenu}
          onMouseDown={shouldCloseOnBgClick ? handleMouseDown : undefined}
          onMouseUp={shouldCloseOnBgClick ? handleMouseUp : undefined}
        >
          <StyledModalDialog
            className={dialogClassName}
            style={{ translate: offset, ...style }}
            $fitContent={fitContent}
            $width={width}
            $marginTop={marginTop}
            $noAnimation={noAnimation}
            $hasBackground={!hasLayoutAnimation}
          >
            {hasLayoutAnimation ? (
              <GlidingContent isGliding={!!layoutAnimation}>{children}</GlidingContent>
            ) : (
              children
            )}
          </StyledModalDialog>
        </StyledModalScrollingContainer>
      </StyledModal>
    </ModalCloseContext>,
    document.body,
  );
};

export default Modal;
