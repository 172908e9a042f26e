/*
 * Draws an exclamation mark in a coloured disc.
 */
import { type IconProps, SvgFrame, unscaledBox } from './SvgFrame';

export default function Alert({
  size = 24,
  color = '#E62768',
  className = '',
}: Pick<IconProps, 'size' | 'color' | 'className'>) {
  // The mark is a hole in the coloured path, and the white disc beneath shows through it; without
  // that disc the page's background would.
  return (
    <SvgFrame size={size} viewBox={unscaledBox(size)} className={className}>
      <g fill="none" fillRule="evenodd">
        <circle cx="10" cy="10" r="10" fill="#fff" />
        <path
          d="M10 0a10 10 0 1 0 0 20 10 10 0 0 0 0-20zM9 5h2v6H9V5zm0 8h2v2H9v-2z"
          fill={color}
          fillRule="nonzero"
        />
      </g>
    </SvgFrame>
  );
}
