import type { ComponentProps } from 'react';
import { SvgFrame } from './SvgFrame';

type SortDescProps = Pick<ComponentProps<typeof SvgFrame>, 'style' | 'color' | 'className' | 'ref'>;

export default function SortDesc({ style, color = '#868D92', className = '', ref }: SortDescProps) {
  return (
    <SvgFrame
      size={12}
      viewBox="0 0 12 12"
      style={style}
      className={`icon-chevron-down-sm ${className}`}
      ref={ref}
    >
      <path d="m3 10 3-3 3 3" fill="none" stroke={color} strokeWidth="1.5" />
    </SvgFrame>
  );
}
