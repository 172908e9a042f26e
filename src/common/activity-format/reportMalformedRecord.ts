import { logger } from '@/libs/logger/logger';
import { logSafely } from '@/libs/logger/logSafely';
import type { ActivityItem } from './types';

// The feeds group their stored records again with every page.
const reported = new WeakSet<ActivityItem>();

/** Logs, once, why a record is left out of its feed. */
export const reportMalformedRecord = (item: ActivityItem, error: unknown): void => {
  if (reported.has(item)) return;
  reported.add(item);
  const { activity_id, activity_type, item_type } = item;
  const message = `A change of type "${item_type}" can't be shown`;
  const context = { activity_id, activity_type };
  logSafely('error', () => logger.error(message, error, { context }), [message, error, context]);
};
