/*
 * Draws a box open on the right with an arrow leaving through the gap. The box is a filled
 * contour, while the arrow is stroked; the shaft's square cap adds 0.75, taking it from 19.25 to
 * 20, just short of the head's tip at 20.25.
 */
import { SvgFrame } from './SvgFrame';

export default function Export() {
  return (
    <SvgFrame width={30} height={24}>
      <g fill="none" fillRule="evenodd">
        <path
          d="M13.75 8A1.25 1.25 0 0 0 12.5 6.75H6A1.25 1.25 0 0 0 4.75 8V16A1.25 1.25 0 0 0 6 17.25H12.5A1.25 1.25 0 0 0 13.75 16V15A.75 .75 0 0 1 15.25 15V16A2.75 2.75 0 0 1 12.5 18.75H6A2.75 2.75 0 0 1 3.25 16V8A2.75 2.75 0 0 1 6 5.25H12.5A2.75 2.75 0 0 1 15.25 8V9A.75 .75 0 0 1 13.75 9V8z"
          fill="#979797"
          fillRule="nonzero"
        />
        <path d="M17 8.75 20.25 12 17 15.25" stroke="#979797" strokeWidth="1.5" />
        <path d="M9.5 12h9.75" stroke="#979797" strokeWidth="1.5" strokeLinecap="square" />
      </g>
    </SvgFrame>
  );
}
