/*
 * Draws a question mark in a ring as one filled path. The ring's inner circle runs against the
 * outer one, so the nonzero rule empties the space inside it, and the mark and its dot fill again
 * within that space.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Help({ style }: Pick<IconProps, 'style'>) {
  return (
    <SvgFrame size={18} viewBox="0 0 18 18" style={style}>
      <path
        d="M9 18A9 9 0 1 1 18 9A9 9 0 0 1 9 18zM9 16.5A7.5 7.5 0 0 0 16.5 9A7.5 7.5 0 1 0 9 16.5zM6.87 5.08A2.9 2.9 0 1 1 10.52 9.47A2.37 2.37 0 0 0 9.9 9.95A.73 .73 0 0 0 9.75 10.42A.75 .75 0 0 1 8.25 10.42A2.19 2.19 0 0 1 8.72 9.03A3.78 3.78 0 0 1 9.75 8.18A.75 .75 0 0 1 9.77 8.17A1.4 1.4 0 1 0 7.69 6.95A.75 .75 0 0 1 6.19 6.95A2.81 2.81 0 0 1 6.87 5.08zM9 13.95A.95 .95 0 1 1 9.95 13A.95 .95 0 0 1 9 13.95z"
        fill="#ABDDF9"
        fillRule="nonzero"
      />
    </SvgFrame>
  );
}
