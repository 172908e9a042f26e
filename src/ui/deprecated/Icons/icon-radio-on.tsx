/*
 * Draws a chosen radio button: a grey disc of radius 10 under a white dot of radius 4.
 */
import { type IconProps, SvgFrame, unscaledBox } from './SvgFrame';

export default function RadioOn({ size = 24 }: Pick<IconProps, 'size'>) {
  return (
    <SvgFrame size={size} viewBox={unscaledBox(size)}>
      <circle cx="12" cy="12" r="10" fill="#868D92" />
      <circle cx="12" cy="12" r="4" fill="#FFF" />
    </SvgFrame>
  );
}
