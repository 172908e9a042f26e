/*
 * Draws an arrow pointing down into an open tray, both as filled contours of one path. The arrow's
 * tip ends near y=15 and the tray's inner floor lies at 18.5, so the two don't touch.
 */
import { type IconProps, SvgFrame, unscaledBox } from './SvgFrame';

export default function Download({
  size = 24,
  color = '#868D92',
}: Pick<IconProps, 'size' | 'color'>) {
  return (
    <SvgFrame size={size} viewBox={unscaledBox(size)}>
      <path
        d="M12 4A1 1 0 0 1 13 5V10H15.5A.75 .75 0 0 1 16.04 11.27L12.72 14.74A1 1 0 0 1 11.28 14.74L7.96 11.27A.75 .75 0 0 1 8.5 10H11V5A1 1 0 0 1 12 4zM5.5 15.75V17.25A1.25 1.25 0 0 0 6.75 18.5H17.25A1.25 1.25 0 0 0 18.5 17.25V15.75A.75 .75 0 0 1 20 15.75V17.25A2.75 2.75 0 0 1 17.25 20H6.75A2.75 2.75 0 0 1 4 17.25V15.75A.75 .75 0 0 1 5.5 15.75z"
        fill={color}
        fillRule="nonzero"
      />
    </SvgFrame>
  );
}
