/*
 * Draws two opposed arrows, with a separate path for each of the two sizes instead of scaling one.
 * The size picks both the path and the component that frames it.
 */
import BaseIcon from '../Kestova/Icons/Icon/BaseIcon';
import { type IconProps, SvgFrame } from './SvgFrame';

/** Drawn for sizes 24 and 18 only; the smaller one takes the colour of the design system's icons. */
export default function SyncWhiteLrg({
  size = 24,
  color = '#FFF',
  style,
}: Omit<IconProps, 'className'>) {
  // Compared as text, so the number 24 and the string '24' match alike, while '24px' does not.
  switch (String(size)) {
    case '24':
      return (
        <SvgFrame size="24px" style={style}>
          <path
            className="fill"
            d="M4.75 9H17.44L14.72 6.28A.75 .75 0 0 1 15.78 5.22L19.78 9.22A.75 .75 0 0 1 19.25 10.5H4.75A.75 .75 0 0 1 4.75 9zM19.25 15H6.56L9.28 17.72A.75 .75 0 0 1 8.22 18.78L4.22 14.78A.75 .75 0 0 1 4.75 13.5H19.25A.75 .75 0 0 1 19.25 15z"
            fill={color}
            fillRule="evenodd"
          />
        </SvgFrame>
      );
    case '18':
      return (
        <BaseIcon width={18} height={18} viewBox="0 0 18 18" style={style}>
          <path
            d="M3.25 6.5H12.94L11.22 4.78A.75 .75 0 0 1 12.28 3.72L15.28 6.72A.75 .75 0 0 1 14.75 8H3.25A.75 .75 0 0 1 3.25 6.5zM14.75 11.5H5.06L6.78 13.22A.75 .75 0 0 1 5.72 14.28L2.72 11.28A.75 .75 0 0 1 3.25 10H14.75A.75 .75 0 0 1 14.75 11.5z"
            fill={color}
          />
        </BaseIcon>
      );
    // Thrown while rendering, so an unsupported size fails the nearest error boundary rather than
    // showing a wrong drawing.
    default:
      throw new Error('Unsupported size');
  }
}
