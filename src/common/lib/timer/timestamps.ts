import { startOfDay } from 'date-fns';

const MINUTE = 60_000;

/** Local time won't do here: in the hour that clocks repeat in autumn it means the first pass. */
export const resetSecondsAndMilliseconds = (timestamp: number): number =>
  timestamp - (timestamp % MINUTE);

/** Local midnight of the timestamp's day. */
export const resetTime = (timestamp: number): number => startOfDay(timestamp).getTime();

/** Whole minutes in milliseconds: the service, too, drops the seconds of both ends. */
export const getTimestampDelta = (start: number, end: number): number =>
  Math.abs(resetSecondsAndMilliseconds(end) - resetSecondsAndMilliseconds(start)) + Number.EPSILON;
