/*
 * Checks two rules of the tags reducer: an empty load must not wipe the held tags, and a deletion
 * must find its tags whether ids come as numbers or as text.
 */
import { expect, test } from 'vitest';
import {
  TAGS_CREATED,
  TAGS_DELETED,
  TAGS_LOAD_FINISH,
  TAGS_LOAD_START,
} from '../actions/tags/actionTypes';
import { makeTag } from '../store/testing/makeTag';
import tags from './tags';

const tag = (tags_id: number | string) => makeTag({ tags_id, name: `Tag ${tags_id}` });

test('an empty answer keeps the known tags, any other replaces them', () => {
  const local = tags(undefined, { type: TAGS_CREATED, tags: [tag('a-b'), tag(5)] });
  const loading = tags(local, { type: TAGS_LOAD_START });
  const empty = tags(loading, { type: TAGS_LOAD_FINISH, tags: [] });
  expect(empty.loadState).toBe('LOADED');
  expect(empty.tags).toBe(local.tags);

  const loaded = tags(loading, { type: TAGS_LOAD_FINISH, tags: [tag(6)] });
  expect(Object.keys(loaded.tags)).toEqual(['6']);
});

test('tags are deleted by the text of their id', () => {
  const state = tags(undefined, { type: TAGS_CREATED, tags: [tag(5), tag(6)] });
  // Tag 5 was stored with a number and is deleted as '5'; tag 9 is not held and must not matter.
  const deleted = tags(state, { type: TAGS_DELETED, tags: [tag('5'), tag(9)] });
  expect(Object.keys(deleted.tags)).toEqual(['6']);
  // Repeating the deletion must return the same state object.
  expect(tags(deleted, { type: TAGS_DELETED, tags: [tag(5)] })).toBe(deleted);
});
