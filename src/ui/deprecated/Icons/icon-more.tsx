/*
 * Draws the same three stacked dots as Kebab but has no default colour, and sets the fill through
 * an inline style, which outranks ordinary stylesheet rules.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function More({ color }: Pick<IconProps, 'color'>) {
  return (
    <SvgFrame size={24}>
      <path
        d="M12 2.25a2.25 2.25 0 1 1 0 4.5 2.25 2.25 0 0 1 0-4.5zm0 7.5a2.25 2.25 0 1 1 0 4.5 2.25 2.25 0 0 1 0-4.5zm0 7.5a2.25 2.25 0 1 1 0 4.5 2.25 2.25 0 0 1 0-4.5z"
        style={{ fill: color }}
      />
    </SvgFrame>
  );
}
