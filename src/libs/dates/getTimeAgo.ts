import { t } from '../i18n/t';
import { getMoment } from './getMoment';
import { getTimeDistance, type TimeDistance } from './getTimeDistance';

const TIME_ZONE = /(?:z|[+-]\d\d:?\d\d)$/i;

const readAsUtc = (time: string) => new Date(TIME_ZONE.test(time) ? time : `${time}Z`);

const getWords = ({ count, unit }: TimeDistance) => {
  if (count > 1) return `${count} ${unit}s`;
  return unit === 'hour' ? 'an hour' : `a ${unit}`;
};

/** As in "5 minutes ago" and "in 2 hours"; what is missing or empty comes back as it is. */
export const getTimeAgo = <T extends Date | number | string | null | undefined>(
  time: T,
  isUtc = false,
): T | string => {
  if (!time) return time;
  const moment = isUtc && typeof time === 'string' ? readAsUtc(time) : getMoment(time);
  const now = Date.now();
  const distance = getTimeDistance(moment, now);
  // The service's clock may run a little ahead of this one.
  if (distance.unit === 'second') return t('y7/B2S', 'a few seconds ago');
  const words = getWords(distance);
  return moment.getTime() > now ? `in ${words}` : `${words} ago`;
};
