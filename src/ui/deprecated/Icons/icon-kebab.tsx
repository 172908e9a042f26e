/*
 * Draws three dots stacked 7.5 units apart; the fill sits on their group, so one color reaches all
 * of them.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Kebab({
  size = 24,
  color = '#c8c8c8',
  style,
}: Pick<IconProps, 'size' | 'color' | 'style'>) {
  return (
    <SvgFrame size={size} style={style}>
      <g fill={color}>
        <circle cx="12" cy="4.5" r="2.25" />
        <circle cx="12" cy="12" r="2.25" />
        <circle cx="12" cy="19.5" r="2.25" />
      </g>
    </SvgFrame>
  );
}
