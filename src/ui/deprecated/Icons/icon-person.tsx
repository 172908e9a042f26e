/*
 * Draws a head and shoulders through a mask: the shape is painted white there, so the grey square
 * beneath shows just inside it. The visible colour is therefore the square's.
 */
import { SvgFrame } from './SvgFrame';

export default function Person() {
  return (
    <div>
      <SvgFrame size={24} xmlnsXlink="http://www.w3.org/1999/xlink">
        <defs>
          <path
            id="a"
            d="M12 4.5a3.75 3.75 0 1 0 0 7.5 3.75 3.75 0 0 0 0-7.5zM12 13.5c-4.1 0-6.7 1.7-7.2 4.35a1 1 0 0 0 1 1.15h12.4a1 1 0 0 0 1-1.15c-.5-2.65-3.1-4.35-7.2-4.35z"
          />
        </defs>
        <mask id="b" fill="#fff">
          <use xlinkHref="#a" />
        </mask>
        <path d="M0 0h24v24H0z" fill="#7B8A9F" mask="url(#b)" />
      </SvgFrame>
    </div>
  );
}
