/*
 * Draws three rounded grey bars standing on a common baseline at y=20, the middle one tallest; it
 * takes no props.
 */
import { SvgFrame } from './SvgFrame';

export default function ChartBar() {
  return (
    <SvgFrame size={24}>
      <g fill="#868D92">
        <path d="M5 12h2a1 1 0 0 1 1 1v6a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1v-6a1 1 0 0 1 1-1zM11 4h2a1 1 0 0 1 1 1v14a1 1 0 0 1-1 1h-2a1 1 0 0 1-1-1V5a1 1 0 0 1 1-1zM17 8h2a1 1 0 0 1 1 1v10a1 1 0 0 1-1 1h-2a1 1 0 0 1-1-1V9a1 1 0 0 1 1-1z" />
      </g>
    </SvgFrame>
  );
}
