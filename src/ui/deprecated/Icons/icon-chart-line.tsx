/*
 * Draws a fixed grey line graph that climbs, dips and climbs again, with small arcs rounding its
 * two inner corners.
 */
import { SvgFrame } from './SvgFrame';

export default function ChartLine() {
  return (
    <SvgFrame size={24}>
      <g fill="none" fillRule="evenodd">
        <g stroke="#868D92" strokeWidth="2">
          <path d="M4 17.25L8.8 11.8A1 1 0 0 1 10.25 11.75L12.49 13.99A1 1 0 0 0 13.95 13.94L20 7" />
        </g>
      </g>
    </SvgFrame>
  );
}
