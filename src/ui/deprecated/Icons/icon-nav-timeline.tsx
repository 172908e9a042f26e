/*
 * Draws three thick horizontal bars, the short first and last ones offset to opposite sides of the
 * long middle one.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { SvgFrame } from './SvgFrame';

interface NavTimelineProps {
  color?: string | null;
  size?: number | string | null;
}

export default function NavTimeline({ color, size }: NavTimelineProps) {
  // Unlike in NavManage and NavReports, an empty color falls back too, and the fallback is blue
  // instead of grey.
  const paint = color || '#2E5FE8';
  const bar = { className: 'stroke', stroke: paint, strokeWidth: 3.5 };
  return (
    <SvgFrame size={size || 32} viewBox="0 0 32 32" fill="none">
      <path {...line('M6.75 8.25h8', bar)} />
      <path {...line('M6.75 16h18.5', bar)} />
      <path {...line('M17.25 23.75h8', bar)} />
    </SvgFrame>
  );
}
