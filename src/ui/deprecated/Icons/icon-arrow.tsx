/*
 * Draws an arrow that points left.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Arrow({ size = 24, color = '#868D92' }: Pick<IconProps, 'size' | 'color'>) {
  const paint = { stroke: color };
  // Head and shaft meet at the tip, (4.75, 12), so they have to be moved together.
  return (
    <SvgFrame size={size} fill="none">
      <path {...line('M10.25 6.5 4.75 12l5.5 5.5', paint)} />
      <path {...line('M4.75 12h14.5', paint)} />
    </SvgFrame>
  );
}
