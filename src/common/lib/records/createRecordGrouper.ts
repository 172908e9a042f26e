import { getChanges } from './getChanges';
import { groupBy } from './groupBy';
import { changeRecords, type RecordMap } from './recordMap';

const isRecord = <Value>(record: Value | undefined): record is Value => record !== undefined;

/**
 * Groups the records of a map by the text of their key, each group in ascending id. When the map
 * has changed, only the groups of what changed are made again.
 */
export const createRecordGrouper = <Value>(
  getId: (record: Value) => number,
  getKey: (record: Value) => number,
): ((map: RecordMap<Value>) => RecordMap<readonly Value[]>) => {
  let last: RecordMap<Value> = {};
  let groups: RecordMap<readonly Value[]> = {};
  return (map) => {
    const changes = getChanges(last, map);
    const before = [...changes.keys()].map((key) => last[key]).filter(isRecord);
    const left = new Set(before);
    const joined = groupBy([...changes.values()].filter(isRecord), getKey);
    const changedGroups = new Map<string, readonly Value[] | undefined>();
    for (const key of new Set([...before.map(getKey).map(String), ...Object.keys(joined)])) {
      const staying = groups[key]?.filter((record) => !left.has(record)) ?? [];
      const group = [...staying, ...(joined[key] ?? [])];
      if (staying.length > 0) group.sort((a, b) => getId(a) - getId(b));
      changedGroups.set(key, group.length > 0 ? group : undefined);
    }
    groups = changeRecords(groups, changedGroups);
    last = map;
    return groups;
  };
};
