/*
 * Draws the outline of a five-pointed star with slightly rounded tips. The colour paints the
 * stroke, and the frame's fill of none leaves the inside empty.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Star({
  size = 24,
  color = '#FFA000',
  style,
}: Omit<IconProps, 'className'>) {
  return (
    <SvgFrame size={size} fill="none" style={style}>
      <path
        {...line(
          'M11.55 5.16A.5 .5 0 0 1 12.45 5.16L14.5 9.31L19.08 9.98A.5 .5 0 0 1 19.36 10.83L16.04 14.06L16.82 18.63A.5 .5 0 0 1 16.1 19.16L12 17L7.9 19.16A.5 .5 0 0 1 7.18 18.63L7.96 14.06L4.64 10.83A.5 .5 0 0 1 4.92 9.98L9.5 9.31z',
          { stroke: color },
        )}
      />
    </SvgFrame>
  );
}
