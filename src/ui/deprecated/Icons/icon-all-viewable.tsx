/*
 * Draws two people side by side, the right one partly behind the left, as one filled path.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function AllViewable({
  size = 24,
  color = '#868D92',
}: Pick<IconProps, 'size' | 'color'>) {
  // The bodies don't touch: at their foot the left one ends at 14.25 and the right one starts at
  // 15.75.
  return (
    <SvgFrame size={size}>
      <path
        d="M8.75 11A3 3 0 1 1 11.75 8A3 3 0 0 1 8.75 11zM16 11A3 3 0 1 1 19 8A3 3 0 0 1 16 11zM3.25 18C3.65 14.4 6 13 8.75 13C11.5 13 13.85 14.4 14.25 18A1 1 0 0 1 13.25 19H4.25A1 1 0 0 1 3.25 18zM15.75 18A1.5 1.5 0 0 0 15.74 17.83Q15.43 15.04 13.79 13.4C14.46 13.13 15.21 13 16 13C18.63 13 20.85 14.4 21.25 18A1 1 0 0 1 20.25 19H15.75V18z"
        fill={color}
        fillRule="nonzero"
      />
    </SvgFrame>
  );
}
