/*
 * Draws two overlapping outlined sheets in one colour. The back sheet is an open path along its
 * left and top edges, so none of its lines show through the unfilled front sheet.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { type IconProps, SvgFrame } from './SvgFrame';

export default function CopyRound({
  size = 20,
  color = '#242C39',
}: Pick<IconProps, 'size' | 'color'>) {
  const paint = { stroke: color };
  return (
    <SvgFrame size={size} viewBox="0 0 20 20" fill="none">
      <path
        {...line(
          'M9.25 7.25h5a2 2 0 0 1 2 2v5a2 2 0 0 1-2 2h-5a2 2 0 0 1-2-2v-5a2 2 0 0 1 2-2z',
          paint,
        )}
      />
      <path {...line('M3.75 11.75v-6a2 2 0 0 1 2-2h6', paint)} />
    </SvgFrame>
  );
}
