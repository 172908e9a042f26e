import { readField } from '@/common/api3/helpers/readFields';
import { logWarning } from '@/common/lib/logFailure';
import type { GenericLiveUpdate } from '@/libs/types/liveUpdate';
import { getField, isObject, isRecord } from '@/libs/utils/records';

const parse = (value: unknown): unknown => (typeof value === 'string' ? JSON.parse(value) : value);

/** Empties the fields that can't be read, in records at any depth. */
const emptyBadFields = (records: unknown): void => {
  if (!isObject(records)) return;
  for (const [field, value] of Object.entries(records)) {
    const readable = readField(field, value, 'live updates');
    if (readable === value) emptyBadFields(value);
    else Reflect.set(records, field, readable);
  }
};

const isLiveUpdate = (data: unknown): data is GenericLiveUpdate =>
  isRecord(data) && (typeof data.source === 'string' || isRecord(data.notification));

/** What a frame, or its text, tells; logs those that tell nothing known. */
export const readLiveUpdate = (frame: unknown): GenericLiveUpdate | undefined => {
  try {
    const data = parse(getField(parse(frame), 'data'));
    if (isLiveUpdate(data)) {
      const { af_item, result, item } = 'notification' in data ? data.notification : {};
      for (const change of [af_item].flat()) emptyBadFields(change?.after_data);
      emptyBadFields([result, item]);
      return data;
    }
  } catch {
    // Logged below.
  }
  logWarning('The live-update channel sent a frame of no known form');
  return undefined;
};
