/*
 * Draws one entry of the stack and takes the user's presses on it. The link and the button on the
 * right both lead to `close` from `useClosing`, which also tells whether the bar is on its way
 * out, so that the container can be styled for it. A new `index` moves the bar when the stack
 * changes, and `memo` spares the bars whose props stay the same.
 */
import { type MouseEvent, memo } from 'react';
import { Link as RouteLink } from 'react-router';
import useMedia from '@/common/lib/useMedia';
import { config } from '@/libs/config/config';
import { joinClasses } from '@/ui/helpers/joinClasses';
import SpinnerIcon from '../Icons/icon-spinner';
import IconClose from '../Kestova/Icons/Icon/IconClose';
import type { SnackbarEntry, SnackbarId } from './SnackbarOptions';
import { Container, IconLeft, IconRight, Link, Spinner, Text } from './styles';
import { useClosing } from './useClosing';

/** In pixels: a bar and the gap to the next. */
const STACK_STEP = 44;

type SnackbarProps = SnackbarEntry & {
  /** Its place in the stack. */
  index: number;
  onClose: (id: SnackbarId) => void;
};

/** Who presses one of its buttons goes on typing. Its text can be selected. */
const keepFocus = (event: MouseEvent) => {
  // `closest` also finds the button when the press lands on the icon in it.
  if (event.target instanceof Element && event.target.closest('button, a')) event.preventDefault();
};

export const Snackbar = memo(function Snackbar(props: SnackbarProps) {
  const { message, index, className, loader, iconLeft: Left, iconRight: Right, showClose } = props;
  const { linkText, linkTo, linkAriaLabel, onLinkClick, closeOnLinkClick = true } = props;
  const { placement = 'bottom', space = 40, style } = props;
  const { isClosing, close } = useClosing(props);
  const isSmall = useMedia() === 'small';
  const isInTimer = config.isNativeTimerApp;

  // Comes after the hooks, which have to run in the same order at each render.
  if (!message) return null;

  const handleLinkClick = () => {
    // The action runs first, whether or not the bar then closes.
    onLinkClick?.();
    if (closeOnLinkClick) close();
  };

  // With the default space the third bar has index 2 and stands 40 + 44 × 2 = 128 pixels from its
  // edge; `style` is spread last and can override that.
  return (
    <Container
      role="status"
      onMouseDown={keepFocus}
      className={joinClasses(className, isSmall && !isInTimer && 'mobile')}
      style={{ [placement]: space + STACK_STEP * index, ...style }}
      $isClosing={isClosing}
      $hasIconLeft={!!Left}
      $hasCloseSlot={!!showClose || !!Right}
      $left={isInTimer ? 16 : 102}
    >
      {Left && (
        <IconLeft>
          <Left />
        </IconLeft>
      )}
      {loader && (
        <Spinner>
          <SpinnerIcon />
        </Spinner>
      )}
      <Text>{message}</Text>
      {linkText && (
        <Link
          {...(linkTo ? { as: RouteLink, to: linkTo } : { type: 'button' })}
          aria-label={linkAriaLabel}
          onClick={handleLinkClick}
        >
          {linkText}
        </Link>
      )}
      {(showClose || Right) && (
        <IconRight type="button" aria-label="Close" onClick={close}>
          {showClose ? <IconClose color="#ffffff" /> : Right && <Right color="white" />}
        </IconRight>
      )}
    </Container>
  );
});
