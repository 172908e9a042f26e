/*
 * Draws a dustbin, its lid apart from its body.
 */
import { ZEP } from '../Kestova/Colors';
import { type IconProps, SvgFrame, unscaledBox } from './SvgFrame';

export default function Bin({
  size = 24,
  color = ZEP.Lt.Emphasis.Medium,
}: Pick<IconProps, 'size' | 'color'>) {
  // The box follows the size and the drawing reaches to 19.75 units, so below 20 pixels its right
  // and lower edges are cropped.
  return (
    <SvgFrame size={size} viewBox={unscaledBox(size)}>
      <path
        d="M14.5 4.25H9.5A1 1 0 0 0 8.5 5.25V5.75H5.5A1 1 0 0 0 5.5 7.75H18.5A1 1 0 0 0 18.5 5.75H15.5V5.25A1 1 0 0 0 14.5 4.25zM18 9.25H6L6.75 17.9A2 2 0 0 0 8.75 19.75H15.25A2 2 0 0 0 17.25 17.9L18 9.25z"
        fill={color}
        fillRule="evenodd"
      />
    </SvgFrame>
  );
}
