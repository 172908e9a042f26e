/*
 * Draws three lines that grow longer downwards, 2.5, 4.5 and 6 units, beside an arrow pointing
 * down. Shaft and arrowhead meet at 16.25,18.75, so they must move together. Size is fixed, and
 * colour reaches the strokes alone.
 */
import type { ComponentProps } from 'react';
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { colors } from '../Theme/colors';
import { SvgFrame } from './SvgFrame';

type SortProps = Pick<ComponentProps<typeof SvgFrame>, 'style' | 'color' | 'className' | 'ref'>;

export default function Sort({ style, color = colors.emphasisHigh, className, ref }: SortProps) {
  const paint = { stroke: color };
  return (
    <SvgFrame size={24} fill="none" style={style} className={className} ref={ref}>
      <path {...line('M4.75 6.25h2.5', paint)} />
      <path {...line('M4.75 12h4.5', paint)} />
      <path {...line('M4.75 17.75h6', paint)} />
      <path {...line('M16.25 5.25v13.5', paint)} />
      <path {...line('m13.25 15.75 3 3 3-3', paint)} />
    </SvgFrame>
  );
}
