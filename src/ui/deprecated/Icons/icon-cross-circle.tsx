/*
 * Paints a white cross over a coloured disc, which has to come first because later shapes cover
 * earlier ones. The cross is a single contour with its arm ends rounded by arcs of radius 1.
 */
import { type IconProps, SvgFrame, unscaledBox } from './SvgFrame';

export default function CrossCircle({
  size = 24,
  color = '#E62768',
  style,
}: Pick<IconProps, 'size' | 'color' | 'style'>) {
  return (
    <SvgFrame size={size} viewBox={unscaledBox(size)} style={style}>
      <g fill="none" fillRule="evenodd">
        <circle cx="12" cy="12" r="12" fill={color} fillRule="nonzero" />
        <path
          d="M12 10.59L8.71 7.29A1 1 0 0 0 7.29 8.71L10.59 12L7.29 15.29A1 1 0 0 0 8.71 16.71L12 13.41L15.29 16.71A1 1 0 0 0 16.71 15.29L13.41 12L16.71 8.71A1 1 0 0 0 15.29 7.29L12 10.59z"
          fill="#FFFFFF"
        />
      </g>
    </SvgFrame>
  );
}
