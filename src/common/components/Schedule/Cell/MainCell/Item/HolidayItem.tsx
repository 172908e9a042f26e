import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { DateText } from '@/libs/types/dateText';
import { preventDefaultAndStopPropagation } from '@/libs/web/events';
import type { ScheduleActions } from '../../../types/ScheduleActions';
import { baseLayer, box } from './holidayItem.css';
import { useMarkerPress } from './useMarkerPress';

type HolidayItemProps = {
  item: { x?: number; w: number };
  dayWidth: number;
  actions: Pick<ScheduleActions, 'onNonWorkDayClick'>;
  row: ScheduleRow;
  /** The shown day where the view shows one day alone. */
  suvSingleDay?: DateText | '';
};

/** Marks a day off of the whole team or of a region; a click asks whether somebody works on it. */
const HolidayItem = ({ item, dayWidth, actions, row, suvSingleDay }: HolidayItemProps) => {
  const press = useMarkerPress((event) => actions.onNonWorkDayClick(event, row, suvSingleDay));
  const { x = 0, w } = item;

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: a part of the schedule's ground
    // biome-ignore lint/a11y/useKeyWithClickEvents: as above
    <div
      className={baseLayer}
      style={{
        left: x * dayWidth + 1,
        width: w * dayWidth - 1,
        top: suvSingleDay ? 0 : -1,
        height: '100%',
      }}
      {...press}
      onClick={preventDefaultAndStopPropagation}
    >
      <div className={box} />
    </div>
  );
};

export default HolidayItem;
