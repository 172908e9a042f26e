/*
 * Draws a bubble in the document's body, placed by an anchor that `useAnchor` finds from the data
 * given. `visible` drives a transition whose classes go onto the bubble through its ref, and the
 * bubble is unmounted after the exit. `onClose` thus has two sources: the notification itself, and
 * the end of the exit. The parts a caller may put inside hang on the component as static members.
 */
import { type ComponentProps, type CSSProperties, type ReactNode, useRef } from 'react';
import { createPortal } from 'react-dom';
import { CSSTransition } from 'react-transition-group';
import { type AnchorConfig, type AnchorRecord, useAnchor } from '@/libs/hooks/useAnchor';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { Primary, Radix } from '../Kestova/Colors';
import IconClose from '../Kestova/Icons/Icon/IconClose';
import type { Alignment, Position } from '../TooltipNotification/getPlacement';
import { actionBar } from './actionBar.css';
import {
  StyledTooltipClose,
  StyledTooltipContent,
  StyledTooltipNotification,
  StyledTooltipPararaph,
  StyledTooltipTitle,
} from './styles';

type CalloutConfig = AnchorConfig & {
  position?: Position;
  alignment?: Alignment;
  /** Where the arrow's middle lies along its side, such as "20%". */
  arrowPosition?: string;
};

type CalloutProps = {
  /** What it may point at, the best first: elements that are named by their `data-callout-id`. */
  anchorData?: AnchorRecord<CalloutConfig>;
  visible?: boolean;
  /** Called on a press outside, and again once it has left. */
  onClose?: () => void;
  /** In pixels. */
  width?: number;
  className?: string;
  style?: CSSProperties;
  children?: ReactNode;
};

/** An announcement that points at something on the page. */
export const Callout = ({
  anchorData,
  visible,
  onClose,
  children,
  ...attributes
}: CalloutProps) => {
  const bubble = useRef<HTMLDivElement>(null);
  const anchor = useAnchor(anchorData, 'callout');
  // Stands after the hooks, which must run on each draw. If the anchor is lost while the bubble
  // shows, it vanishes at once, with no exit and no call from `onExited`.
  if (!anchor.rect) return null;

  // Without a config the position is undefined, and the bubble fades without sliding.
  const { position, alignment, arrowPosition } = anchor.config ?? {};
  // The entrance waits 0.45 s and then slides for 0.35 s, 0.8 s in all, which must fit in the
  // timeout of 1000 ms: after that the active classes go.
  return createPortal(
    <CSSTransition
      nodeRef={bubble}
      in={visible}
      appear
      unmountOnExit
      timeout={1000}
      onExited={() => onClose?.()}
    >
      <StyledTooltipNotification
        {...attributes}
        ref={bubble}
        anchor={anchor}
        position={position}
        alignment={alignment}
        arrowPosition={arrowPosition}
        $slidesFrom={position}
        bgColor={Radix.Primary.Zorl[3]}
        borderColor={Primary.Zorl.Light[8]}
        borderWidth={1.5}
        showClose={false}
        closeOnBgClick
        onClose={onClose}
      >
        {children}
      </StyledTooltipNotification>
    </CSSTransition>,
    document.body,
  );
};

type ActionBarProps = { className?: string; children?: ReactNode };

const ActionBar = ({ className, children }: ActionBarProps) => (
  <div className={joinClasses(className, actionBar())}>{children}</div>
);

/** Closes nothing by itself. */
const Close = (props: ComponentProps<typeof StyledTooltipClose>) => (
  <StyledTooltipClose type="button" aria-label="Close" {...props}>
    <IconClose />
  </StyledTooltipClose>
);

Callout.Content = StyledTooltipContent;
Callout.Title = StyledTooltipTitle;
Callout.Paragraph = StyledTooltipPararaph;
Callout.ActionBar = ActionBar;
Callout.Close = Close;
