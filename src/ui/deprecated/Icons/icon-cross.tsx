/*
 * Draws a thin cross as one filled contour whose arm ends are arcs of radius 0.75.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

interface CrossProps extends Pick<IconProps, 'color'> {
  /** In pixels; the width is the same. */
  height?: number | string;
}

/**
 * The height is handed on as the frame's size, which is why no separate width is accepted.
 */
export default function Cross({ height = 24, color = '#868D92' }: CrossProps) {
  return (
    <SvgFrame size={height}>
      <path
        d="M12 10.94L6.03 4.97A.75 .75 0 0 0 4.97 6.03L10.94 12L4.97 17.97A.75 .75 0 0 0 6.03 19.03L12 13.06L17.97 19.03A.75 .75 0 0 0 19.03 17.97L13.06 12L19.03 6.03A.75 .75 0 0 0 17.97 4.97L12 10.94z"
        fill={color}
        fillRule="evenodd"
      />
    </SvgFrame>
  );
}
