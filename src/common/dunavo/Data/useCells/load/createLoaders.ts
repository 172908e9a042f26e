import { getOrCreate } from '@/libs/utils/getOrCreate';
import { getListing } from '../../../../lib/records/recordMap';
import type { CellKey } from '../../../types/cell';
import type { CellHelpers, CellStore, EngineProps } from '../../../types/engine';
import type { DataType, EntityId, EntityMap, ScheduleEntity } from '../../../types/entities';
import type { LoadedRecords, LoadOptions } from '../../../types/load';
import { now } from '../../../util/now';
import { getEntityMeta } from '../cellStore/entityMeta';
import { getHeaderKey } from '../keys/holidayIds';
import { ID_PROPS } from '../keys/idProps';
import { getKeysToLoad, isFirstLoad, noteLoad } from './getKeysToLoad';
import { isRenderable } from './isRenderable';
import { shouldIgnoreMissing } from './shouldIgnoreMissing';
import { listIds, removeRecord, showStoreRecords } from './storeRecords';
import { unsavedEdits } from './unsavedEdits';

type Inputs = Pick<EngineProps, 'maps' | 'bimaps'> & {
  /** The cells of a team holiday in the header alone. */
  getHeaderCellKeys: CellHelpers['getApplicableCellKeys'];
} & Pick<
    CellHelpers,
    'getApplicableCellKeys' | 'createRepeatInstances' | 'getAllInstances' | 'buildCells'
  >;

/** Of more tasks than these, each finds its cells once somebody looks at a row of its people. */
const MOST_LINKED_AT_ONCE = 1000;
const isLarge = (numTasks: number) => numTasks > MOST_LINKED_AT_ONCE;

/** What was worked out for the record as it stood before. */
const forgetDerivedFields = (entity: ScheduleEntity) => {
  if (!entity.isSidebarItem && entity.length !== undefined) entity.length = undefined;
  if (entity.allInstances) {
    entity.allInstances = undefined;
    entity._allInstancesMemoKey = undefined;
  }
  if (entity.repeatInstances) entity.repeatInstances = undefined;
};

const getId = (dataType: DataType, entity: ScheduleEntity): EntityId =>
  (dataType !== 'selection' && entity[ID_PROPS[dataType]]) || '';

/** A team holiday changes every row. */
const addWholeWeeks = (cells: CellStore, keys: Set<CellKey>) => {
  if (keys.size === 0) return;
  for (const key of cells._getCellKeys()) if (keys.has(getHeaderKey(key))) keys.add(key);
};

/** Whether nothing has to be done for the task before somebody looks at a row of its people. */
const canWait = (task: ScheduleEntity): boolean =>
  Boolean(task.people_ids?.length) &&
  !task.replacesTempId &&
  !task._dragInProgress &&
  isRenderable(task, 'task');

