/*
 * Draws a downward chevron as a closed, filled shape, so color sets its fill, while style goes to
 * the frame and not to the path.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Down({ color = '#868D92', style }: Pick<IconProps, 'color' | 'style'>) {
  return (
    <SvgFrame size={24} className="icon-chevron-down" style={style} focusable="false">
      <path
        className="fill"
        d="M6.3 9.3a1 1 0 0 1 1.4 0l4.3 4.3 4.3-4.3a1 1 0 1 1 1.4 1.4l-5 5a1 1 0 0 1-1.4 0l-5-5a1 1 0 0 1 0-1.4z"
        fill={color}
        fillRule="evenodd"
      />
    </SvgFrame>
  );
}
