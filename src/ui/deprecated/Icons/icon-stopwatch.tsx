/*
 * Draws a round clock face with two hands and a short slanted stroke at each upper corner,
 * mirrored about x 12.5.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { type IconProps, SvgFrame } from './SvgFrame';

interface StopwatchProps extends Pick<IconProps, 'size' | 'style'> {
  color?: string | null;
}

export default function Stopwatch({ size = 24, color, style }: StopwatchProps) {
  // Null takes the grey as undefined does; an empty string is kept.
  const paint = { className: 'stroke', stroke: color ?? '#8290AA' };
  return (
    <SvgFrame size={size} viewBox="0 0 25 24" fill="none" style={style}>
      <path {...line('M12.5 9.25v3.5l2.5 1.75', paint)} />
      <path {...line('M12.5 6.25a6.5 6.5 0 1 0 0 13 6.5 6.5 0 0 0 0-13z', paint)} />
      <path {...line('M4.5 7.25 7 4.75', paint)} />
      <path {...line('m18 4.75 2.5 2.5', paint)} />
    </SvgFrame>
  );
}
