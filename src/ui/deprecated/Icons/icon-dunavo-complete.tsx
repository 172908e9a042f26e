/*
 * Draws a disc with a tick cut out: the two contours wind in opposite directions, so the nonzero
 * rule leaves the tick empty.
 */
import { type OpenIconProps, SvgFrame } from './SvgFrame';

/**
 * The undefined ref follows the spread, so a ref among the rest props is not forwarded.
 */
export default function DunavoComplete({ color, size = 12, ...rest }: OpenIconProps) {
  return (
    <SvgFrame size={size} viewBox="0 0 12 12" {...rest} ref={undefined}>
      <path
        d="M6 1a5 5 0 1 0 0 10A5 5 0 0 0 6 1zM4.32 5.78L5.38 6.83L7.86 4.1A.6 .6 0 0 1 8.74 4.9L5.84 8.1A.6 .6 0 0 1 4.98 8.12L3.48 6.62A.6 .6 0 0 1 4.32 5.78z"
        fill={color}
        fillRule="nonzero"
      />
    </SvgFrame>
  );
}
