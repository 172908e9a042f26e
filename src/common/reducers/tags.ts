/*
 * Keeps the tags by id with the state of their load. A load that brings tags goes through
 * replaceRecords, while creations and updates are merged by storeRecords. Creation, update and
 * deletion leave loadState alone and return the same state object when the map of tags stays as it
 * was.
 */
import type { TagsAction } from '../actions/tags/actionRecords';
import {
  TAGS_CREATED,
  TAGS_DELETED,
  TAGS_LOAD_FAILED,
  TAGS_LOAD_FINISH,
  TAGS_LOAD_START,
  TAGS_UPDATED,
} from '../actions/tags/actionTypes';
import { fastDictionary } from '../lib/fast-object-spread';
import { keyBy } from '../lib/keyBy';
import { omit } from '../lib/records/omit';
import { replaceRecords, storeRecords } from '../lib/records/storeRecords';
import type { TagsState } from '../state/tags';

const DEFAULT_STATE: TagsState = { tags: fastDictionary(), loadState: 'UNLOADED' };

const tags = (state: TagsState = DEFAULT_STATE, action: TagsAction): TagsState => {
  switch (action.type) {
    case TAGS_LOAD_START:
      return { ...state, loadState: 'LOADING' };
    case TAGS_LOAD_FAILED:
      return { ...state, loadState: 'LOAD_FAILED' };
    case TAGS_LOAD_FINISH: {
      // An empty or absent list ends the load but keeps the held tags.
      if (!action.tags?.length) return { ...state, loadState: 'LOADED' };
      const loaded = keyBy(action.tags, 'tags_id');
      return { tags: replaceRecords(state.tags, loaded), loadState: 'LOADED' };
    }
    case TAGS_CREATED:
    case TAGS_UPDATED: {
      const stored = storeRecords(state.tags, keyBy(action.tags, 'tags_id'));
      return stored === state.tags ? state : { ...state, tags: stored };
    }
    case TAGS_DELETED: {
      // Ids that are not held are left out first, so a repeated deletion changes nothing. As
      // property keys, 5 and '5' are the same.
      const held = action.tags.map(({ tags_id }) => tags_id).filter((id) => state.tags[id]);
      return held.length > 0 ? { ...state, tags: omit(state.tags, held) } : state;
    }
    default:
      return state;
  }
};

export default tags;
