import { getMoment } from './getMoment';
import { getTimeDistance } from './getTimeDistance';

/** The distance from now, past or future, as in "5m" and "2h"; months are "M". */
export const getTimeAgoCompact = (time: Date | number | string): string => {
  const { count, unit } = getTimeDistance(getMoment(time), Date.now());
  return `${count}${unit === 'month' ? 'M' : unit.charAt(0)}`;
};
