import type { RecordChange } from '../../types/change';
import type { CellHelpers, CellStore, EngineProps, StoreHelpers } from '../../types/engine';
import type { CellsDispatch } from '../../types/reducer';
import { setEntityMeta } from './cellStore/entityMeta';
import { getLinkParent, getLinkSourceItem, getLinkTargetItem } from './edit/linkItems';
import { SELECTION_ID } from './keys/selectionId';

/** Extra work days that count in a form before they are saved. They outlive a change of the view. */
export type TentativeChanges = { held?: readonly RecordChange[] };

/** What forms and the schedule's host do with the cells. Their loads cause no render by themselves. */
export const createStoreHelpers = (
  { maps, bimaps, logTimeView }: Pick<EngineProps, 'maps' | 'bimaps' | 'logTimeView'>,
  helpers: CellHelpers,
  cells: CellStore,
  tentativeChanges: TentativeChanges,
  dispatch: CellsDispatch,
): StoreHelpers => {
  const loadChanges = (changes: readonly RecordChange[]) => {
    for (const { type, id, entity, originalEntity } of changes) {
      helpers.loadData(cells, {
        dataType: type,
        data: { [id]: entity },
        ignoreMissing: true,
        forceLoad: true,
        additionalKeysToRebuild: helpers.getApplicableCellKeys(originalEntity),
      });
    }
  };
  const takeTentativeChanges = () => {
    const { held } = tentativeChanges;
    tentativeChanges.held = undefined;
    return held;
  };

  return {
    ...helpers,
    loadChanges,

    loadTentativeChanges(changes) {
      if (tentativeChanges.held) throw new Error('Duplicate attempt to load tentativeChanges');
      if (changes.some(({ type }) => type !== 'oneOff')) {
        throw new Error('Only oneOff tentative changes are implemented');
      }
      tentativeChanges.held = changes;
      // The store doesn't know the days yet: else its next load would take them away.
      for (const { id, entity } of changes) setEntityMeta(entity, 'temporaryId', id);
      loadChanges(changes);
    },
    undoTentativeChanges() {
      for (const { id } of takeTentativeChanges() ?? []) {
        helpers.loadData(cells, {
          dataType: 'oneOff',
          data: {},
          isRemove: true,
          ignoreMissing: true,
          id,
        });
      }
    },
    getTentativeChanges: (isNeeded) =>
      !isNeeded || tentativeChanges.held?.some(isNeeded) ? takeTentativeChanges() : undefined,

    intersectsRepeatingEntity: ({ entity }) => helpers.intersectsRepeatingEntity(cells, entity),
    intersectsMultiAssignEntity: ({ entity }) => helpers.intersectsMultiAssignEntity(cells, entity),
    addAssociatedChanges(changes, options) {
      const [change] = changes;
      if (changes.length !== 1 || !change || change.type === 'error') {
        throw new Error('Should only be called from ETM');
      }
      const { entity } = change;
      const keys = helpers.getApplicableCellKeys(entity);
      helpers.applyChanges(cells, keys, entity, changes, options);
    },
    isOneOffDay: (cellKey, day) =>
      helpers.isOneOffDay(
        bimaps.oneOff.getRev(cellKey),
        logTimeView ? bimaps.loggedTime.getRev(cellKey) : [],
        day,
      ),

    getCurrentSelection: () => maps.selection[SELECTION_ID],
    getLinkParent: (item) => getLinkParent(cells, maps, bimaps, item),
    getLinkSourceItem: (item) => getLinkSourceItem(cells, bimaps, item),
    getLinkTargetItem: (item) => getLinkTargetItem(cells, bimaps, item),
    processChunk: (cellKeys) => dispatch({ type: 'PROCESS_CHUNK', cellKeys }),
  };
};
