/*
 * Draws a play triangle on a bulging screen, with the top and right edges of a second screen
 * behind it.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { SvgFrame } from './SvgFrame';

/**
 * The screen and the triangle both use this paint, so a change here recolours them together.
 */
const front = { fill: '#E1F0FF', stroke: '#2E5FE8', strokeWidth: 2.5 };
const behind = { stroke: '#344765', strokeWidth: 2.5 };

/**
 * The rear outline is drawn last yet doesn't cross the front screen: it is an open line that stops
 * near 52.8,37.2, outside the front's right edge at about x=47.
 */
export default function HelpVideos() {
  return (
    <SvgFrame size={64} viewBox="0 0 64 64" fill="none">
      <path
        {...line(
          'M13.4 21.7a120 120 0 0 1 28.7 0 5 5 0 0 1 4.4 4.3 70 70 0 0 1 0 19 5 5 0 0 1-4.4 4.3 120 120 0 0 1-28.7 0A5 5 0 0 1 9 45a70 70 0 0 1 0-19 5 5 0 0 1 4.4-4.3z',
          front,
        )}
      />
      <path
        {...line(
          'M24 30.1v10.8a1 1 0 0 0 1.5.87l9.3-5.4a1 1 0 0 0 0-1.74l-9.3-5.4a1 1 0 0 0-1.5.87z',
          front,
        )}
      />
      <path
        {...line(
          'M17.3 14.2a5 5 0 0 1 4.1-3.5 120 120 0 0 1 28.7 0 5 5 0 0 1 4.4 4.3 70 70 0 0 1 0 19 5 5 0 0 1-1.7 3.2',
          behind,
        )}
      />
    </SvgFrame>
  );
}
