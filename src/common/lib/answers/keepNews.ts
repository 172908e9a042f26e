import { getField } from '@/libs/utils/records';
import { getChanges } from '../records/getChanges';
import { changeRecords, type RecordMap } from '../records/recordMap';
import { patchRecord } from './followEdit';

type StoredRecord = object & { replacesTempId?: unknown; createdTs?: unknown };

/** The slice's records, which stand under its own name. */
export const getSliceRecords = (state: object | undefined, slice: string) =>
  (getField(state, slice) ?? {}) as RecordMap<StoredRecord>;

/** What the store knows better is what the unsaved record has become, all the same. */
const takePlace = (held: StoredRecord | undefined, { replacesTempId, createdTs }: StoredRecord) => {
  if (!held || !replacesTempId) return held;
  return patchRecord(held, { replacesTempId, ...(createdTs !== undefined && { createdTs }) });
};

/** The changed slice with these records as they were before. What is deleted stays so. */
export const keepNews = <State extends object>(
  slice: string,
  before: State,
  changed: State,
  ids: ReadonlySet<string>,
): State => {
  if (ids.size === 0 || changed === before) return changed;
  const held = getSliceRecords(before, slice);
  const records = getSliceRecords(changed, slice);
  const changes = [...getChanges(held, records)];
  if (!changes.some(([id, record]) => record && ids.has(id))) return changed;
  const news = changes.map(
    ([id, record]) => [id, record && ids.has(id) ? takePlace(held[id], record) : record] as const,
  );
  return { ...changed, [slice]: changeRecords(held, new Map(news)) };
};
