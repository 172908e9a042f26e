/*
 * Draws a rounded triangle with an exclamation mark left open in it. The mark's bar and dot wind
 * against the triangle, so they are holes under either fill rule.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

interface ErrorTriangleProps extends Pick<IconProps, 'color'> {
  /** In pixels. */
  width?: number | string;
  height?: number | string;
}

/**
 * The defaults equal the viewBox, so one drawing unit is one pixel until a caller changes them.
 */
export default function ErrorTriangle({
  color = '#C1C1C1',
  width = 45,
  height = 40,
}: ErrorTriangleProps) {
  return (
    <SvgFrame width={width} height={height} viewBox="0 0 45 40">
      <path
        d="M19.04 2.21A4 4 0 0 1 25.96 2.21L44.41 33.99A4 4 0 0 1 40.95 40H4.05A4 4 0 0 1 .59 33.99L19.04 2.21zM20.12 14.11L20.93 25.07A1 1 0 0 0 21.93 26H23.07A1 1 0 0 0 24.07 25.07L24.88 14.11A1.5 1.5 0 0 0 23.38 12.5H21.62A1.5 1.5 0 0 0 20.12 14.11zM22.5 34A2.5 2.5 0 0 0 25 31.5A2.5 2.5 0 1 0 22.5 34z"
        fill={color}
      />
    </SvgFrame>
  );
}
