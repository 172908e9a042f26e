import { fastDictionary } from '../../../../lib/fast-object-spread';
import { getOrCreate } from '../../../../lib/records/getOrCreate';
import type { Cell, CellKey } from '../../../types/cell';
import type { CellStore, StoreHelpers } from '../../../types/engine';
import type { HelperData } from '../../../types/helperData';
import { now } from '../../../util/now';

const createHelperData = (): HelperData => ({
  projects: fastDictionary(),
  milestones: fastDictionary(),
  phases: fastDictionary(),
  timeoffTypes: fastDictionary(),
  people: fastDictionary(),
  timersList: [],
  byProject: { milestones: fastDictionary(), phases: fastDictionary() },
});

/** Cells are made when they are first read, so that a large company takes no more room. */
export const createCellStore = (): CellStore => {
  const built = new Map<CellKey, Cell>();
  const stale = new Set<CellKey>();
  /** Next versions of cells of which only the work days have been asked for. */
  const prepared = new Map<CellKey, Cell>();
  const listeners = new Set<{ call: (stamp: number) => void }>();
  const createdAt = now();

  const isDue = (key: CellKey): boolean =>
    built.has(key) ? stale.has(key) : Boolean(store._builder?.hasRecords(key));

  const prepare = (key: CellKey): Cell | undefined => {
    const { _builder: builder } = store;
    return builder && getOrCreate(prepared, key, () => builder.prepare(key));
  };

  const store: CellStore = {
    _allLoaded: false,
    _heights: fastDictionary(),
    _heightsUpdatedAt: createdAt,
    _helperData: createHelperData(),
    // The engine puts them here, and its builder, before anybody else gets the store.
    _helpers: {} as StoreHelpers,
    _lastUpdatedAt: createdAt,
    _loadedTypes: {},
    _projectRowSortData: fastDictionary(),

    _getCell(key, revalidate = true) {
      const next = revalidate && isDue(key) ? prepare(key) : undefined;
      if (next) store._builder?.build(store, next, key);
      return built.get(key);
    },
    _setCell(key, cell) {
      built.set(key, cell);
      stale.delete(key);
      prepared.delete(key);
    },
    _getCellKeys: () => [...new Set([...built.keys(), ...prepared.keys()])],
    _markAsStale(key) {
      prepared.delete(key);
      if (built.has(key)) stale.add(key);
    },
    _getWorkDays: (key) => (isDue(key) ? prepare(key) : built.get(key))?.workDays,

    _subscribeToHeightsUpdate(call) {
      const listener = { call };
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    _emitHeightsUpdate(stamp) {
      for (const { call } of [...listeners]) call(stamp);
    },
  };
  return store;
};
