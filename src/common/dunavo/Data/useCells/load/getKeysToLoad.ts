import { getChanges } from '../../../../lib/records/getChanges';
import type { RecordMap } from '../../../../lib/records/recordMap';
import type { CellKey } from '../../../types/cell';
import type { EntityId, EntityMap } from '../../../types/entities';
import type { LoadedRecords } from '../../../types/load';
import type { BiMap } from '../../../util/BiMap';
import { listIds } from './storeRecords';

type LastLoad = {
  data: RecordMap<LoadedRecords[string]>;
  /** Keys under which the engine had another record than the store, or one more. */
  openKeys: readonly string[];
};

// One for each data type of an engine.
const lastLoads = new WeakMap<EntityMap, LastLoad>();

export const isFirstLoad = (map: EntityMap): boolean =>
  !lastLoads.has(map) && Object.keys(map).length === 0;

/**
 * The keys under which the engine's map may differ from a map of the store. Looking through all of
 * the company's records for the one that was changed would take longer than anything else does.
 */
export const getKeysToLoad = (
  map: EntityMap,
  bimap: BiMap<EntityId, CellKey>,
  data: LoadedRecords,
): ReadonlySet<string> => {
  const lastLoad = lastLoads.get(map);
  if (!lastLoad || lastLoad.data === data) return new Set([...listIds(map), ...Object.keys(data)]);
  const { data: lastData, openKeys } = lastLoad;
  const editedKeys = [...bimap.takeChangedKeys()].map(String);
  return new Set([...getChanges(lastData, data).keys(), ...openKeys, ...editedKeys]);
};

/** To be called when the records of these keys have been loaded. */
export const noteLoad = (
  map: EntityMap,
  bimap: BiMap<EntityId, CellKey>,
  data: LoadedRecords,
  keys: ReadonlySet<string>,
): void => {
  bimap.takeChangedKeys();
  const openKeys = [...keys].filter((key) => map[key] !== data[key]);
  lastLoads.set(map, { data, openKeys });
};
