import type { LoadState } from '@/libs/types/loadState';
import type { TagGroup } from '@/libs/types/tagGroup';
import { api3 } from '../../api3/api3';
import type { AppThunk } from '../../state/appThunk';
import type { TagsGroupsAction } from './actionRecords';
import {
  TAGS_GROUPS_CREATED,
  TAGS_GROUPS_DELETED,
  TAGS_GROUPS_LOAD_FAILED,
  TAGS_GROUPS_LOAD_FINISHED,
  TAGS_GROUPS_LOAD_STARTED,
  TAGS_GROUPS_UPDATED,
} from './actionTypes';

/** The slice that a store with tag groups adds; the shared slices hold none. */
type TagsGroupsPart = { tagsGroups: { loadState: LoadState } };

/** Rejects when the load fails. */
export const ensureTagsGroupsLoaded =
  (forceLoad = false): AppThunk<Promise<TagGroup[] | undefined>, TagsGroupsPart> =>
  async (dispatch, getState) => {
    const { loadState } = getState().tagsGroups;
    if (loadState === 'LOADING' || (loadState === 'LOADED' && !forceLoad)) return undefined;

    try {
      dispatch<TagsGroupsAction>({ type: TAGS_GROUPS_LOAD_STARTED });
      const tagsGroups = await api3.getTagsGroups();
      dispatch<TagsGroupsAction>({ type: TAGS_GROUPS_LOAD_FINISHED, tagsGroups });
      return tagsGroups;
    } catch (error) {
      dispatch<TagsGroupsAction>({ type: TAGS_GROUPS_LOAD_FAILED });
      throw error;
    }
  };

export const createTagGroup =
  (tagGroup: Partial<TagGroup>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const tagsGroups = await api3.createTagGroup(tagGroup);
    await dispatch<TagsGroupsAction>({ type: TAGS_GROUPS_CREATED, tagsGroups });
  };

export const updateTagGroup =
  (tagGroup: TagGroup): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await api3.updateTagGroup(tagGroup);
    await dispatch<TagsGroupsAction>({ type: TAGS_GROUPS_UPDATED, tagsGroups: [tagGroup] });
  };

export const deleteTagGroup =
  (tagGroup: TagGroup): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await api3.deleteTagGroup(tagGroup);
    await dispatch<TagsGroupsAction>({ type: TAGS_GROUPS_DELETED, tagsGroups: [tagGroup] });
  };
