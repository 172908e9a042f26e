/**
 * Picks `hours` unless it is zero or not numeric, then `hours_pd`, then 8.
 */
type Scheduled = { hours?: number | string | null; hours_pd?: number | string | null };

const DEFAULT_HOURS = 8;

/** Per day. */
export const getHours = ({ hours, hours_pd }: Scheduled): number =>
  Number(Number(hours) ? hours : hours_pd) || DEFAULT_HOURS;
