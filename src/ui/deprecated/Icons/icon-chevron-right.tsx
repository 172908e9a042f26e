/*
 * Mirrors the left chevron: each x is 8 minus its counterpart there, so 5.65 becomes 2.35 and the
 * tip moves from 0 to 8.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Right({
  color = '#fff',
  className = '',
}: Pick<IconProps, 'color' | 'className'>) {
  return (
    <SvgFrame width={8} height={13} viewBox="0 0 8 13" className={className}>
      <g className="fill" fill={color}>
        <polygon points="2.35 0.4 1.58 0.07 0.8 0.4 0.48 1.17 0.8 1.95 5.35 6.5 0.8 11.05 0.48 11.83 0.8 12.6 1.58 12.93 2.35 12.6 7.68 7.28 8 6.5 7.68 5.72" />
      </g>
    </SvgFrame>
  );
}
