/*
 * Draws a paper clip as one filled path.
 */
import { type IconProps, SvgFrame, unscaledBox } from './SvgFrame';

export default function Attach({
  size = 24,
  color = '#868D92',
}: Pick<IconProps, 'size' | 'color'>) {
  // The box follows the size, so a larger icon only gains room: at 32 the clip is no bigger than
  // at 24, with 8 more pixels to the right and below.
  return (
    <SvgFrame size={size} viewBox={unscaledBox(size)} className="icon-attach">
      <path
        d="M13.24 18.19L17.66 13.77A.75 .75 0 0 0 16.6 12.71L12.18 17.13A3.75 3.75 0 0 1 6.87 11.82L13.24 5.46A2.25 2.25 0 0 1 16.42 8.64L10.23 14.83A.75 .75 0 0 1 9.17 13.77L13.41 9.53A.75 .75 0 0 0 12.35 8.46L8.11 12.71A2.25 2.25 0 0 0 11.29 15.89L17.48 9.7A3.75 3.75 0 0 0 12.18 4.4L5.81 10.76A5.25 5.25 0 1 0 13.24 18.19z"
        fill={color}
        fillRule="evenodd"
      />
    </SvgFrame>
  );
}
