/*
 * Outlines a larger grey speech bubble; its half-unit edges keep the 1-unit stroke on whole pixels
 * and inside the box.
 */
import { SvgFrame } from './SvgFrame';

export default function NotesLarge() {
  return (
    <SvgFrame width={18} height={16} viewBox="0 0 18 16">
      <path
        d="M3.5.5h11a3 3 0 0 1 3 3v6a3 3 0 0 1-3 3H8l-3.5 3v-3h-1a3 3 0 0 1-3-3v-6a3 3 0 0 1 3-3z"
        fill="none"
        fillRule="evenodd"
        stroke="#C1C1C1"
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </SvgFrame>
  );
}
