import type { CSSProperties } from 'react';
import styled, { keyframes } from 'styled-components';
import { colors } from '@/libs/theme/theme';
import { joinClasses } from '@/ui/helpers/joinClasses';

/** The clock's hands go on by a quarter at a time. */
const tick = keyframes`
  15%, 25% {
    transform: rotate(90deg);
  }
  40%, 50% {
    transform: rotate(180deg);
  }
  65%, 75% {
    transform: rotate(270deg);
  }
  90%, to {
    transform: rotate(360deg);
  }
`;

const LoaderBox = styled.div`
  position: absolute;
  inset: 0;
  display: flex;
  align-items: center;
  justify-content: center;

  &.hidden {
    display: none;
  }
  .wrap {
    width: 120px;
    height: 120px;
  }
  &.small .wrap {
    width: 60px;
    height: 60px;
  }
  .hands {
    transform-origin: 14px 14px;
    animation: ${tick} 2.4s cubic-bezier(0.3, 0.76, 0.27, 1) infinite;
  }
`;

type LogoLoaderProps = {
  className?: string;
  small?: boolean;
  hidden?: boolean;
  style?: CSSProperties;
};

/** Fills the positioned box around it. */
export const LogoLoader = ({ className, small, hidden, style }: LogoLoaderProps) => (
  <LoaderBox
    className={joinClasses(className, small && 'small', hidden && 'hidden')}
    style={style}
    role="status"
    aria-label="Loading"
  >
    <div className="wrap">
      <svg id="tavro-logo-anim" viewBox="0 0 500 500" fill="none" aria-hidden>
        <g transform="translate(40 40) scale(15)">
          <rect width="28" height="28" rx="7" fill={colors.blue} />
          <g stroke="white" strokeWidth="2" strokeLinecap="round" strokeLinejoin="round">
            <circle cx="14" cy="14" r="8" />
            <path className="hands" d="M14 9.5V14h3" />
          </g>
        </g>
      </svg>
    </div>
  </LoaderBox>
);
