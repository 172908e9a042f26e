/*
 * Draws two overlapping speech bubbles with three dots in the front one; the constants give each
 * role its own paint.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { SvgFrame } from './SvgFrame';

const front = { fill: '#E1F0FF', stroke: '#2E5FE8', strokeWidth: 2.5 };
/**
 * This paint has no fill because the rear bubble is an open path that traces just the part left
 * visible beside and below the front one.
 */
const behind = { stroke: '#344765', strokeWidth: 2.5 };
/**
 * Each dot is a circle of radius 2, so a stroke of 2 covers radii 1 to 3.
 */
const dot = { stroke: '#2E5FE8', strokeWidth: 2 };

export default function HelpChat() {
  return (
    <SvgFrame size={64} viewBox="0 0 64 64" fill="none">
      <path
        {...line(
          'M13.25 9.25h28a5 5 0 0 1 5 5v16a5 5 0 0 1-5 5H23l-7.1 6.4a1.25 1.25 0 0 1-2.1-.93v-5.47h-.55a5 5 0 0 1-5-5v-16a5 5 0 0 1 5-5z',
          front,
        )}
      />
      <path
        {...line(
          'M52.25 20.5a5 5 0 0 1 3.5 4.75v18a5 5 0 0 1-5 5h-.55v5.47a1.25 1.25 0 0 1-2.1.93L41 48.25H25.25',
          behind,
        )}
      />
      <path {...line('M18.25 20.25a2 2 0 1 0 0 4 2 2 0 0 0 0-4z', dot)} />
      <path {...line('M27.25 20.25a2 2 0 1 0 0 4 2 2 0 0 0 0-4z', dot)} />
      <path {...line('M36.25 20.25a2 2 0 1 0 0 4 2 2 0 0 0 0-4z', dot)} />
    </SvgFrame>
  );
}
