/*
 * Draws a tick as one open stroke, so color reaches it as the stroke given to line rather than as
 * a fill.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Check({ size = 24, color = '#3451B2' }: Pick<IconProps, 'size' | 'color'>) {
  return (
    <SvgFrame size={size} fill="none">
      <path {...line('m5.5 12.75 4.25 4.25L18.5 7.5', { stroke: color })} />
    </SvgFrame>
  );
}
