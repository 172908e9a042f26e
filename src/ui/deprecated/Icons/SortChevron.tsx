import type { ComponentProps } from 'react';
import { SvgFrame } from './SvgFrame';

export type SortChevronProps = Pick<
  ComponentProps<typeof SvgFrame>,
  'style' | 'color' | 'className' | 'ref'
>;

/** The mark of a sorted column; `d` says which way it points. */
export const SortChevron = ({
  d,
  style,
  color = '#868D92',
  className = '',
  ref,
}: SortChevronProps & { d: string }) => (
  <SvgFrame
    size={12}
    viewBox="0 0 12 12"
    style={style}
    className={`icon-chevron-down-sm ${className}`}
    ref={ref}
  >
    <path d={d} fill="none" stroke={color} strokeWidth="1.5" />
  </SvgFrame>
);
