import type { RowOvertime } from '@/common/dunavo/types/rowMeta';
import type { DateText } from '@/libs/types/dateText';
import { overtimeItemBox } from './overtimeItem.css';

type OvertimeItemProps = {
  item: Pick<RowOvertime, 'x' | 'w' | 'y'>;
  dayWidth: number;
  hourHeight: number;
  /** The day isn't over its hours, but an item on it is being resized. */
  isForced?: boolean;
  suvSingleDay?: DateText | '' | null;
};

/** The part of a day that goes beyond the person's work hours. */
export const OvertimeItem = ({
  item: { x, w, y },
  dayWidth,
  hourHeight,
  isForced,
  suvSingleDay,
}: OvertimeItemProps) => {
  const days = suvSingleDay
    ? { left: 0, width: '100%', bottom: 0 }
    : { left: x * dayWidth, width: w * dayWidth, bottom: 1 };
  return (
    <div
      className={overtimeItemBox}
      data-testid="overtime-item"
      data-is-forced={isForced}
      style={{ top: y * hourHeight, ...days }}
    />
  );
};
