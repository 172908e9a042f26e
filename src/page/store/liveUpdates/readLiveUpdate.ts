import { logWarning } from '@/common/lib/logFailure';
import type { GenericLiveUpdate } from '@/libs/types/liveUpdate';
import { getField, isRecord } from '@/libs/utils/records';

const parse = (value: unknown): unknown => (typeof value === 'string' ? JSON.parse(value) : value);

const isLiveUpdate = (data: unknown): data is GenericLiveUpdate =>
  isRecord(data) && (typeof data.source === 'string' || isRecord(data.notification));

/** What a frame, or its text, tells; logs those that tell nothing known. */
export const readLiveUpdate = (frame: unknown): GenericLiveUpdate | undefined => {
  try {
    const data = parse(getField(parse(frame), 'data'));
    if (isLiveUpdate(data)) return data;
  } catch {
    // Logged below.
  }
  logWarning('The live-update channel sent a frame of no known form');
  return undefined;
};
