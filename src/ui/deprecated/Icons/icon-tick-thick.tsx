/*
 * Draws a heavy tick as a filled shape, 2.5 units thick with round ends. The colour is therefore a
 * fill, and no stroke width applies.
 */
import { type IconProps, SvgFrame, unscaledBox } from './SvgFrame';

export default function TickThick({
  size = 24,
  color = '#00AC00',
  style,
}: Omit<IconProps, 'className'>) {
  return (
    <SvgFrame size={size} viewBox={unscaledBox(size)} style={style}>
      <path
        d="M10.44 13.67L7.63 10.87A1.25 1.25 0 0 0 5.87 12.63L9.62 16.38A1.25 1.25 0 0 0 11.44 16.32L18.44 8.32A1.25 1.25 0 0 0 16.56 6.68L10.44 13.67z"
        fill={color}
        fillRule="evenodd"
      />
    </SvgFrame>
  );
}
