/*
 * Draws a small grey plus with round ends.
 */
import { type OpenIconProps, SvgFrame } from './SvgFrame';

/**
 * A caller's `size` is taken out and dropped; left in `rest`, it would replace the 24 below.
 */
export default function AddSmall({ size: _, ...rest }: OpenIconProps) {
  return (
    <SvgFrame size={24} {...rest} ref={undefined}>
      <g fill="none" fillRule="evenodd">
        <g fill="#868D92">
          <path d="M12.75 11.25V6.75A.75 .75 0 0 0 11.25 6.75V11.25H6.75A.75 .75 0 0 0 6.75 12.75H11.25V17.25A.75 .75 0 0 0 12.75 17.25V12.75H17.25A.75 .75 0 0 0 17.25 11.25H12.75z" />
        </g>
      </g>
    </SvgFrame>
  );
}
