/*
 * Draws a bell crossed out by a slanting line, both in the same colour.
 */
import { type OpenIconProps, SvgFrame } from './SvgFrame';

export default function Bell3Reject({ color = 'black', size = 20, ...rest }: OpenIconProps) {
  // The bell is in pieces so that a gap stays open on either side of the line. Along the line x +
  // y is 22.5; the cut edges run parallel to it, at about 20.38 and 24.62, so moving the line
  // means cutting the pieces anew.
  return (
    <SvgFrame size={size} viewBox="0 0 20 20" fill="none" {...rest} ref={undefined}>
      <path
        d="M4.5 13.25A2 2 0 0 0 3.44 16.94L4.39 15.99A.75 .75 0 0 1 4.5 14.5V13.25z"
        fill={color}
      />
      <path d="M4.5 14.5H5.88L7.13 13.25H4.5A2 2 0 0 0 4.25 13.27V14.5H4.5z" fill={color} />
      <path d="M10.12 14.5H15.5V13.25H11.37L10.12 14.5z" fill={color} />
      <path d="M15.5 17.25H7.37L8.62 16H15.5V17.25z" fill={color} />
      <path
        d="M15.25 14.5V13.25H15.5A2 2 0 0 1 15.5 17.25H15.25V16H15.5A.75 .75 0 0 0 15.5 14.5H15.25z"
        fill={color}
      />
      <path
        d="M12.92 5.83A4.08 4.08 0 0 1 13.62 6.76L14.53 5.85A5.38 5.38 0 0 0 4.63 8.75V13.75H5.88V8.75A4.12 4.12 0 0 1 12.92 5.83z"
        fill={color}
      />
      <path d="M10 1.25a1.25 1.25 0 1 0 0 2.5 1.25 1.25 0 0 0 0-2.5z" fill={color} />
      <path d="M18.75 3.75 4 18.5" stroke={color} strokeWidth="1.25" strokeLinecap="round" />
    </SvgFrame>
  );
}
