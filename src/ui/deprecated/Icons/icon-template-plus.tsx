/*
 * Draws a sheet in front of the corner of another, with a plus where the front sheet's lower right
 * corner is left open.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { type IconProps, SvgFrame } from './SvgFrame';

/**
 * Widths count in the box of 40, so 2.5 comes to 1.5 pixels at size 24.
 */
const paint = { stroke: '#2E5FE8', strokeWidth: 2.5 };

export default function TemplatePlus({ size = 24, style }: Pick<IconProps, 'size' | 'style'>) {
  return (
    <SvgFrame size={size} viewBox="0 0 40 40" fill="none" style={style}>
      <path {...line('M7.92 24.58V11.25a3.33 3.33 0 0 1 3.33-3.33h13.33', paint)} />
      <path
        {...line(
          'M21.25 32.08h-3.33a3.33 3.33 0 0 1-3.34-3.33V17.92a3.33 3.33 0 0 1 3.34-3.34h10.83a3.33 3.33 0 0 1 3.33 3.34v3.33',
          paint,
        )}
      />
      <path {...line('M30.42 26.25v8.33', paint)} />
      <path {...line('M26.25 30.42h8.33', paint)} />
    </SvgFrame>
  );
}
