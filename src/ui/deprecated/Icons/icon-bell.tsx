/*
 * Draws a black bell that takes only a class from its caller.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Bell({ className }: Pick<IconProps, 'className'>) {
  // Width and height are given apart because `size` would make them equal; SvgFrame spreads them
  // after its own, so they stand.
  return (
    <SvgFrame width={13} height={16} viewBox="0 0 13 16" className={className}>
      <path
        d="M5.5 1A1 1 0 0 1 7.5 1V1.6A4.5 4.5 0 0 1 11 6V9.2A3.1 3.1 0 0 0 11.7 11.15L12.65 12.3A.75 .75 0 0 1 12.05 13.5H.95A.75 .75 0 0 1 .35 12.3L1.3 11.15C1.75 10.6 2 9.9 2 9.2V6A4.5 4.5 0 0 1 5.5 1.6V1zM6.5 16Q4.5 16 4.5 14.25H8.5Q8.5 16 6.5 16z"
        fill="#000"
        fillRule="nonzero"
      />
    </SvgFrame>
  );
}
