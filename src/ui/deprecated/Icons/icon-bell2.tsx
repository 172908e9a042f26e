/*
 * Draws a bell on 32 units in two forms: one in lines, and one as a filled shape with a dot at its
 * upper right.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { SvgFrame } from './SvgFrame';

export default function Bell2({ color }: { color?: string | null }) {
  // Only null and undefined bring in the default here, while the accent colour below is replaced
  // when it is an empty string too.
  const paint = { className: 'stroke', stroke: color ?? '#8290AA', strokeWidth: 2 };
  return (
    <SvgFrame size={32} viewBox="0 0 32 32" fill="none">
      <path
        {...line(
          'M16 5.25a7 7 0 0 0-7 7v4.1c0 .9-.26 1.77-.75 2.52l-1.3 2A1.2 1.2 0 0 0 7.95 22.75h16.1a1.2 1.2 0 0 0 1-1.88l-1.3-2A4.6 4.6 0 0 1 23 16.35v-4.1a7 7 0 0 0-7-7z',
          paint,
        )}
      />
      <path {...line('M13.25 26.75a4 4 0 0 0 5.5 0', paint)} />
    </SvgFrame>
  );
}

/** Only the dot shows by itself: the screens colour the bell by its class. */
export function Bell2WithIndicator({ accentColor }: { accentColor?: string | null }) {
  // The dot has a radius of 1, enlarged four times around (23, 9). The bell is cut away around the
  // same point at a radius of 6, which leaves a gap of 2 units between them.
  return (
    <SvgFrame
      size={32}
      viewBox="0 0 32 32"
      fillRule="evenodd"
      clipRule="evenodd"
      strokeLinejoin="round"
      strokeMiterlimit="2"
    >
      <path
        className="fill"
        d="M17 9A6 6 0 0 0 23 15V16.8A4.6 4.6 0 0 0 23.75 19.32L25.05 21.32A1.2 1.2 0 0 1 24.05 23.2H7.95A1.2 1.2 0 0 1 6.95 21.32L8.25 19.32C8.74 18.57 9 17.7 9 16.8V13.2A7 7 0 0 1 14.5 6.4V6A1.5 1.5 0 0 1 17.5 6V6.4A7 7 0 0 1 17.58 6.42A6 6 0 0 0 17 9zM16 28.25A3.25 3.25 0 0 0 19.25 25H12.75A3.25 3.25 0 0 0 16 28.25z"
        fill="none"
      />
      <g transform="translate(23 9) scale(4)">
        <circle r="1" fill={accentColor || 'rgb(255,202,105)'} />
      </g>
    </SvgFrame>
  );
}
