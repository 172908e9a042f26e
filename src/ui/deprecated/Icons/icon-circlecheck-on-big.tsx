/*
 * Draws a 72-unit disc with a tick cut out of it: under the evenodd rule the inner contour becomes
 * a hole that shows the background.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function CircleCheckOnBig({ color = '#0B752E' }: Pick<IconProps, 'color'>) {
  return (
    <SvgFrame size={72} viewBox="0 0 72 72" fill="none">
      <path
        d="M36 72A36 36 0 1 1 72 36A36 36 0 0 1 36 72zM22.94 35.56L31.36 43.97L48.92 23.7A2.75 2.75 0 0 1 53.08 27.3L33.58 49.8A2.75 2.75 0 0 1 29.56 49.94L19.06 39.44A2.75 2.75 0 0 1 22.94 35.56z"
        fill={color}
        fillRule="evenodd"
        clipRule="evenodd"
      />
    </SvgFrame>
  );
}
