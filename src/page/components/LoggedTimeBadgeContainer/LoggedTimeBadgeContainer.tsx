import { animated, config, useSpring } from '@react-spring/web';
import { memo } from 'react';
import { LoggedTimeBadge } from '../LoggedTimeBadge/LoggedTimeBadge';
import { aboveVeil, layer, veil } from './loggedTimeBadgeContainer.css';
import { type CardTimer, useLoggedTimeBadgeVisibility } from './useLoggedTimeBadgeVisibility';

type LoggedTimeBadgeContainerProps = {
  /** The card's running timer. */
  activeTimer: CardTimer | null | undefined;
  backgroundColor?: string;
  color?: string;
};

/** Covers a card whose timer has just stopped, and says how long it ran. */
export const LoggedTimeBadgeContainer = memo(function LoggedTimeBadgeContainer({
  activeTimer,
  backgroundColor,
  color,
}: LoggedTimeBadgeContainerProps) {
  const { visible, duration } = useLoggedTimeBadgeVisibility(activeTimer);
  const veilMotion = useSpring({ opacity: visible ? 1 : 0, config: config.stiff });

  return (
    <div className={layer({ isVisible: visible })} aria-live="polite">
      <animated.div className={veil} style={veilMotion} />
      <LoggedTimeBadge
        className={aboveVeil}
        backgroundColor={backgroundColor}
        color={color}
        duration={duration}
        isAnimated
        isVisible={visible}
      />
    </div>
  );
});
