/*
 * Draws a padlock from a filled body and a stroked rounded rectangle whose lower part lies over
 * the body and merges with it in the same colour.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Lock({ style, color = '#C1C1C1' }: Pick<IconProps, 'style' | 'color'>) {
  return (
    <SvgFrame size={24} style={style}>
      <g fill="none" fillRule="evenodd">
        <rect x="5" y="10" width="14" height="10" rx="1.5" fill={color} />
        <rect x="8" y="5" width="8" height="12" rx="4" stroke={color} strokeWidth="2" />
      </g>
    </SvgFrame>
  );
}
