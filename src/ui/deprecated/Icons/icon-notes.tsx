/*
 * Draws a solid white speech bubble from a rounded box and a triangular tail that overlaps it by
 * half a unit.
 */
import { SvgFrame } from './SvgFrame';

export default function Notes() {
  return (
    <SvgFrame width={11} height={10} viewBox="0 0 11 10">
      <g stroke="none" fill="none">
        <g fill="#FFFFFF">
          <rect width="11" height="7.5" rx="1" />
          <path d="M2 7v3l4-3z" />
        </g>
      </g>
    </SvgFrame>
  );
}
