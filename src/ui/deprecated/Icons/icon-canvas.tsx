/*
 * Draws a picture placeholder: a rounded border, a zigzag ridge and a small ring at the upper
 * right, all outlined in the one color.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

interface CanvasProps extends Pick<IconProps, 'color'> {
  /** In pixels. */
  width?: number | string;
  height?: number | string;
}

/**
 * The viewBox stays 32 by 26 for any width and height, so the drawing scales with them and its
 * stroke thickens too.
 */
export default function Canvas({ width = 32, height = 26, color = '#979797' }: CanvasProps) {
  return (
    <SvgFrame width={width} height={height} viewBox="0 0 32 26" className="icon-canvas">
      <g stroke="none" strokeWidth="1" fill="none" fillRule="evenodd">
        <g stroke={color} strokeWidth="2">
          <rect x="1" y="1" width="30" height="24" rx="3" />
          <path d="m1.5 20.5 9-9 7.5 7.5 4-4 8.5 8.5" />
          <circle cx="22.5" cy="8.5" r="2.5" />
        </g>
      </g>
    </SvgFrame>
  );
}
