/*
 * Draws two overlapping sheets as filled outlines. The front sheet's inner edge runs against its
 * outer edge, so the nonzero rule leaves the middle empty; with both in the same direction it
 * would fill solid.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Copy({ size = 24, color = '#868D92' }: Pick<IconProps, 'size' | 'color'>) {
  return (
    <SvgFrame size={size}>
      <path
        d="M4 14.25V6.75A2.75 2.75 0 0 1 6.75 4H14.25A.75 .75 0 0 1 14.25 5.5H6.75A1.25 1.25 0 0 0 5.5 6.75V14.25A.75 .75 0 0 1 4 14.25zM10.75 8H17.25A2.75 2.75 0 0 1 20 10.75V17.25A2.75 2.75 0 0 1 17.25 20H10.75A2.75 2.75 0 0 1 8 17.25V10.75A2.75 2.75 0 0 1 10.75 8zM10.75 9.5A1.25 1.25 0 0 0 9.5 10.75V17.25A1.25 1.25 0 0 0 10.75 18.5H17.25A1.25 1.25 0 0 0 18.5 17.25V10.75A1.25 1.25 0 0 0 17.25 9.5H10.75z"
        fill={color}
        fillRule="nonzero"
      />
    </SvgFrame>
  );
}
