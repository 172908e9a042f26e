import type { CSSProperties } from 'react';

const STROKES = [
  'M8.75 14.5V4.75a1.5 1.5 0 0 1 3 0v5.5',
  'M11.75 11.25v-1a1.5 1.5 0 0 1 3 0v1.5',
  'M14.75 12.25v-1a1.5 1.5 0 0 1 3 0v4a5.5 5.5 0 0 1-5.5 5.5h-.6a5.5 5.5 0 0 1-4.38-2.18L4.6 15.05a1.53 1.53 0 0 1 2.32-1.99l1.83 1.94',
];

/** A hand that points up, in the colour of the words beside it. */
export const IconFinger = ({ style }: { style?: CSSProperties }) => (
  <svg
    width={24}
    height={24}
    viewBox="0 0 24 24"
    fill="none"
    stroke="currentColor"
    strokeWidth={1.5}
    strokeLinecap="round"
    strokeLinejoin="round"
    style={style}
    aria-hidden="true"
  >
    {STROKES.map((path) => (
      <path key={path} d={path} />
    ))}
  </svg>
);
