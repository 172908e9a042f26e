import type { LoggedTime } from '@/libs/types/loggedTime';

const earlierHours = new WeakMap<LoggedTime, ReadonlySet<number>>();

/** Remembers what the entry's earlier records said of its hours: a screen may still show one. */
export const followHours = (entry: LoggedTime, held: LoggedTime): LoggedTime => {
  const earlier = earlierHours.get(held);
  const isNews = Number(held.hours) !== Number(entry.hours);
  if (isNews) earlierHours.set(entry, new Set(earlier).add(Number(held.hours)));
  else if (earlier) earlierHours.set(entry, earlier);
  return entry;
};

/** Whether the entry had these hours before it got those that it has now. */
export const hadHours = (entry: LoggedTime, hours: number): boolean =>
  earlierHours.get(entry)?.has(Number(hours)) ?? false;
