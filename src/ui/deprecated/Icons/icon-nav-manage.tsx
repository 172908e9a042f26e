/*
 * Draws a list of three dots, each followed by a thick bar on the same height; one resolved colour
 * fills the dots and strokes the bars.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { SvgFrame } from './SvgFrame';

interface NavManageProps {
  color?: string | null;
  size?: number | string | null;
}

export default function NavManage({ color, size }: NavManageProps) {
  const paint = color ?? '#8290AA';
  const bar = { className: 'stroke', stroke: paint, strokeWidth: 3.5 };
  // The size is tested with ||, so 0 and an empty string become 32 too, while color falls back on
  // null and undefined alone.
  return (
    <SvgFrame size={size || 32} viewBox="0 0 32 32" fill="none">
      <circle className="fill" cx="7" cy="8.25" r="2" fill={paint} />
      <circle className="fill" cx="7" cy="16" r="2" fill={paint} />
      <circle className="fill" cx="7" cy="23.75" r="2" fill={paint} />
      <path {...line('M13.75 8.25h11.5', bar)} />
      <path {...line('M13.75 16h11.5', bar)} />
      <path {...line('M13.75 23.75h11.5', bar)} />
    </SvgFrame>
  );
}
