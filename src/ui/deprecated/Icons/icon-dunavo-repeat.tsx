/*
 * Draws a loop with an arrowhead. Its outline stops between x=3.5 and x=6 on the lower edge,
 * leaving a gap in front of the arrow's tip at 6,8.5.
 */
import { type OpenIconProps, SvgFrame } from './SvgFrame';

export default function DunavoRepeat({ color, size = 12, ...rest }: OpenIconProps) {
  return (
    <SvgFrame size={size} viewBox="0 0 12 12" {...rest} ref={undefined}>
      <g fill="none" stroke={color} strokeLinecap="round">
        <path d="M3.5 8.5H3A1.5 1.5 0 0 1 1.5 7V4A1.5 1.5 0 0 1 3 2.5h6A1.5 1.5 0 0 1 10.5 4v3A1.5 1.5 0 0 1 9 8.5H6" />
        <path d="M7.5 7 6 8.5 7.5 10" strokeLinejoin="round" />
      </g>
    </SvgFrame>
  );
}
