/*
 * Draws a checkbox as an outline, with a mark inside while it is checked.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { SvgFrame } from './SvgFrame';

interface SquareCheckProps {
  checked?: boolean;
  /** A dash in place of the tick; it counts only while checked. */
  semicheck?: boolean;
}

export default function SquareCheck({ checked = false, semicheck = false }: SquareCheckProps) {
  // Box and mark share this paint, so checking the box darkens its outline too, whether it shows a
  // tick or a dash.
  const paint = { stroke: checked ? '#344765' : '#8290AA' };
  return (
    <SvgFrame size={24} fill="none">
      <path
        {...line(
          'M6.75 4.75h10.5a2 2 0 0 1 2 2v10.5a2 2 0 0 1-2 2H6.75a2 2 0 0 1-2-2V6.75a2 2 0 0 1 2-2z',
          paint,
        )}
      />
      {checked && (
        <path {...line(semicheck ? 'M8.75 12h6.5' : 'm8.25 12.25 2.5 2.5 5-5.5', paint)} />
      )}
    </SvgFrame>
  );
}
