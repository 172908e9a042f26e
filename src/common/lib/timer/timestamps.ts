import { startOfDay } from 'date-fns';
import type { DateText } from '@/libs/types/dateText';
import { padTo2Digits } from '../number/padTo2Digits';

const MINUTE = 60_000;

/** "HH:MM" or "HH:MM:SS"; partial units are dropped, the hours take as many digits as they need. */
export const formatMsAsClockTime = (milliseconds: number, withSeconds = false): string => {
  const seconds = Math.floor(Math.max(0, milliseconds) / 1000);
  const minutes = Math.floor(seconds / 60);
  const parts = [Math.floor(minutes / 60), minutes % 60];
  if (withSeconds) parts.push(seconds % 60);
  return parts.map(padTo2Digits).join(':');
};

/** Local time won't do here: in the hour that clocks repeat in autumn it means the first pass. */
export const resetSecondsAndMilliseconds = (timestamp: number): number =>
  timestamp - (timestamp % MINUTE);

/** Local midnight of the timestamp's day. */
export const resetTime = (timestamp: number): number => startOfDay(timestamp).getTime();

/** Whole minutes in milliseconds: the service, too, drops the seconds of both ends. */
export const getTimestampDelta = (start: number, end: number): number =>
  Math.abs(resetSecondsAndMilliseconds(end) - resetSecondsAndMilliseconds(start)) + Number.EPSILON;

type MaybeDate = DateText | null | undefined;

/** The earlier date, or the only one. */
export const getMinDate = (first: MaybeDate, second: MaybeDate): MaybeDate => {
  if (!first || !second) return first || second;
  return first < second ? first : second;
};

/** The later date, or the only one. */
export const getMaxDate = (first: MaybeDate, second: MaybeDate): MaybeDate => {
  if (!first || !second) return first || second;
  return first > second ? first : second;
};
