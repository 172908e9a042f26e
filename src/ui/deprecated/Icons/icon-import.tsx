/*
 * Draws an upward arrow rising from an open tray in a 16-unit box; its three strokes share one
 * fixed paint.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { SvgFrame } from './SvgFrame';

const paint = { className: 'stroke', stroke: '#2E5FE8' };

export default function Import() {
  return (
    <SvgFrame size={16} viewBox="0 0 16 16" fill="none">
      <path {...line('M2.75 10.25v1a2 2 0 0 0 2 2h6.5a2 2 0 0 0 2-2v-1', paint)} />
      <path {...line('M8 10.25v-7.5', paint)} />
      <path {...line('M4.75 6 8 2.75 11.25 6', paint)} />
    </SvgFrame>
  );
}
