/*
 * Outlines a speech bubble with its tail at the lower left. Rest props come after viewBox and can
 * therefore replace it.
 */
import { type OpenIconProps, SvgFrame } from './SvgFrame';

export default function DunavoNotes({ color, size = 12, ...rest }: OpenIconProps) {
  return (
    <SvgFrame size={size} viewBox="0 0 12 12" {...rest} ref={undefined}>
      <path
        d="M1.5 10.7V3A1.5 1.5 0 0 1 3 1.5h6A1.5 1.5 0 0 1 10.5 3v4A1.5 1.5 0 0 1 9 8.5H3.9z"
        fill="none"
        stroke={color}
        strokeLinejoin="round"
      />
    </SvgFrame>
  );
}
