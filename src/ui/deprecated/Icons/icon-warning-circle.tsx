/*
 * Draws a white exclamation mark on a red disc of radius 8. The shapes set their own fills, which
 * override the none inherited from the groups.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function WarningCircle({ style }: Pick<IconProps, 'style'>) {
  return (
    <SvgFrame size={18} viewBox="0 0 18 18" style={style}>
      <g fill="none" fillRule="evenodd">
        <g>
          <g>
            <g>
              <path d="M9 1a8 8 0 1 0 0 16A8 8 0 0 0 9 1z" fill="#E62768" fillRule="nonzero" />
              <path d="M8 4h2v6H8z" fill="#FFF" />
              <path d="M8 12h2v2H8z" fill="#FFF" />
            </g>
          </g>
        </g>
      </g>
    </SvgFrame>
  );
}
