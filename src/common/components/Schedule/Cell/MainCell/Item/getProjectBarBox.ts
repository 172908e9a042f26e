import { DAY_WIDTH } from '@/common/dunavo/view/viewPreferences';
import {
  getProjectRowEntityHeight,
  getProjectRowEntityTop,
} from '../../../Window/projectRowGeometry';

/** In px, around the bar of a milestone or phase. */
export const MARGIN = 4;

type PlacedBar = { x?: number; y?: number; entity: { visibleLength?: number } };

/** The place in its first week's cell of a bar that runs on over the next ones. */
export const getProjectBarBox = (
  { x = 0, y, entity: { visibleLength = 0 } }: PlacedBar,
  dayWidth: number,
  hourHeight: number,
) => ({
  left: x * dayWidth + MARGIN,
  top: getProjectRowEntityTop({ hourHeight, y }),
  width: visibleLength * dayWidth - 2 * MARGIN + 1,
  height: getProjectRowEntityHeight({ hourHeight, margin: 2 * MARGIN }),
});

/** In the month view, a single day has no room for a name or for lines. */
export const hasRoomInside = (dayWidth: number, days = 0): boolean =>
  dayWidth !== DAY_WIDTH.MONTH || days > 1;
