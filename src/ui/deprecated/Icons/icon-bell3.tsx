/*
 * Draws a bell from three filled shapes: a hollow base, a dome and a knob.
 */
import { type OpenIconProps, SvgFrame } from './SvgFrame';

export default function Bell3({ color = 'black', size = 20, ...rest }: OpenIconProps) {
  // The caller's attributes come after the size, box and fill set here and so can replace them,
  // while `color` reaches the paths alone.
  return (
    <SvgFrame size={size} viewBox="0 0 20 20" fill="none" {...rest} ref={undefined}>
      <path
        d="M15.5 13.25A2 2 0 0 1 15.5 17.25H4.5A2 2 0 0 1 4.5 13.25H15.5zM15.5 14.5H4.5A.75 .75 0 0 0 4.5 16H15.5A.75 .75 0 0 0 15.5 14.5z"
        fill={color}
      />
      <path
        d="M4.63 8.75V13.75H5.88V8.75A4.13 4.13 0 0 1 14.13 8.75V13.75H15.38V8.75A5.38 5.38 0 0 0 4.63 8.75z"
        fill={color}
      />
      <path d="M10 1.25a1.25 1.25 0 1 0 0 2.5 1.25 1.25 0 0 0 0-2.5z" fill={color} />
    </SvgFrame>
  );
}
