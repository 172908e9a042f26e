/*
 * Holds three crosses that share a colour fallback: two thin strokes, a filled thick cross in a
 * 14-unit box, and two strokes inside a ring. Each one destructures the result of useTheme while
 * rendering, so it has to sit below a theme provider.
 */
import type { ComponentProps } from 'react';
import { useTheme } from 'styled-components';
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { type IconProps, SvgFrame } from './SvgFrame';

interface ColorProps {
  /** The theme's low emphasis when absent or empty. */
  color?: string | null;
}

type CloseSmallProps = ColorProps &
  Pick<ComponentProps<typeof SvgFrame>, 'size' | 'strokeWidth' | 'className' | 'style' | 'onClick'>;

/**
 * The caller's className is appended to icon-close-small; when it is empty a trailing space
 * remains, which the class attribute ignores.
 */
export default function CloseSmall({
  size = 24,
  color,
  strokeWidth = 1.5,
  className = '',
  style,
  onClick,
}: CloseSmallProps) {
  const { emphasisLow } = useTheme();
  // The || operator treats an empty string like null, where ?? would let it through as the stroke.
  const paint = { stroke: color || emphasisLow, strokeWidth };
  return (
    <SvgFrame
      size={size}
      fill="none"
      className={`icon-close-small ${className}`}
      style={style}
      onClick={onClick}
      focusable="false"
    >
      <path {...line('m9 9 6 6', paint)} />
      <path {...line('m15 9-6 6', paint)} />
    </SvgFrame>
  );
}

/**
 * This cross is a filled contour, so it takes no strokeWidth; its thickness follows size, and at
 * 28 the 14-unit drawing doubles.
 */
export function Close({ color, size = 14 }: ColorProps & Pick<IconProps, 'size'>) {
  const { emphasisLow } = useTheme();
  return (
    <SvgFrame size={size} viewBox="0 0 14 14" fill="none">
      <path
        d="M.4.4a1.3 1.3 0 0 1 1.85 0L7 5.15 11.75.4a1.3 1.3 0 0 1 1.85 1.85L8.85 7l4.75 4.75a1.3 1.3 0 0 1-1.85 1.85L7 8.85 2.25 13.6A1.3 1.3 0 0 1 .4 11.75L5.15 7 .4 2.25A1.3 1.3 0 0 1 .4.4z"
        fill={color || emphasisLow}
      />
    </SvgFrame>
  );
}

/**
 * The ring has radius 7.25 around 12,12 and so spans 4.75 to 19.25; the diagonals stay inside it,
 * running from 9.75 to 14.25.
 */
export function CloseCircle({
  size = 24,
  style,
  color,
}: ColorProps & Pick<IconProps, 'size' | 'style'>) {
  const { emphasisLow } = useTheme();
  const paint = { className: 'stroke', stroke: color || emphasisLow };
  return (
    <SvgFrame size={size} fill="none" style={style}>
      <path {...line('M12 4.75a7.25 7.25 0 1 0 0 14.5 7.25 7.25 0 0 0 0-14.5z', paint)} />
      <path {...line('m9.75 9.75 4.5 4.5', paint)} />
      <path {...line('m14.25 9.75-4.5 4.5', paint)} />
    </SvgFrame>
  );
}
