/*
 * Draws a looped square symbol on a front sheet, with the edge of a second sheet showing at the
 * upper right.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { SvgFrame } from './SvgFrame';

const front = { fill: '#E1F0FF', stroke: '#2E5FE8', strokeWidth: 2.5 };
/**
 * The rear sheet consists of its top and right edges, ending at 55.75,44.25, so it needs no fill.
 */
const behind = { stroke: '#344765', strokeWidth: 2.5 };
const symbol = { stroke: '#344765', strokeWidth: 2 };

/**
 * The front sheet is filled, so the symbol has to be drawn after it or it would be covered.
 */
export default function HelpShortcuts() {
  return (
    <SvgFrame size={64} viewBox="0 0 64 64" fill="none">
      <path {...line('M19.75 8.25h31a5 5 0 0 1 5 5v31', behind)} />
      <path
        {...line(
          'M13.25 16.75h29a5 5 0 0 1 5 5v29a5 5 0 0 1-5 5h-29a5 5 0 0 1-5-5v-29a5 5 0 0 1 5-5z',
          front,
        )}
      />
      <path
        {...line(
          'M24 29a3.75 3.75 0 1 0-3.75 3.75h15A3.75 3.75 0 1 0 31.5 29v15a3.75 3.75 0 1 0 3.75-3.75h-15A3.75 3.75 0 1 0 24 44z',
          symbol,
        )}
      />
    </SvgFrame>
  );
}
