/*
 * Draws two thin opposed arrows in one stroke colour. The unit is appended here, so size must come
 * without one: 12 becomes 12px.
 */
import { type IconProps, SvgFrame, unscaledBox } from './SvgFrame';

export default function SyncWhite({ className = '', size = 12, color = '#FFF', style }: IconProps) {
  return (
    <SvgFrame size={`${size}px`} viewBox={unscaledBox(size)} className={className} style={style}>
      <g fill="none" fillRule="evenodd" stroke={color} strokeLinecap="round">
        <path d="M1.5 4.5h9" />
        <path d="M10.5 4.5 8 2" strokeLinejoin="round" />
        <path d="M10.5 7.5h-9" />
        <path d="M1.5 7.5 4 10" strokeLinejoin="round" />
      </g>
    </SvgFrame>
  );
}
