/*
 * Draws the outline of a folder with a plus in its lower right corner.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { colors } from '../Theme/colors';
import { type IconProps, SvgFrame } from './SvgFrame';

export default function AddProject({
  size = 24,
  color = colors.emphasisMedium,
  style,
}: Pick<IconProps, 'size' | 'color' | 'style'>) {
  const paint = { className: 'stroke', stroke: color };
  // The outline ends at (19.25, 11.25) and (11.25, 19.25), which leaves the corner open for the
  // plus, from 14.25 to 19.25 both ways.
  return (
    <SvgFrame size={size} style={style}>
      <g fill="none">
        <path {...line('M19.25 11.25v-2a2 2 0 0 0-2-2H4.75v10a2 2 0 0 0 2 2h4.5', paint)} />
        <path {...line('M4.75 7.25v-.5a2 2 0 0 1 2-2h2.67a2 2 0 0 1 1.42.59l1.91 1.91', paint)} />
        <path {...line('M16.75 14.25v5', paint)} />
        <path {...line('M14.25 16.75h5', paint)} />
      </g>
    </SvgFrame>
  );
}
