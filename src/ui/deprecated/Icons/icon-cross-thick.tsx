/*
 * Draws a bare cross with thick arms as one filled contour; arcs of radius 2 round its four ends,
 * against radius 1 in CrossCircle.
 */
import { type IconProps, SvgFrame, unscaledBox } from './SvgFrame';

export default function CrossThick({
  size = 24,
  color = '#B21047',
  style,
}: Pick<IconProps, 'size' | 'color' | 'style'>) {
  return (
    <SvgFrame size={size} viewBox={unscaledBox(size)} style={style}>
      <path
        d="M14.83 12L18.91 7.91A2 2 0 0 0 16.09 5.09L12 9.17L7.91 5.09A2 2 0 0 0 5.09 7.91L9.17 12L5.09 16.09A2 2 0 0 0 7.91 18.91L12 14.83L16.09 18.91A2 2 0 0 0 18.91 16.09L14.83 12z"
        fill={color}
      />
    </SvgFrame>
  );
}
