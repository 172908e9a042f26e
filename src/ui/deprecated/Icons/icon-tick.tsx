/*
 * Draws a tick 1.5 units thick as a filled shape. A stylesheet rule for the path's fill class
 * would win over the colour given here.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Tick({
  size = 24,
  color = '#363D46',
  style,
}: Omit<IconProps, 'className'>) {
  return (
    <SvgFrame size={size} className="icon-tick" style={style} focusable="false">
      <path
        className="fill"
        d="M9.73 15.92L6.03 12.22A.75 .75 0 0 0 4.97 13.28L9.22 17.53A.75 .75 0 0 0 10.3 17.51L19.05 8.01A.75 .75 0 0 0 17.95 6.99L9.73 15.92z"
        fill={color}
        fillRule="evenodd"
      />
    </SvgFrame>
  );
}
