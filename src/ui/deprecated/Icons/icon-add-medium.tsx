/*
 * Draws a white plus from two crossed bars with round ends, at a fixed 12 pixels.
 */
import { SvgFrame } from './SvgFrame';

export default function AddMedium() {
  return (
    <SvgFrame size={12} viewBox="0 0 12 12">
      <g fill="#FFF" fillRule="evenodd">
        <rect x="5.25" y=".5" width="1.5" height="11" rx=".75" />
        <rect x=".5" y="5.25" width="11" height="1.5" rx=".75" />
      </g>
    </SvgFrame>
  );
}
