import { type ReactNode, useEffect, useRef, useState } from 'react';
import { TextTooltip, type TextTooltipProps } from './TextTooltip';

const LOGGED_TIME_TOOLTIP_DELAY = 1250;
const WARNING_DURATION = 2000;

type Props = Omit<TextTooltipProps, 'open' | 'onOpenChange'> & {
  /** Whether the content may open; a warning always may. Functions are asked when it would open. */
  enabled: boolean | (() => boolean);
  /** Each change to true shows the warning for two seconds. */
  shouldWarningBeVisible: boolean;
  shouldWarningForcedToBeHidden: boolean;
  warningMessage: ReactNode;
};

/** A tooltip whose place a warning can take, such as why something can't be dragged. */
export const TooltipWithWarning = ({
  children,
  content,
  enabled,
  shouldWarningBeVisible,
  shouldWarningForcedToBeHidden,
  warningMessage,
  ...rest
}: Props) => {
  const [isVisible, setIsVisible] = useState(false);
  const [isWarningVisible, setIsWarningVisible] = useState(shouldWarningBeVisible);
  const hideTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    if (!shouldWarningBeVisible) return;
    clearTimeout(hideTimer.current);
    setIsVisible(false);
    setIsWarningVisible(true);
    hideTimer.current = setTimeout(() => setIsWarningVisible(false), WARNING_DURATION);
  }, [shouldWarningBeVisible]);

  useEffect(() => () => clearTimeout(hideTimer.current), []);

  // Closing always counts, so that content which is open when `enabled` ends doesn't stay.
  const changeVisibility = (isOpen: boolean) => {
    const isEnabled = () => (typeof enabled === 'function' ? enabled() : enabled);
    setIsVisible(isOpen && !isWarningVisible && isEnabled());
  };

  const shown = isWarningVisible
    ? ({
        open: !shouldWarningForcedToBeHidden,
        content: warningMessage,
        className: 'hover',
        placement: 'right',
        textAlign: 'left',
      } as const)
    : ({
        open: isVisible,
        content,
        delay: LOGGED_TIME_TOOLTIP_DELAY,
        placement: 'bottom',
      } as const);

  return (
    <TextTooltip {...rest} {...shown} onOpenChange={changeVisibility}>
      {children}
    </TextTooltip>
  );
};
