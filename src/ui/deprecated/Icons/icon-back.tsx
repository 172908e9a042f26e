/*
 * Draws a bent arrow that points back to the left, at a fixed 16 pixels.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { SvgFrame } from './SvgFrame';

/**
 * Nothing here depends on props, so one object serves all renders.
 */
const paint = { stroke: '#2E5FE8' };

export default function Back() {
  return (
    <SvgFrame size={16} viewBox="0 0 16 16" fill="none">
      <path {...line('M6 3.5 2.75 6.75 6 10', paint)} />
      <path {...line('M13.25 12.25v-3.5a2 2 0 0 0-2-2h-8.5', paint)} />
    </SvgFrame>
  );
}
