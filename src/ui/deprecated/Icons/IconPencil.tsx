/*
 * Draws a pencil as one filled path, with the caller's class added after its own.
 */
import type { ComponentProps } from 'react';
import { SvgFrame, unscaledBox } from './SvgFrame';

type PencilProps = Pick<ComponentProps<typeof SvgFrame>, 'size' | 'color' | 'className' | 'ref'>;

/**
 * The box follows the size, so the path keeps its scale: at 16 only the upper left 16 by 16 units
 * of it show.
 */
export default function Pencil({ size = 24, color = '#868D92', className = '', ref }: PencilProps) {
  return (
    <SvgFrame
      size={size}
      viewBox={unscaledBox(size)}
      className={`icon-pencil ${className}`}
      focusable="false"
      ref={ref}
    >
      <path
        d="M17 4.1A2.8 2.8 0 0 0 14.95 4.95L13.54 6.35L17.65 10.46L19.05 9.05A2.9 2.9 0 0 0 17 4.1zM16.66 11.45L12.55 7.34L5.5 14.4A.5 .5 0 0 0 5.36 14.63L4.26 19.13A.5 .5 0 0 0 4.87 19.74L9.37 18.64A.5 .5 0 0 0 9.6 18.5L16.66 11.45z"
        fill={color}
        fillRule="evenodd"
      />
    </SvgFrame>
  );
}
