/*
 * Draws an empty grey ring whose radius of 11.5 plus half its 1-unit stroke comes to 12.
 */
import { type IconProps, SvgFrame, unscaledBox } from './SvgFrame';

export default function CircleCheckOff({ size = 24 }: Pick<IconProps, 'size'>) {
  return (
    <SvgFrame size={size} viewBox={unscaledBox(size)}>
      <circle cx="12" cy="12" r="11.5" fill="none" fillRule="evenodd" stroke="#C8C8C8" />
    </SvgFrame>
  );
}
