import type { ReactNode } from 'react';

interface DrawingProps {
  width: number;
  height: number;
  children: ReactNode;
}

/** Only accompanies words; its shadows may reach beyond it. */
export const Drawing = ({ width, height, children }: DrawingProps) => (
  <svg
    width={width}
    height={height}
    viewBox={`0 0 ${width} ${height}`}
    fill="none"
    overflow="visible"
    aria-hidden="true"
  >
    {children}
  </svg>
);
