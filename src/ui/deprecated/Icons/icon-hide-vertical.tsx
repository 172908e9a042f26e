/*
 * Strokes two chevrons whose tips face each other across a 5-unit gap, at y=9.5 and y=14.5, the
 * same geometry that Collapse passes to FoldingMark.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { type IconProps, SvgFrame } from './SvgFrame';

export default function HideVertical({
  size = 24,
  color = '#3451B2',
}: Pick<IconProps, 'size' | 'color'>) {
  const paint = { stroke: color };
  return (
    <SvgFrame size={size} fill="none">
      <path {...line('m7.75 5.25 4.25 4.25 4.25-4.25', paint)} />
      <path {...line('m7.75 18.75 4.25-4.25 4.25 4.25', paint)} />
    </SvgFrame>
  );
}
