/*
 * Draws a stopwatch with a top knob and a side button. Its ring has radius 7.25 around 12,13.25,
 * which is also where the two hands meet.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { type IconProps, SvgFrame } from './SvgFrame';

const paint = { className: 'stroke', stroke: '#344765' };

export default function NavLogTime({ size = 24 }: Pick<IconProps, 'size'>) {
  return (
    <SvgFrame size={size} fill="none">
      <path {...line('M12 6a7.25 7.25 0 1 0 0 14.5A7.25 7.25 0 0 0 12 6z', paint)} />
      <path {...line('M18.25 6.25l1-1', paint)} />
      <path {...line('M12 6V3.25m-2.25 0h4.5', paint)} />
      <path {...line('M12 9.5v3.75l2.25 1.5', paint)} />
    </SvgFrame>
  );
}
