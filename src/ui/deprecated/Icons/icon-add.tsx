/*
 * Draws a thin plus with round ends.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Add({
  size = 24,
  color = '#868D92',
  style,
}: Pick<IconProps, 'size' | 'color' | 'style'>) {
  // `style` goes to the svg and `color` to the path, whose own fill attribute stands over one
  // inherited from `style`.
  return (
    <SvgFrame size={size} style={style}>
      <path
        className="fill"
        d="M12.75 11.25V4.75A.75 .75 0 0 0 11.25 4.75V11.25H4.75A.75 .75 0 0 0 4.75 12.75H11.25V19.25A.75 .75 0 0 0 12.75 19.25V12.75H19.25A.75 .75 0 0 0 19.25 11.25H12.75z"
        fill={color}
        fillRule="evenodd"
      />
    </SvgFrame>
  );
}
