/*
 * Draws two thick timeline bars with a clock at the lower right; the second bar stops at x=10.25
 * to leave room for the clock.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { SvgFrame } from './SvgFrame';

const clock = { className: 'stroke', stroke: '#344765', strokeWidth: 2 };
/**
 * The strokeWidth has to follow the spread so that 3.5 replaces the clock's 2.
 */
const bar = { ...clock, strokeWidth: 3.5 };

export default function NavLoggedTimeline() {
  return (
    <SvgFrame size={32} viewBox="0 0 32 32" fill="none">
      <path {...line('M21 18v3l2 1.5', clock)} />
      <path {...line('M21 15a6 6 0 1 0 0 12 6 6 0 0 0 0-12z', clock)} />
      <path {...line('M6.75 8.25h18.5', bar)} />
      <path {...line('M6.75 16h3.5', bar)} />
    </SvgFrame>
  );
}
