/*
 * Draws a calendar page with two rings at its top.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Calendar({
  size = 24,
  color = '#868D92',
}: Pick<IconProps, 'size' | 'color'>) {
  // The area for the days is outlined in the opposite direction to the page, which is what leaves
  // it open under the nonzero rule.
  return (
    <SvgFrame size={size}>
      <path
        d="M7.5 6V4.75A.75 .75 0 0 1 9 4.75V6H15V4.75A.75 .75 0 0 1 16.5 4.75V6H17.5A2.5 2.5 0 0 1 20 8.5V17.5A2.5 2.5 0 0 1 17.5 20H6.5A2.5 2.5 0 0 1 4 17.5V8.5A2.5 2.5 0 0 1 6.5 6H7.5zM6.5 10.5A1 1 0 0 0 5.5 11.5V17.5A1 1 0 0 0 6.5 18.5H17.5A1 1 0 0 0 18.5 17.5V11.5A1 1 0 0 0 17.5 10.5H6.5z"
        fill={color}
        fillRule="nonzero"
      />
    </SvgFrame>
  );
}
