/*
 * Keeps the one-offs by id together with the state of their load. The reducer computes the next
 * state first and then passes it through the change log, along with the one-off that the action
 * carries, if there is one. The change log is exported as well, so other modules work with the
 * same instance that the reducer feeds.
 */
import type { OneOff } from '@/libs/types/oneOff';
import type { OneOffsAction } from '../actions/oneOffs/actionRecords';
import {
  ONEOFF_CREATED,
  ONEOFF_DELETED,
  ONEOFFS_LOAD_FAILED,
  ONEOFFS_LOAD_FINISH,
  ONEOFFS_LOAD_START,
} from '../actions/oneOffs/actionTypes';
import { createChangeLog } from '../lib/answers/createChangeLog';
import { changeRecords, withRecords } from '../lib/records/recordMap';
import { replaceRecords, storeRecords } from '../lib/records/storeRecords';
import type { OneOffsState } from '../state/oneOffs';

export const DEFAULT_STATE: OneOffsState = { oneOffs: {}, loadState: 'UNLOADED' };

const reduce = (state: OneOffsState, action: OneOffsAction): OneOffsState => {
  switch (action.type) {
    case ONEOFFS_LOAD_START:
      return { ...state, loadState: 'LOADING' };
    case ONEOFFS_LOAD_FAILED:
      // A failed load keeps the one-offs that are held; only the load state tells of the failure.
      return { ...state, loadState: 'LOAD_FAILED' };
    case ONEOFFS_LOAD_FINISH: {
      // Either flag is enough to have the answer replace what is held. Without them its records
      // are stored into the present map.
      const store = action.rebuild || action.shouldRefresh ? replaceRecords : storeRecords;
      return { oneOffs: store(state.oneOffs, action.oneOffs), loadState: 'LOADED' };
    }
    case ONEOFF_CREATED: {
      const { oneOff } = action;
      return { ...state, oneOffs: withRecords(state.oneOffs, { [oneOff.oneoff_id]: oneOff }) };
    }
    case ONEOFF_DELETED: {
      const id = String(action.oneOff.oneoff_id);
      // An undefined value marks the id for removal. The map is keyed by text, hence the String
      // above.
      const oneOffs = changeRecords(state.oneOffs, new Map([[id, undefined]]));
      return oneOffs === state.oneOffs ? state : { ...state, oneOffs };
    }
    default:
      return state;
  }
};

export const oneOffChanges = createChangeLog('oneOffs', {
  getId: ({ oneoff_id }: Pick<OneOff, 'oneoff_id'>) => String(oneoff_id),
  getStored: ({ oneOffs }, id) => oneOffs[id],
});

/**
 * News is recognised by the oneOff property, not by the action type, so a new action with that
 * property is logged without a change here. Loads bring an empty list.
 */
const oneOffs = (state: OneOffsState = DEFAULT_STATE, action: OneOffsAction): OneOffsState =>
  oneOffChanges.follow(
    state,
    reduce(state, action),
    action,
    'oneOff' in action ? [action.oneOff] : [],
  );

export default oneOffs;
