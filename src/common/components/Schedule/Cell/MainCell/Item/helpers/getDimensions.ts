import { isFullDayTimeoff } from '@/common/lib/timeoffs';
import { config } from '@/libs/config/config';
import { TIME_RANGE_HEIGHT_PX } from '../../../../Window/createRowHeightGetter';
import {
  getProjectRowEntityHeight,
  getProjectRowEntityTop,
} from '../../../../Window/projectRowGeometry';
import type { PlacedItem } from './PlacedItem';

type Length = number | string;

/** An item's box inside its cell, in pixels or as a CSS length. */
export type Dimensions = { height: Length; left: Length; width: Length } & (
  | { top: Length; bottom?: undefined }
  | { bottom: Length; top?: undefined }
);

const MARGIN_VERTICAL = 3;

let isTimer: boolean | undefined;

/** Asked once, not for every item, and no sooner than the configuration is there. */
const getIsTimer = () => {
  isTimer ??= config.isNativeTimerApp;
  return isTimer;
};

const getMarginHorizontal = () => (getIsTimer() ? 14 : 3);
const getSingleDayWidth = () => `calc(100% - ${getIsTimer() ? 32 : 8}px)`;

const getDaySpan = ({ x = 0, w = 0 }: PlacedItem, dayWidth: number) => ({
  left: x * dayWidth,
  width: w * dayWidth,
});

const getMilestoneDimensions = (
  item: PlacedItem,
  dayWidth: number,
  hourHeight: number,
): Dimensions => ({
  top: getProjectRowEntityTop({ hourHeight, y: item.y }),
  height: getProjectRowEntityHeight({ hourHeight }),
  ...getDaySpan(item, dayWidth),
});

const getTimeRangeDimensions = (item: PlacedItem, dayWidth: number): Dimensions => ({
  bottom: 0,
  height: TIME_RANGE_HEIGHT_PX,
  ...getDaySpan(item, dayWidth),
});

/** Leaves the line between two days free. */
const getFullWidth = (item: PlacedItem, dayWidth: number, isSingleDay: boolean) => {
  if (isSingleDay) return { left: 0, width: '100%' };
  const { left, width } = getDaySpan(item, dayWidth);
  return { left: left + 1, width: width - 1 };
};

const getInsetWidth = (item: PlacedItem, dayWidth: number, isSingleDay: boolean) => {
  const { type } = item;
  const margin = getMarginHorizontal();
  const marginAtStart = item.isStart ? margin : 0;
  const marginAtEnd = item.isEnd ? margin : 0;
  const { left, width } = getDaySpan(item, dayWidth);
  return {
    left: left + marginAtStart + 1,
    width:
      isSingleDay && (type === 'task' || type === 'loggedTime')
        ? getSingleDayWidth()
        : width - marginAtStart - marginAtEnd - 1,
  };
};

const getNormalDimensions = (
  item: PlacedItem,
  dayWidth: number,
  hourHeight: number,
  isSingleDay: boolean,
): Dimensions => {
  const { type, y, h = 0 } = item;
  const isTimeoff = type === 'timeoff';
  const gap = isTimeoff && y === 0 ? 0 : MARGIN_VERTICAL;
  return {
    top: (y ?? 0) * hourHeight + gap,
    height: h * hourHeight - gap,
    ...(isTimeoff ? getFullWidth : getInsetWidth)(item, dayWidth, isSingleDay),
  };
};

/** `suvSingleDay` is the shown day where the view shows one day alone. */
export const getDimensions = (
  item: PlacedItem,
  dayWidth = 0,
  hourHeight = 0,
  suvSingleDay?: string | null,
): Dimensions => {
  const { type, entity } = item;
  const isSingleDay = Boolean(suvSingleDay);
  if (type === 'milestone' || type === 'phase') {
    return getMilestoneDimensions(item, dayWidth, hourHeight);
  }
  if (type === 'timeRange' || entity?.time_range_id) return getTimeRangeDimensions(item, dayWidth);
  if (type === 'selection' || (type === 'timeoff' && entity && isFullDayTimeoff(entity))) {
    return { top: 0, height: 'calc(100% - 1px)', ...getFullWidth(item, dayWidth, isSingleDay) };
  }
  return getNormalDimensions(item, dayWidth, hourHeight, isSingleDay);
};
