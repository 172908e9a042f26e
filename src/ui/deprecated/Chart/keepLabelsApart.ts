import { measureText } from '@/common/lib/utils/measureText';

/** As the charts' styles have it, in pixels. */
const FONT_SIZE = 14;
const GAP = 12;

/** From the middle of one label to that of the next, in pixels. */
export const getLabelRoom = (labels: readonly string[]) =>
  GAP + Math.max(0, ...labels.map((label) => measureText(label, FONT_SIZE)));

/** Leaves out what would run into something before it in the list. */
export const keepLabelsApart = <Tick>(
  ticks: readonly Tick[],
  getPlace: (tick: Tick) => number,
  room: number,
) => {
  const places: number[] = [];
  return ticks.filter((tick) => {
    const place = getPlace(tick);
    const hasRoom = places.every((other) => Math.abs(place - other) >= room);
    if (hasRoom) places.push(place);
    return hasRoom;
  });
};

/** Labels that just fit stay as they were asked for; only others are chosen by their room. */
export const doLabelsOverlap = <Tick>(
  ticks: readonly Tick[],
  getPlace: (tick: Tick) => number,
  room: number,
) => keepLabelsApart(ticks, getPlace, room - GAP).length < ticks.length;
