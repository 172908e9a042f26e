import { DEFAULT_TAG_COLOR, TAG_TYPE } from '@/libs/constants/tags';
import type { Tag } from '@/libs/types/tag';
import { api3 } from '../../api3/api3';
import { readList } from '../../api3/helpers/readAnswer';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import { createSliceLoader } from '../../lib/answers/createSliceLoader';
import { logFailure } from '../../lib/logFailure';
import { getErrorMessage } from '../../lib/request/handleFail';
import { isWebPage } from '../../lib/request/isWebPage';
import type { AppThunk } from '../../state/appThunk';
import type { TagsAction } from './actionRecords';
import {
  TAGS_CREATED,
  TAGS_DELETED,
  TAGS_LOAD_FAILED,
  TAGS_LOAD_FINISH,
  TAGS_LOAD_START,
  TAGS_UPDATED,
} from './actionTypes';

export const ensureTagsLoaded = createSliceLoader<TagsAction, Tag[]>('tags', {
  start: { type: TAGS_LOAD_START },
  load: async () => readList<Tag>(await api3.getTags(), 'tags'),
  finish: (tags) => ({ type: TAGS_LOAD_FINISH, tags }),
  fail: { type: TAGS_LOAD_FAILED },
  report: (error) => logFailure(JSON.stringify(error), error),
});

/** The service's field errors, or the message to show. */
const toTagFailure = (error: unknown) => {
  if (Array.isArray(error)) return error;
  const message = getErrorMessage(error);
  return message && !isWebPage(message)
    ? message
    : 'Encountered an error while calling the Tags API';
};

/** What the answer makes of the store; a refusal changes nothing and rejects with what to show. */
const changeTags =
  (send: () => Promise<TagsAction>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const receive = awaitAnswer(dispatch);
    try {
      await receive(await send());
    } catch (error) {
      throw toTagFailure(error);
    }
  };

export const createTag = (tag: Partial<Tag>) =>
  changeTags(async () => ({ type: TAGS_CREATED, tags: [await api3.createTag(tag)] }));

export const updateTag =
  (tag: Tag): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const allTags = getState().tags.tags;
    return dispatch(
      changeTags(async () => ({ type: TAGS_UPDATED, tags: [await api3.updateTag(tag)], allTags })),
    );
  };

export const deleteTag = (tag: Tag) =>
  changeTags(async () => {
    await api3.deleteTag(tag);
    return { type: TAGS_DELETED, tags: [tag] };
  });

/**
 * Makes a typed project tag known at once. The service creates its own with the project that
 * carries it, and the next load puts that one in its place.
 */
export const storeNewTag =
  (name: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { account_id = 0 } = getState().currentUser;
    const tag: Tag = {
      name,
      type: TAG_TYPE.PROJECT,
      color: DEFAULT_TAG_COLOR.slice(1),
      created_by: account_id,
      modified_by: account_id,
      tags_id: crypto.randomUUID(),
      group_id: null,
      created: '',
      modified: '',
    };
    await dispatch<TagsAction>({ type: TAGS_CREATED, tags: [tag] });
  };
