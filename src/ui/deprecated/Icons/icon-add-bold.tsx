/*
 * Draws a thick plus with rounded corners, white by default.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function AddBold({
  size = 24,
  color = '#FFFFFF',
}: Pick<IconProps, 'size' | 'color'>) {
  // The unit is appended here, so `size` has to come without one: 24 becomes "24px", but "24px"
  // would become "24pxpx".
  return (
    <SvgFrame size={`${size}px`} version="1.1" focusable="false">
      <g stroke="none" strokeWidth="1" fill="none" fillRule="evenodd">
        <path
          d="M13 5H11A1 1 0 0 0 10 6V10H6A1 1 0 0 0 5 11V13A1 1 0 0 0 6 14H10V18A1 1 0 0 0 11 19H13A1 1 0 0 0 14 18V14H18A1 1 0 0 0 19 13V11A1 1 0 0 0 18 10H14V6A1 1 0 0 0 13 5z"
          fill={color}
        />
      </g>
    </SvgFrame>
  );
}
