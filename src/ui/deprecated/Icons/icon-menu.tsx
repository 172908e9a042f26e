/*
 * Draws three rounded horizontal bars, each 2 units thick; a color that is undefined, null or
 * empty becomes white.
 */
import { SvgFrame } from './SvgFrame';

interface MenuProps {
  color?: string | null;
}

export default function Menu({ color }: MenuProps) {
  return (
    <SvgFrame width={18} height={12} viewBox="0 0 18 12">
      <g stroke="none" fill="none">
        <g fill={color || '#ffffff'}>
          <path d="M1 0h16a1 1 0 0 1 0 2H1a1 1 0 0 1 0-2zm0 5h16a1 1 0 0 1 0 2H1a1 1 0 0 1 0-2zm0 5h16a1 1 0 0 1 0 2H1a1 1 0 0 1 0-2z" />
        </g>
      </g>
    </SvgFrame>
  );
}
