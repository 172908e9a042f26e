/*
 * Draws a rounded loop with an arrowhead. The loop starts at x 8 and stops at 5.5, which leaves a
 * gap where the arrowhead's tip stands at 6.
 */
import { type IconProps, SvgFrame, unscaledBox } from './SvgFrame';

export default function TaskRepeat({
  color = '#FFFFFF',
  size = 11,
  style,
}: Omit<IconProps, 'className'>) {
  return (
    <SvgFrame size={size} viewBox={unscaledBox(size)} style={style}>
      <g fill="none" fillRule="evenodd" stroke={color} strokeWidth="1.3">
        <path d="M8 3.15h.85a1.5 1.5 0 0 1 1.5 1.5v3.2a1.5 1.5 0 0 1-1.5 1.5h-6.7a1.5 1.5 0 0 1-1.5-1.5v-3.2a1.5 1.5 0 0 1 1.5-1.5H5.5" />
        <path d="m4 1.15 2 2-2 2" strokeLinecap="round" strokeLinejoin="round" />
      </g>
    </SvgFrame>
  );
}
