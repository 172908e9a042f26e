/*
 * Draws a magnifier with a plus in its lens. The ring's 2-unit line just touches the box: 6.5 −
 * 5.5 − 1 = 0.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Zoom({ size = 15, color = '#fff' }: Pick<IconProps, 'size' | 'color'>) {
  return (
    <SvgFrame size={size} viewBox="0 0 15 15">
      <g fill="none" fillRule="evenodd" stroke="none" strokeWidth="1">
        <g stroke={color}>
          <circle cx="6.5" cy="6.5" r="5.5" strokeWidth="2" />
          <path d="M6.5 4v5" />
          <path d="M4 6.5h5" />
          <path d="m10.5 10.5 3.25 3.25" strokeWidth="2" strokeLinecap="round" />
        </g>
      </g>
    </SvgFrame>
  );
}
