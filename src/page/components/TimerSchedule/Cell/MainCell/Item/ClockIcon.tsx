import type { CSSProperties } from 'react';

type ClockIconProps = {
  /** Of the disc. */
  color?: string;
  /** Of the wedge that covers the disc. */
  background?: string;
  /** Of the minute. */
  seconds: number;
  size?: number;
  style?: CSSProperties;
};

/** A dial that fills clockwise once a minute. */
export const ClockIcon = ({ color, background, seconds, size = 16, style }: ClockIconProps) => {
  const center = size / 2;
  const radius = size / 4;
  const circumference = 2 * Math.PI * radius;
  return (
    <svg
      width={size}
      height={size}
      viewBox={`0 0 ${size} ${size}`}
      aria-hidden="true"
      // The ring stays when the wedge has covered the disc.
      style={{ borderRadius: '50%', background: color, boxShadow: `0 0 0 1px ${color}`, ...style }}
    >
      <circle
        cx={center}
        cy={center}
        r={radius}
        fill="none"
        stroke={background}
        strokeWidth={center}
        strokeDasharray={circumference}
        strokeDashoffset={circumference - (seconds * circumference) / 60}
        transform={`rotate(-90 ${center} ${center})`}
      />
    </svg>
  );
};
