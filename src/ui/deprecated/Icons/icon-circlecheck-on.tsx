/*
 * Paints a white tick over a coloured disc, so unlike the big variant the tick stays white on any
 * background. The circle must come first, because later shapes cover earlier ones.
 */
import { type IconProps, SvgFrame, unscaledBox } from './SvgFrame';

export default function CircleCheckOn({
  size = 24,
  color = '#1A90DC',
}: Pick<IconProps, 'size' | 'color'>) {
  return (
    <SvgFrame size={size} viewBox={unscaledBox(size)}>
      <g fill="none" fillRule="evenodd">
        <circle cx="12" cy="12" r="12" fill={color} />
        <path
          d="M10.45 14.53L7.71 11.79A1 1 0 0 0 6.29 13.21L9.79 16.71A1 1 0 0 0 11.26 16.65L17.76 9.15A1 1 0 0 0 16.24 7.85L10.45 14.53z"
          fill="#FFF"
        />
      </g>
    </SvgFrame>
  );
}
