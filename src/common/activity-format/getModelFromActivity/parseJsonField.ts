import { logger } from '@/libs/logger/logger';
import { logSafely } from '@/libs/logger/logSafely';
import type { ActivityModel } from './transform';

/**
 * Replaces the field's JSON text by its value. What can't be read is left out, so that the stored
 * value survives a merge.
 */
export const parseJsonField = (model: ActivityModel, field: string): void => {
  const text = model[field];
  if (typeof text !== 'string' || !text) return;
  try {
    model[field] = JSON.parse(text);
  } catch {
    delete model[field];
    const message = `The change log holds no readable "${field}"`;
    logSafely('warn', () => logger.warn(message), [message]);
  }
};
