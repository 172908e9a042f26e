import type { DateText } from '@/libs/types/dateText';
import { getDayMarkerBox } from './getDayMarkerBox';
import { box } from './oneOffItem.css';

type OneOffItemProps = {
  item: { x: number; w: number };
  dayWidth: number;
  suvSingleDay?: DateText | '' | null;
};

/** Marks days on which the person works although they otherwise wouldn't. */
export const OneOffItem = ({ item, dayWidth, suvSingleDay }: OneOffItemProps) => (
  <div
    className={box}
    style={{ ...getDayMarkerBox(item, dayWidth, suvSingleDay), height: '100%' }}
  />
);
