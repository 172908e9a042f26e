import { isUnsaved } from '@/common/lib/answers/followEdit';
import type { RecordMap } from '@/common/lib/records/recordMap';
import type { DateText } from '@/libs/types/dateText';

/** `endDate` is the first day after. */
export type Days = { startDate: DateText; endDate: DateText };

type ScheduledRecord = {
  data_type: 'full';
  start_date: DateText;
  end_date: DateText;
  repeat_state?: number | null;
  createdTs?: string;
};

/** Whether the service would have listed the record, as it is stored, among those of the days. */
const isOfDays = (record: ScheduledRecord, { startDate, endDate }: Days) =>
  !record.repeat_state && record.start_date < endDate && record.end_date >= startDate;

/**
 * What the store is to hold after the days have been loaded again. Records of other days may be out
 * of date: only the search goes on knowing them, so that they are loaded when their week is shown.
 */
export const catchUpRecords = <
  Full extends ScheduledRecord,
  SearchRow extends { data_type: 'search' },
>(
  stored: RecordMap<Full | SearchRow>,
  loaded: RecordMap<Full>,
  days: Days,
  toSearchRow: (record: Full) => SearchRow,
): Record<string, Full | SearchRow> => {
  const records: Record<string, Full | SearchRow> = { ...loaded };
  for (const [id, record] of Object.entries(stored)) {
    if (id in loaded) continue;
    if (record.data_type === 'search' || record.createdTs === id || isUnsaved(record)) {
      records[id] = record;
    } else if (!isOfDays(record, days)) {
      records[id] = toSearchRow(record);
    }
  }
  return records;
};
