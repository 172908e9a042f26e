import type { ReactNode } from 'react';
import { Core, ZEP } from '@/common/kestova/colors';

type IconProps = { className?: string };

const { Brand, Default, Subdued } = ZEP.Lt.Icon;
const RING_RADIUS = 7;
/** Its circumference in the dashes below, which begin at three o'clock. */
const CIRCLE = 360;

type FrameProps = IconProps & { color: string; children: ReactNode };

/** The play mark, and what stands around it. */
const Frame = ({ className, color, children }: FrameProps) => (
  <svg className={className} width="16" height="16" viewBox="0 0 16 16" fill={color} aria-hidden>
    {children}
    <path d="M6.35 5.75v4.5L10.25 8z" stroke={color} strokeWidth="1.5" strokeLinejoin="round" />
  </svg>
);

type ArcProps = { color: string; from: number; to: number };

/** A part of the ring, clockwise. */
const Arc = ({ color, from, to }: ArcProps) => (
  <circle
    cx="8"
    cy="8"
    r={RING_RADIUS}
    fill="none"
    stroke={color}
    strokeWidth="2"
    pathLength={CIRCLE}
    strokeDasharray={`${to - from} ${CIRCLE - to + from}`}
    strokeDashoffset={-from}
  />
);

export const ActiveCycleIcon = ({ className }: IconProps) => (
  <Frame className={className} color={Default}>
    <Arc color={Default} from={5} to={265} />
    <Arc color={Brand} from={275} to={355} />
  </Frame>
);

export const CompletedCycleIcon = ({ className }: IconProps) => (
  <Frame className={className} color={Subdued}>
    <Arc color={Subdued} from={85} to={365} />
    <path
      fillRule="evenodd"
      d="M16 12.5a3.5 3.5 0 1 1-7 0 3.5 3.5 0 0 1 7 0M11.25 12.25l.83.82 1.74-2 .76.66-2.46 2.8-1.57-1.58z"
    />
  </Frame>
);

const CLOCK_POSITIONS = Array.from({ length: 12 }, (_, hour) => (hour * Math.PI) / 6);

export const UpcomingCycleIcon = ({ className }: IconProps) => (
  <Frame className={className} color={Core.Icon.Subdued}>
    {CLOCK_POSITIONS.map((angle) => (
      <circle
        key={angle}
        cx={8 + 6.74 * Math.sin(angle)}
        cy={8 - 6.74 * Math.cos(angle)}
        r="1.26"
      />
    ))}
  </Frame>
);
