/*
 * Draws a clock with turning hands and announces it to screen readers as "Loading". The drawing
 * itself is hidden from them, so the label on the outer box is what they hear.
 */
import type { CSSProperties } from 'react';
import { colors } from '@/libs/theme/theme';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { box, clock, hands } from './logoLoader.css';

type LogoLoaderProps = {
  className?: string;
  /**
   * Becomes a plain class that the style sheet selects on the box: the clock shrinks from 120 to
   * 60 pixels.
   */
  small?: boolean;
  /**
   * The markup stays mounted and is taken out of view with `display: none`.
   */
  hidden?: boolean;
  style?: CSSProperties;
};

/** Fills the positioned box around it. */
export const LogoLoader = ({ className, small, hidden, style }: LogoLoaderProps) => (
  <div
    className={joinClasses(box, className, small && 'small', hidden && 'hidden')}
    style={style}
    role="status"
    aria-label="Loading"
  >
    <div className={joinClasses(clock, 'wrap')}>
      <svg id="tavro-logo-anim" viewBox="0 0 500 500" fill="none" aria-hidden>
        <g transform="translate(40 40) scale(15)">
          <rect width="28" height="28" rx="7" fill={colors.blue} />
          <g stroke="white" strokeWidth="2" strokeLinecap="round" strokeLinejoin="round">
            <circle cx="14" cy="14" r="8" />
            <path className={hands} d="M14 9.5V14h3" />
          </g>
        </g>
      </svg>
    </div>
  </div>
);
