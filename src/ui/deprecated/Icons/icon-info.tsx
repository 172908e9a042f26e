/*
 * Draws a bare white letter i with no disc around it, so it needs a darker background to be seen.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Info({ size = 24 }: Pick<IconProps, 'size'>) {
  return (
    <SvgFrame size={size} fill="none">
      <path {...line('M12 11v6', { stroke: 'white' })} />
      <circle cx="12" cy="7.5" r=".5" stroke="white" />
    </SvgFrame>
  );
}
