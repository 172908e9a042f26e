/*
 * Draws a white tick on a green disc that fills the whole box of 24. Colours and size are fixed;
 * the caller can set the style alone.
 */
import { type IconProps, SvgFrame } from './SvgFrame';

export default function TickGreen({ style }: Pick<IconProps, 'style'>) {
  return (
    <SvgFrame size={24} style={style}>
      <g fill="none" fillRule="evenodd">
        <circle cx="12" cy="12" r="12" fill="#00AC00" />
        <path
          d="M10.44 14.67L7.63 11.87A1.25 1.25 0 0 0 5.87 13.63L9.62 17.38A1.25 1.25 0 0 0 11.44 17.32L18.44 9.32A1.25 1.25 0 0 0 16.56 7.68L10.44 14.67z"
          fill="#FFF"
        />
      </g>
    </SvgFrame>
  );
}
