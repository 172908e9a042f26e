/*
 * Keeps the cells of the calendar and builds them when they are read. The store is a proxy: names
 * with a colon are cell keys, all others are plain fields. A key may first wait in the open marks,
 * then get a mark with its work days and a rebuild, and at last a built cell; reading takes it
 * through the steps that are left, and writing a cell ends them.
 */
import { fastDictionary } from '../../../../lib/fast-object-spread';
import type { Cell, CellKey, DayMarker } from '../../../types/cell';
import type { BuildOptions, CellStore, StoreHelpers } from '../../../types/engine';
import type { HelperData } from '../../../types/helperData';
import { now } from '../../../util/now';

/** What has to happen before the cell is read, and the work days that it will have. */
type Mark = { rebuild: () => void; workDays?: readonly DayMarker[] };

const createHelperData = (): HelperData => ({
  projects: fastDictionary(),
  milestones: fastDictionary(),
  phases: fastDictionary(),
  timeoffTypes: fastDictionary(),
  people: fastDictionary(),
  timersList: [],
  byProject: { milestones: fastDictionary(), phases: fastDictionary() },
});

/** No field has a colon in its name. */
const isCellKey = (name: string | symbol): name is CellKey =>
  typeof name === 'string' && name.includes(':');

const indexByCellKey = (fields: CellStore, writeCell: (key: CellKey, cell: Cell) => void) => {
  const knownKeys = fields._getCellKeys();
  return new Proxy(fields, {
    get: (_fields, name) => (isCellKey(name) ? fields._getCell(name) : Reflect.get(fields, name)),
    set(_fields, name, value) {
      if (!isCellKey(name)) return Reflect.set(fields, name, value);
      writeCell(name, value);
      return true;
    },
    has: (_fields, name) => (isCellKey(name) ? knownKeys.has(name) : name in fields),
    // Listing the store gives cell keys only, not the fields.
    ownKeys: () => [...knownKeys],
    // Reads without revalidation, so that going through the keys builds nothing. The property must
    // be called configurable, as a proxy may not report a fixed one that its target lacks.
    getOwnPropertyDescriptor: (_fields, name) =>
      isCellKey(name) && knownKeys.has(name)
        ? { configurable: true, enumerable: true, value: fields._getCell(name, false) }
        : undefined,
  });
};

export const createCellStore = (): CellStore => {
  // A cell stays here while it is marked, so the former one can still be read.
  const built = new Map<CellKey, Cell>();
  const marks = new Map<CellKey, Mark>();
  /** Of the cells that are marked when somebody asks for them. */
  const openMarks = new Map<CellKey, BuildOptions>();
  const knownKeys = new Set<CellKey>();
  const listeners = new Set<{ call: (stamp: number) => void }>();
  const createdAt = now();

  const getMark = (key: CellKey): Mark | undefined => {
    // Read before the linking, so that only a key marked beforehand drops its open mark below.
    const isMarked = marks.has(key) && !openMarks.has(key);
    fields._builder?.linkTasks(key);
    // The build will find the tasks that have just been linked.
    if (isMarked) openMarks.delete(key);
    const options = openMarks.get(key);
    if (options) {
      openMarks.delete(key);
      fields._builder?.mark(store, key, options);
    }
    // Team holidays mark no rows, as they would mark those of the whole company.
    if (!knownKeys.has(key) && fields._builder?.hasHolidays(key)) fields._builder.mark(store, key);
    // The mark isn't used up here, so work days can be asked for without building the cell.
    return marks.get(key);
  };

  const fields: CellStore = {
    _allLoaded: false,
    _heights: fastDictionary(),
    _heightsUpdatedAt: createdAt,
    _helperData: createHelperData(),
    // The engine puts them here before anybody else gets the store.
    _helpers: {} as StoreHelpers,
    _lastUpdatedAt: createdAt,
    _loadedTypes: {},
    _projectRowSortData: fastDictionary(),
    _markAsStale(key, rebuild, workDays) {
      knownKeys.add(key);
      openMarks.delete(key);
      marks.set(key, { rebuild, workDays });
    },
    // An older mark may remain beside the open one; the next read replaces it.
    _markOnceRead(keys, options) {
      for (const key of keys) {
        knownKeys.add(key);
        openMarks.set(key, options);
      }
    },
    _subscribeToHeightsUpdate(call) {
      // Wrapped, so that a function subscribed twice is called twice and each removal takes away
      // just its own.
      const listener = { call };
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    _emitHeightsUpdate(stamp) {
      // Goes through a copy, as a listener may subscribe or unsubscribe while it is called.
      for (const { call } of [...listeners]) call(stamp);
    },
    _getCell(key, revalidate = true) {
      const mark = revalidate ? getMark(key) : undefined;
      if (mark) {
        // Removed first, so that a rebuild that reads its own key doesn't start again.
        marks.delete(key);
        mark.rebuild();
      }
      return built.get(key);
    },
    _getCellKeys: () => knownKeys,
    _getWorkDays: (key) => getMark(key)?.workDays,
  };
  // A written cell counts as up to date, so whatever was still waiting for its key is dropped.
  const store = indexByCellKey(fields, (key, cell) => {
    knownKeys.add(key);
    openMarks.delete(key);
    marks.delete(key);
    built.set(key, cell);
  });
  return store;
};
