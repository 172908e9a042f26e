/*
 * Draws a magnifier in fixed grey. The handle starts on the ring at 45 degrees: 11 + 6.25 × 0.707
 * = 15.42.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Search({ size = 24 }: Pick<IconProps, 'size'>) {
  return (
    <SvgFrame size={size} fill="none">
      <path
        {...line('M11 4.75a6.25 6.25 0 1 0 0 12.5 6.25 6.25 0 0 0 0-12.5zM15.42 15.42l3.83 3.83', {
          stroke: '#8290AA',
        })}
      />
    </SvgFrame>
  );
}
