/*
 * Tells live updates apart by optional fields, which are looked for with `in` before they are
 * read.
 */
import type { GenericLiveUpdate, LiveUpdateWithSource } from '@/libs/types/liveUpdate';

export const isLiveUpdateWithSource = (update: GenericLiveUpdate): update is LiveUpdateWithSource =>
  'source' in update && Boolean(update.source);

/**
 * An update without a source fails the first check.
 */
export const isTimerLiveUpdate = (update: GenericLiveUpdate): update is LiveUpdateWithSource =>
  isLiveUpdateWithSource(update) && update.source === 'timer-event-publisher';

export const isViewLiveUpdate = (update: GenericLiveUpdate): boolean =>
  'notification' in update && update.notification?.type === 'view';
