import { animated, config, useSpring } from '@react-spring/web';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { drawing, pill, stroke } from './loggedTimeBadge.css';

type LoggedTimeBadgeProps = {
  backgroundColor?: string;
  className?: string;
  color?: string;
  /** Clock text. */
  duration: string;
  /** Else it comes and goes at once. */
  isAnimated?: boolean;
  isVisible?: boolean;
};

/** One dash as long as the check mark, which moves out of sight by that length. */
const DASH = 13;
const AFTER_CIRCLE = 200;

export const LoggedTimeBadge = ({
  backgroundColor = '#000',
  className,
  color = '#fff',
  duration,
  isAnimated = false,
  isVisible = true,
}: LoggedTimeBadgeProps) => {
  const motion = { config: config.stiff, immediate: !isAnimated };
  const whole = useSpring({ ...motion, opacity: isVisible ? 1 : 0, scale: isVisible ? 1 : 0.9 });
  const circle = useSpring({ ...motion, scale: isVisible ? 1 : 0.6 });
  const check = useSpring({
    ...motion,
    strokeDashoffset: isVisible ? 0 : DASH,
    delay: isAnimated ? AFTER_CIRCLE : 0,
  });

  return (
    <animated.div
      className={joinClasses(pill, className)}
      style={{ ...whole, backgroundColor, color }}
      aria-hidden={!isVisible}
    >
      <svg
        className={drawing}
        width="26"
        height="26"
        viewBox="0 0 26 26"
        fill="none"
        stroke={color}
        strokeWidth="1.5"
        strokeLinecap="round"
        strokeLinejoin="round"
        aria-hidden="true"
      >
        <animated.circle className={stroke} cx="13" cy="13" r="12" style={circle} />
        <animated.path
          className={stroke}
          d="m8.6 13.5 3 3 5.7-6.6"
          strokeDasharray={DASH}
          style={check}
        />
      </svg>
      {duration} logged
    </animated.div>
  );
};
