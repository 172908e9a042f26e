/*
 * Draws two interlocked chain links as one filled path and passes the remaining props on to the
 * frame, apart from ref, which is overridden after the spread.
 */
import { type OpenIconProps, SvgFrame } from './SvgFrame';

/**
 * The inherited color is omitted first so that it can be declared anew with null allowed.
 */
interface LinkProps extends Omit<OpenIconProps, 'color'> {
  color?: string | null;
}

/**
 * Two fallbacks apply: a missing color becomes white through the default, while an explicit null
 * becomes #344765 through ??.
 */
export default function Link({ size = 14, color = '#FFFFFF', ...rest }: LinkProps) {
  return (
    <SvgFrame size={size} fill="none" {...rest} ref={undefined}>
      <path
        className="fill"
        d="M11.29 6.34L12.88 4.75A4.5 4.5 0 0 1 19.25 11.12L16.42 13.94A4.5 4.5 0 0 1 10.06 13.94A1 1 0 0 1 11.47 12.53A2.5 2.5 0 0 0 15.01 12.53L17.83 9.7A2.5 2.5 0 0 0 14.3 6.17L12.71 7.76A1 1 0 0 1 11.29 6.34zM12.71 17.66L11.12 19.25A4.5 4.5 0 0 1 4.75 12.88L7.58 10.06A4.5 4.5 0 0 1 13.94 10.06A1 1 0 0 1 12.53 11.47A2.5 2.5 0 0 0 8.99 11.47L6.17 14.3A2.5 2.5 0 0 0 9.7 17.83L11.29 16.24A1 1 0 0 1 12.71 17.66z"
        fill={color ?? '#344765'}
        fillRule="evenodd"
        clipRule="evenodd"
      />
    </SvgFrame>
  );
}
