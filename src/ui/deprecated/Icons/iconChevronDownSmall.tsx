/*
 * Draws a small chevron pointing down, exported both by name and as the default. The caller's
 * class is added after the fixed one, not put in its place. Click handler and ref go to the
 * drawing element.
 */
import type { ComponentProps } from 'react';
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { SvgFrame } from './SvgFrame';

type DownSmallProps = Pick<
  ComponentProps<typeof SvgFrame>,
  'color' | 'className' | 'style' | 'onClick' | 'ref'
>;

export function DownSmall({
  color = '#868D92',
  className = '',
  style,
  onClick,
  ref,
}: DownSmallProps) {
  return (
    <SvgFrame
      size={20}
      viewBox="0 0 20 20"
      fill="none"
      className={`icon-chevron-down-sm ${className}`}
      style={style}
      onClick={onClick}
      ref={ref}
    >
      <path {...line('M7.25 8.75 10 11.5l2.75-2.75', { className: 'stroke', stroke: color })} />
    </SvgFrame>
  );
}

export default DownSmall;
