/*
 * Draws a ring with a gap: the arc covers 300 of 360 degrees. Its stroke does not scale, so the
 * line stays 2 pixels wide whatever size the ring is given.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

/** Stands still: whoever shows it turns it. */
export default function Spinner({
  className = '',
  size = 20,
  color = '#FFFFFF',
}: Pick<IconProps, 'className' | 'size' | 'color'>) {
  return (
    <SvgFrame xmlns={undefined} size={size} viewBox="0 0 20 20" className={className}>
      <g fill="none">
        <g id="loader" stroke={color} strokeWidth="2" strokeLinecap="round">
          <path
            d="M2.64 14.25A8.5 8.5 0 1 1 10 18.5"
            transform="rotate(-330 10 10)"
            vectorEffect="non-scaling-stroke"
          />
        </g>
      </g>
    </SvgFrame>
  );
}
