import { animated, config, useSpring } from '@react-spring/web';
import { memo } from 'react';
import { useIsAfterFirstPicture } from '../../hooks/useIsAfterFirstPicture';
import { LoggedTimeBadge } from '../LoggedTimeBadge/LoggedTimeBadge';
import { aboveVeil, layer, veil } from './loggedTimeBadgeContainer.css';
import { type CardTimer, useLoggedTimeBadgeVisibility } from './useLoggedTimeBadgeVisibility';

type Colors = { backgroundColor?: string; color?: string };

type LoggedTimeBadgeContainerProps = Colors & {
  /** The card's running timer. */
  activeTimer: CardTimer | null | undefined;
};

const VeiledBadge = (badge: Colors & { duration: string; isVisible: boolean }) => {
  const veilMotion = useSpring({ opacity: badge.isVisible ? 1 : 0, config: config.stiff });
  return (
    <>
      <animated.div className={veil} style={veilMotion} />
      <LoggedTimeBadge {...badge} className={aboveVeil} isAnimated />
    </>
  );
};

/** Covers a card whose timer has just stopped, and says how long it ran. */
export const LoggedTimeBadgeContainer = memo(function LoggedTimeBadgeContainer({
  activeTimer,
  ...colors
}: LoggedTimeBadgeContainerProps) {
  const { visible, duration } = useLoggedTimeBadgeVisibility(activeTimer);
  const hasBadge = useIsAfterFirstPicture() || visible;

  return (
    <div className={layer({ isVisible: visible })} aria-live="polite">
      {hasBadge && <VeiledBadge {...colors} duration={duration} isVisible={visible} />}
    </div>
  );
});