/** Both loaders take the store's records over into the maps and mark their cells for building. */
export const createLoaders = ({
  maps,
  bimaps,
  getApplicableCellKeys,
  getHeaderCellKeys,
  createRepeatInstances,
  getAllInstances,
  buildCells,
}: Inputs): Pick<CellHelpers, 'loadData' | 'loadBulkData'> => {
  /** Links a task that has waited; it may have gone meanwhile, or have an unreadable date. */
  const createLinkTask = (cells: CellStore) => (id: EntityId) => {
    const task = maps.task[id];
    if (!task) return;
    try {
      if (task.repeat_state) createRepeatInstances(task);
      const keys = getApplicableCellKeys(task);
      getAllInstances(task);
      bimaps.task.replace(id, keys);
      cells._markOnceRead(keys, { lazyProcessing: true });
    } catch {
      removeRecord(maps.task, id);
    }
  };

  /** Takes over the first tasks of a large company. Gives the keys of those that can't wait. */
  const loadCrowd = (data: LoadedRecords, link: ReturnType<typeof createLinkTask>) => {
    const { keys, records } = getListing(data);
    const others = new Set<string>();
    const idsByPerson = new Map<number, EntityId[]>();
    showStoreRecords(maps.task, data);
    for (const [place, key] of keys.entries()) {
      const task = records[place];
      if (task && canWait(task)) {
        forgetDerivedFields(task);
        for (const personId of task.people_ids ?? []) {
          getOrCreate(idsByPerson, personId, () => []).push(key);
        }
      } else {
        removeRecord(maps.task, key);
        others.add(key);
      }
    }
    bimaps.task.waiting?.addCrowd(idsByPerson, (id) => id in data && !others.has(String(id)), link);
    return others;
  };

  /** Adds the keys of the cells that any of the records has left or entered. */
  const loadType = (
    cells: CellStore,
    dataType: DataType,
    data: LoadedRecords,
    action: LoadOptions,
    affectedKeys: Set<CellKey>,
  ) => {
    const map: EntityMap = maps[dataType];
    const bimap = bimaps[dataType];
    const markKeys = (keys: readonly CellKey[]) => {
      for (const key of keys) affectedKeys.add(key);
    };

    // A row for each person and holiday would take more room than all that the rows show.
    const getOwnKeys = dataType === 'holiday' ? getHeaderCellKeys : getApplicableCellKeys;

    let linkLater: ReturnType<typeof createLinkTask> | undefined;

    const remove = (id: EntityId) => {
      removeRecord(map, id);
      markKeys(bimap.delete(id));
    };

    const place = (id: EntityId, entity: ScheduleEntity) => {
      markKeys(bimap.getFwd(id));
      forgetDerivedFields(entity);
      if (linkLater && entity.people_ids && !map[id]) {
        map[id] = entity;
        bimap.waiting?.add(id, entity.people_ids, linkLater);
        return;
      }
      if (entity.repeat_state) createRepeatInstances(entity);
      const keys = getOwnKeys(entity);
      getAllInstances(entity);
      markKeys(keys);
      map[id] = entity;
      bimap.replace(id, keys);
    };

    const load = (entity: ScheduleEntity) => {
      const id = getId(dataType, entity);
      if (map[id] === entity && !action.forceLoad) return;
      if (entity.replacesTempId) remove(entity.replacesTempId);
      if (unsavedEdits.has(map[id] ?? entity) && !unsavedEdits.has(entity)) return;
      if (entity._dragInProgress) return;
      try {
        if (isRenderable(entity, dataType)) place(id, entity);
        else if (map[id]) remove(id);
      } catch (error) {
        // One record of the store with an unreadable date would keep all others from being shown.
        if (!action.lazyProcessing) throw error;
        remove(id);
      }
    };

    const keepsMissing = shouldIgnoreMissing(action, dataType);
    const loadKeys = (keys: Iterable<string>) => {
      for (const key of keys) {
        const entity = data[key];
        const held = map[key];
        if (entity) load(entity);
        else if (held && !keepsMissing && !getEntityMeta(held, 'temporaryId')) {
          remove(getId(dataType, held));
        }
      }
    };

    if (action.isRemove && action.id) remove(action.id);
    if (action.lazyProcessing && !action.forceLoad) {
      const link = createLinkTask(cells);
      const isCrowd = bimap.waiting && isFirstLoad(map) && isLarge(getListing(data).keys.length);
      const keys = isCrowd ? loadCrowd(data, link) : getKeysToLoad(map, bimap, data);
      if (isCrowd || (bimap.waiting && isLarge(keys.size))) {
        linkLater = link;
        cells._lastUpdatedInsightsSourceAt = now();
      }
      loadKeys(keys);
      noteLoad(map, bimap, data, keys);
    } else {
      const missingKeys = keepsMissing ? [] : listIds(map);
      loadKeys(new Set([...missingKeys, ...Object.keys(data)]));
    }
  };

  const loadBulkData: CellHelpers['loadBulkData'] = (cells, { dataMap, ...action }) => {
    const affectedKeys = new Set(action.additionalKeysToRebuild);
    const dataTypesAffected: Partial<Record<DataType, boolean>> = {};
    for (const [type, data] of Object.entries(dataMap)) {
      if (!data) continue;
      const dataType = type as DataType;
      dataTypesAffected[dataType] = true;
      if (dataType === 'holiday') {
        const weekKeys = new Set<CellKey>();
        loadType(cells, dataType, data, action, weekKeys);
        addWholeWeeks(cells, weekKeys);
        for (const key of weekKeys) affectedKeys.add(key);
      } else loadType(cells, dataType, data, action, affectedKeys);
    }
    const { lazyProcessing } = action;
    buildCells(cells, affectedKeys, { dataTypesAffected, lazyProcessing });
  };

  return {
    loadBulkData,
    loadData: (cells, { dataType, data, ...action }) =>
      loadBulkData(cells, { ...action, dataMap: { [dataType]: data } }),
  };
};
