/*
 * Draws an open box with an arrow leaving through its upper right corner. The caller's ref and
 * style go to the frame, while the colour goes to the three strokes.
 */
import type { ComponentProps } from 'react';
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { colors } from '../Theme/colors';
import { SvgFrame } from './SvgFrame';

type ShareProps = Pick<ComponentProps<typeof SvgFrame>, 'style' | 'size' | 'color' | 'ref'>;

/**
 * The theme colour stands in for undefined alone.
 */
export default function Share({
  style,
  size = 24,
  color = colors.emphasisMedium,
  ref,
}: ShareProps) {
  const paint = { className: 'stroke', stroke: color };
  return (
    <SvgFrame size={size} fill="none" style={style} ref={ref}>
      <path
        {...line('M10.25 5.25h-3a2 2 0 0 0-2 2v9.5a2 2 0 0 0 2 2h9.5a2 2 0 0 0 2-2v-3', paint)}
      />
      <path {...line('M14.25 4.25h5.5v5.5', paint)} />
      <path {...line('M19.75 4.25 12 12', paint)} />
    </SvgFrame>
  );
}
