/*
 * Draws a filled bell with its clapper as one path in a single colour. The frame's class is fixed,
 * and focusable false keeps older browsers from tabbing to it.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Notification({
  size = 24,
  color = '#ABDDF9',
}: Pick<IconProps, 'size' | 'color'>) {
  return (
    <SvgFrame size={size} className="icon-notification" focusable="false">
      <path
        d="M12 4a5.25 5.25 0 0 0-5.25 5.25v2.9c0 .7-.2 1.35-.6 1.9l-1.3 1.9A.8.8 0 0 0 5.5 17.25h13a.8.8 0 0 0 .65-1.25l-1.3-1.95a3.4 3.4 0 0 1-.6-1.9v-2.9A5.25 5.25 0 0 0 12 4zM9.75 18.5h4.5a2.25 2.25 0 0 1-4.5 0z"
        fill={color}
        fillRule="nonzero"
      />
    </SvgFrame>
  );
}
