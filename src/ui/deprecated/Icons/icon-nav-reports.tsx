/*
 * Draws three thick upright bars of different heights that share a baseline: 17.25+8, 6.75+18.5
 * and 12+13.25 each give 25.25.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { SvgFrame } from './SvgFrame';

interface NavReportsProps {
  color?: string | null;
  size?: number | string | null;
}

export default function NavReports({ color, size }: NavReportsProps) {
  const paint = color ?? '#8290AA';
  const bar = { className: 'stroke', stroke: paint, strokeWidth: 3.5 };
  // A null, missing, zero or empty size becomes 32.
  return (
    <SvgFrame size={size || 32} viewBox="0 0 32 32" fill="none">
      <path {...line('M8.25 17.25v8', bar)} />
      <path {...line('M16 6.75v18.5', bar)} />
      <path {...line('M23.75 12v13.25', bar)} />
    </SvgFrame>
  );
}
