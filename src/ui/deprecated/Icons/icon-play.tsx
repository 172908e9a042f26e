/*
 * Draws the outline of a rounded play triangle; the colour goes to its stroke, since the frame
 * sets no fill. The clip is found by its id, so both strings must change together.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { type IconProps, SvgFrame } from './SvgFrame';

export default function Play({ size = 24, color = '#ffffff' }: Pick<IconProps, 'size' | 'color'>) {
  return (
    <SvgFrame size={size} fill="none">
      <g clipPath="url(#clip0_7068_13666)">
        <path
          {...line(
            'M8.75 6.9v10.2a.75.75 0 0 0 1.14.64l8.3-5.1a.75.75 0 0 0 0-1.28l-8.3-5.1a.75.75 0 0 0-1.14.64z',
            { stroke: color },
          )}
        />
      </g>
      <defs>
        <clipPath id="clip0_7068_13666">
          <rect width={size} height={size} />
        </clipPath>
      </defs>
    </SvgFrame>
  );
}
