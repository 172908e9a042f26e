/*
 * Outlines a small speech bubble. Its path lies 0.65 inside the box, half of the 1.3 stroke, so
 * the line reaches the edges without being cut off.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function NotesHollow({ color = '#868D92' }: Pick<IconProps, 'color'>) {
  return (
    <SvgFrame width={11} height={10} viewBox="0 0 11 10">
      <path
        d="M1.65.65h7.7a1 1 0 0 1 1 1v4.7a1 1 0 0 1-1 1H5.15l-2.5 2v-2h-1a1 1 0 0 1-1-1v-4.7a1 1 0 0 1 1-1z"
        fill="none"
        fillRule="evenodd"
        stroke={color}
        strokeWidth="1.3"
        strokeLinejoin="round"
      />
    </SvgFrame>
  );
}
