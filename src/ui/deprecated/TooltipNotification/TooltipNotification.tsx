import {
  type ComponentPropsWithRef,
  type KeyboardEvent,
  type SyntheticEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { useCombinedRefs } from '@/libs/hooks/useCombinedRefs';
import { useWindowSize } from '@/libs/hooks/useWindowSize';
import { prevent } from '@/libs/web/events';
import { useOnClickOutside } from '../hooks/useOnClickOutside';
import { type Alignment, getPlacement, type Position, type Rect } from './getPlacement';
import { StyledIconClose, StyledNotification } from './styles';

export type TooltipNotificationProps = ComponentPropsWithRef<'div'> & {
  /** In window coordinates; without it the bubble stands where `style` puts it. */
  anchor?: { rect?: Rect | null };
  /** The side of the anchor on which the bubble stands. */
  position?: Position;
  alignment?: Alignment;
  /** In pixels, as are both widths. */
  gap?: number;
  width?: number;
  bgColor?: string;
  borderWidth?: number;
  /** Without it there is no border. */
  borderColor?: string;
  /** Where the arrow's middle lies along its side, such as "20%". */
  arrowPosition?: string;
  showClose?: boolean;
  closeOnBgClick?: boolean;
  /** The bubble never hides by itself. */
  onClose?: () => void;
};

/** A bubble with an arrow; its owner draws it into the page's body and places it absolutely. */
const TooltipNotification = ({
  anchor,
  position = 'top',
  alignment = 'end',
  gap = 20,
  width = 348,
  bgColor = 'white',
  borderWidth = 1,
  borderColor,
  arrowPosition,
  showClose = true,
  closeOnBgClick = false,
  onClose,
  style,
  ref,
  children,
  ...attributes
}: TooltipNotificationProps) => {
  const bubble = useRef<HTMLDivElement>(null);
  const combinedRef = useCombinedRefs([ref, bubble]);
  const [placement, setPlacement] = useState<{ top: number; left: number }>();
  const windowSize = useWindowSize();
  const rect = anchor?.rect;

  // biome-ignore lint/correctness/useExhaustiveDependencies: the anchor may have moved with the window
  useLayoutEffect(() => {
    if (!rect || !bubble.current) return;
    const size = bubble.current.getBoundingClientRect();
    setPlacement(getPlacement({ anchor: rect, bubble: size, position, alignment, gap }));
  }, [anchor, rect, position, alignment, gap, windowSize.width, windowSize.height]);

  useOnClickOutside(() => onClose?.(), [bubble], closeOnBgClick);

  const handleClose = (event: SyntheticEvent) => {
    prevent(event);
    onClose?.();
  };
  const handleKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'Enter' || event.key === ' ') handleClose(event);
  };

  return (
    <StyledNotification
      {...attributes}
      ref={combinedRef}
      style={{ ...style, ...placement }}
      $position={position}
      $width={width}
      $bgColor={bgColor}
      $borderWidth={borderWidth}
      $borderColor={borderColor}
      $arrowPosition={arrowPosition}
    >
      {showClose && (
        <StyledIconClose
          role="button"
          aria-label="Close"
          tabIndex={0}
          onClick={handleClose}
          onKeyDown={handleKeyDown}
        />
      )}
      {children}
    </StyledNotification>
  );
};

export default TooltipNotification;
