/*
 * Draws a lightning bolt as one filled path; the box stays at SvgFrame's 24 units, so the drawing
 * scales with `size`.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Activity({
  size = 24,
  color = '#868D92',
}: Pick<IconProps, 'size' | 'color'>) {
  return (
    <SvgFrame size={size} className="icon-activity" focusable="false">
      <g fill="none" fillRule="evenodd">
        <path
          d="M12.86 4.19A.5 .5 0 0 1 13.75 4.54L13.29 10H18A.5 .5 0 0 1 18.39 10.81L11.14 19.81A.5 .5 0 0 1 10.25 19.46L10.71 14H6A.5 .5 0 0 1 5.61 13.19L12.86 4.19z"
          fill={color}
        />
      </g>
    </SvgFrame>
  );
}
