import { getChanges } from './getChanges';
import { changeRecords, getListing, type RecordMap } from './recordMap';

const NOTHING = {};

/**
 * Maps each record, together with what a second map holds under its key. When a map has changed,
 * only what changed is mapped again; another function maps everything.
 */
export const createRecordMapper = <Value, Related, Result>() => {
  type GetResult = (record: Value, related: Related | undefined) => Result;
  let lastRecords: RecordMap<Value> = {};
  let lastRelated: RecordMap<Related> = {};
  let lastGetResult: GetResult | undefined;
  let results: RecordMap<Result> = {};
  return (
    getResult: GetResult,
    records: RecordMap<Value>,
    related: RecordMap<Related> = NOTHING,
  ): RecordMap<Result> => {
    const changedKeys = new Set([
      ...getChanges(lastRecords, records).keys(),
      ...(getResult === lastGetResult
        ? getChanges(lastRelated, related).keys()
        : getListing(records).keys),
    ]);
    const changes = new Map<string, Result | undefined>();
    for (const key of changedKeys) {
      const record = records[key];
      changes.set(key, record === undefined ? undefined : getResult(record, related[key]));
    }
    results = changeRecords(results, changes);
    lastRecords = records;
    lastRelated = related;
    lastGetResult = getResult;
    return results;
  };
};
