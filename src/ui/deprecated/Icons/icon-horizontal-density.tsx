/*
 * Draws a rounded square that two vertical lines split into equal columns: from 5.25 to 18.75 each
 * column is 4.5 wide.
 */
import type { ComponentProps } from 'react';
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { colors } from '../Theme/colors';
import { SvgFrame } from './SvgFrame';

type HorizontalDensityProps = Pick<ComponentProps<typeof SvgFrame>, 'style' | 'color' | 'ref'>;

/**
 * The default colour comes from the imported palette and not from the theme context. The ref is
 * handed to the frame along with style.
 */
export default function HorizontalDensity({
  style,
  color = colors.emphasisMedium,
  ref,
}: HorizontalDensityProps) {
  const paint = { stroke: color };
  return (
    <SvgFrame size={24} fill="none" style={style} ref={ref}>
      <path
        {...line(
          'M7.25 5.25h9.5a2 2 0 0 1 2 2v9.5a2 2 0 0 1-2 2h-9.5a2 2 0 0 1-2-2v-9.5a2 2 0 0 1 2-2z',
          paint,
        )}
      />
      <path {...line('M9.75 5.25v13.5', paint)} />
      <path {...line('M14.25 5.25v13.5', paint)} />
    </SvgFrame>
  );
}
