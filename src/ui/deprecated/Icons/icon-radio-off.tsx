/*
 * Draws an empty radio button: radius 9.5 plus half the 1-unit outline reaches 10, as wide as
 * RadioOn.
 */
import { type IconProps, SvgFrame, unscaledBox } from './SvgFrame';

export default function RadioOff({ size = 24 }: Pick<IconProps, 'size'>) {
  return (
    <SvgFrame size={size} viewBox={unscaledBox(size)}>
      <circle cx="12" cy="12" r="9.5" fill="#FFF" fillRule="evenodd" stroke="#CBCBCB" />
    </SvgFrame>
  );
}
