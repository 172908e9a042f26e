import { getChanges } from './getChanges';
import { groupBy } from './groupBy';
import { changeRecords, type RecordMap } from './recordMap';

/**
 * Groups the records of a map as `groupBy` does, each group in ascending id. When the map has
 * changed, only the groups of what changed are made again.
 */
export const createRecordGrouper = <Value>(
  getId: (record: Value) => number,
  getKey: (record: Value) => number,
) => {
  let last: RecordMap<Value> = {};
  let groups: RecordMap<readonly Value[]> = {};
  return (map: RecordMap<Value>): RecordMap<readonly Value[]> => {
    const changes = getChanges(last, map);
    const left = groupBy(
      [...changes.keys()].flatMap((key) => last[key] ?? []),
      getKey,
    );
    const joined = groupBy(
      [...changes.values()].flatMap((record) => record ?? []),
      getKey,
    );
    const isUnchanged = (record: Value) => !changes.has(String(getId(record)));
    const changedGroups = new Map<string, readonly Value[] | undefined>();
    for (const key of new Set([...Object.keys(left), ...Object.keys(joined)])) {
      const group = [...(groups[key] ?? []).filter(isUnchanged), ...(joined[key] ?? [])];
      changedGroups.set(key, group.length > 0 ? group.sort((a, b) => getId(a) - getId(b)) : undefined);
    }
    groups = changeRecords(groups, changedGroups);
    last = map;
    return groups;
  };
};
