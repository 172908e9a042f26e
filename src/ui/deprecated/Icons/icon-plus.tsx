/*
 * Draws a plus from two strokes of 13.5 units that cross at 12,12 and share one set of paint.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { type IconProps, SvgFrame } from './SvgFrame';

interface PlusProps extends Pick<IconProps, 'size'> {
  variant?: 'regular' | 'bold';
  stroke?: string;
}

export default function Plus({ variant = 'regular', size = 24, stroke = '#173074' }: PlusProps) {
  // Any variant but bold gets the 1.5 line.
  const paint = { className: 'stroke', stroke, strokeWidth: variant === 'bold' ? 2.5 : 1.5 };
  return (
    <SvgFrame size={size} fill="none" className="plus-icon">
      <path {...line('M12 5.25v13.5', paint)} />
      <path {...line('M5.25 12h13.5', paint)} />
    </SvgFrame>
  );
}
