import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { RowNonWorkDay } from '@/common/dunavo/types/rowMeta';
import type { DateText } from '@/libs/types/dateText';
import { preventDefaultAndStopPropagation } from '@/libs/web/events';
import type { ScheduleActions } from '../../../types/ScheduleActions';
import { getDayMarkerBox } from './getDayMarkerBox';
import { box } from './nonWorkDayItem.css';
import { useMarkerPress } from './useMarkerPress';

type NonWorkDayItemProps = {
  item: Pick<RowNonWorkDay, 'x'> & { w: number };
  dayWidth: number;
  actions: Pick<ScheduleActions, 'onNonWorkDayClick'>;
  row: ScheduleRow;
  suvSingleDay?: DateText | '';
};

/** Marks a day on which the person doesn't work; a click asks whether they do. */
export const NonWorkDayItem = ({
  item,
  dayWidth,
  actions,
  row,
  suvSingleDay,
}: NonWorkDayItemProps) => {
  const press = useMarkerPress((event) => actions.onNonWorkDayClick(event, row, suvSingleDay));
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: a part of the schedule's ground
    // biome-ignore lint/a11y/useKeyWithClickEvents: as above
    <div
      className={box}
      style={getDayMarkerBox(item, dayWidth, suvSingleDay)}
      {...press}
      onClick={preventDefaultAndStopPropagation}
    />
  );
};
