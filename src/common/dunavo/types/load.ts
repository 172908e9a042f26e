import type { CellKey } from './cell';
import type { DataType, EntityId, ScheduleEntity } from './entities';

export type LoadOptions = {
  /** Builds no cell yet. Such loads bring whole maps of the store, which nobody changes in place. */
  lazyProcessing?: boolean;
  /** Keeps records that the data doesn't name, of all data types or of some. */
  ignoreMissing?: boolean | Partial<Record<DataType, boolean>>;
  /** Loads records again that the map holds already. */
  forceLoad?: boolean;
  /** Removes the record with this id. */
  isRemove?: boolean;
  id?: EntityId;
  additionalKeysToRebuild?: readonly CellKey[];
};

/** Records by id; an absent one counts as missing. */
export type LoadedRecords = Readonly<Record<string, ScheduleEntity | null | undefined>>;
export type DataMap = Partial<Record<DataType, LoadedRecords | null>>;
export type BulkLoad = LoadOptions & { dataMap: DataMap };
export type SingleLoad = LoadOptions & { dataType: DataType; data: LoadedRecords };
