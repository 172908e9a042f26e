/*
 * Draws a board of three outlined boxes: a tall one on the left and two stacked on the right, both
 * columns running from 4.75 to 19.25. One paint object serves all three.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { type IconProps, SvgFrame } from './SvgFrame';

interface ScheduleProps extends Pick<IconProps, 'style'> {
  color?: string | null;
}

export default function Schedule({ color, style }: ScheduleProps) {
  // Null and undefined take the blue, while an empty string is kept as it is.
  const paint = { className: 'stroke', stroke: color ?? '#2E5FE8' };
  return (
    <SvgFrame width={25} height={24} viewBox="0 0 25 24" fill="none" style={style}>
      <path
        {...line(
          'M6.25 4.75h3.5a1.5 1.5 0 0 1 1.5 1.5v11.5a1.5 1.5 0 0 1-1.5 1.5h-3.5a1.5 1.5 0 0 1-1.5-1.5v-11.5a1.5 1.5 0 0 1 1.5-1.5z',
          paint,
        )}
      />
      <path
        {...line(
          'M16.25 4.75h2.5a1.5 1.5 0 0 1 1.5 1.5v2.5a1.5 1.5 0 0 1-1.5 1.5h-2.5a1.5 1.5 0 0 1-1.5-1.5v-2.5a1.5 1.5 0 0 1 1.5-1.5z',
          paint,
        )}
      />
      <path
        {...line(
          'M16.25 13.25h2.5a1.5 1.5 0 0 1 1.5 1.5v3a1.5 1.5 0 0 1-1.5 1.5h-2.5a1.5 1.5 0 0 1-1.5-1.5v-3a1.5 1.5 0 0 1 1.5-1.5z',
          paint,
        )}
      />
    </SvgFrame>
  );
}
