/*
 * Draws a question mark in a circle, from three lines that share one paint.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { type IconProps, SvgFrame } from './SvgFrame';

export function IconQuestion({ size = 16, color = '#8290AA' }: Pick<IconProps, 'size' | 'color'>) {
  // The width counts in units of the 32-unit box; at the default size of 16 a unit is half a
  // pixel.
  const paint = { className: 'stroke', stroke: color, strokeWidth: 2 };
  return (
    <SvgFrame size={size} viewBox="0 0 32 32" fill="none">
      <path {...line('M16 5a11 11 0 1 0 0 22 11 11 0 0 0 0-22z', paint)} />
      <path {...line('M13 13a3 3 0 1 1 4.65 2.5c-.95.63-1.65 1.2-1.65 2.25', paint)} />
      <path {...line('M15.9 21.4h.2v.2h-.2z', paint)} />
    </SvgFrame>
  );
}
