/*
 * Draws a left chevron, white by default, as a filled polygon in an 8 by 13 box with its tip at
 * x=0; className goes to the frame for outside styling.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Left({
  color = '#fff',
  className = '',
}: Pick<IconProps, 'color' | 'className'>) {
  return (
    <SvgFrame width={8} height={13} viewBox="0 0 8 13" className={className}>
      <g stroke="none" strokeWidth="1" fill="none" fillRule="evenodd">
        <g className="fill" fill={color}>
          <polygon points="5.65 0.4 6.42 0.07 7.2 0.4 7.52 1.17 7.2 1.95 2.65 6.5 7.2 11.05 7.52 11.83 7.2 12.6 6.42 12.93 5.65 12.6 0.32 7.28 0 6.5 0.32 5.72" />
        </g>
      </g>
    </SvgFrame>
  );
}
