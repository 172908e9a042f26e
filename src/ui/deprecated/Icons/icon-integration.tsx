/*
 * Draws a rounded square with a single divider right of centre, at x=14.25.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { SvgFrame } from './SvgFrame';

interface IntegrationProps {
  color?: string | null;
}

export default function Integration({ color }: IntegrationProps) {
  // The ?? fallback covers null as well as undefined, whereas a default parameter would cover
  // undefined alone.
  const paint = { className: 'stroke', stroke: color ?? '#344765' };
  return (
    <SvgFrame size={24} fill="none">
      <path
        {...line(
          'M7.25 5.25h9.5a2 2 0 0 1 2 2v9.5a2 2 0 0 1-2 2h-9.5a2 2 0 0 1-2-2v-9.5a2 2 0 0 1 2-2z',
          paint,
        )}
      />
      <path {...line('M14.25 5.25v13.5', paint)} />
    </SvgFrame>
  );
}
