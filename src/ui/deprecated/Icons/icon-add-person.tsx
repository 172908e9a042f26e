/*
 * Draws a head and shoulders with a plus at the lower right, in lines of one colour.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { colors } from '../Theme/colors';
import { type IconProps, SvgFrame } from './SvgFrame';

export default function AddPerson({
  color = colors.emphasisMedium,
  style,
}: Pick<IconProps, 'color' | 'style'>) {
  // Figure and plus share this object, so a change to it reaches both; the group around them turns
  // off the fill.
  const paint = { className: 'stroke', stroke: color };
  return (
    <SvgFrame size={24} style={style}>
      <g fill="none">
        <path {...line('M10.25 4.75a3.25 3.25 0 1 0 0 6.5 3.25 3.25 0 0 0 0-6.5z', paint)} />
        <path {...line('M10.25 14.25c-3.1 0-5.1 1.45-5.48 3.85a1 1 0 0 0 1 1.15h4.98', paint)} />
        <path {...line('M16.75 14.25v5', paint)} />
        <path {...line('M14.25 16.75h5', paint)} />
      </g>
    </SvgFrame>
  );
}
