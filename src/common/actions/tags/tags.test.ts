import { expect, test } from 'vitest';
import { TAG_TYPE } from '@/libs/constants/tags';
import { type FakeReply, fakeFetch } from '../../lib/request/testing/fakeFetch';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import { makeTag } from '../../store/testing/makeTag';
import { createTag, deleteTag, storeNewTag, updateTag } from './tags';

const ops = makeTag({ tags_id: 5, name: 'ops' });

const createStoreWithTag = async () => {
  const store = createSignedInStore();
  fakeFetch(() => ({ json: ops }));
  await store.dispatch(createTag(ops));
  return store;
};

const fieldErrors = [{ field: 'name', message: 'Taken' }];
test.each<[FakeReply, unknown]>([
  [{ status: 422, json: fieldErrors }, fieldErrors],
  [{ status: 400, json: { message: 'No' } }, 'No'],
  [{ status: 400, json: {} }, 'Encountered an error while calling the Tags API'],
])('a refusal %o changes nothing and rejects with what to show', async (reply, expected) => {
  const { dispatch, getState } = await createStoreWithTag();
  const before = getState().tags;
  fakeFetch(() => reply);
  await expect(dispatch(createTag({ name: 'ops' }))).rejects.toEqual(expected);
  await expect(dispatch(updateTag({ ...ops, name: 'dev' }))).rejects.toEqual(expected);
  await expect(dispatch(deleteTag(ops))).rejects.toEqual(expected);
  expect(getState().tags).toBe(before);
});

test('a tag is renamed and deleted', async () => {
  const { dispatch, getState } = await createStoreWithTag();
  fakeFetch(({ body }) => ({ json: { ...JSON.parse(String(body)), color: 'FFD6DC' } }));
  await dispatch(updateTag({ ...ops, name: 'dev' }));
  expect(getState().tags.tags).toEqual({ 5: { ...ops, name: 'dev', color: 'FFD6DC' } });

  fakeFetch(() => ({ status: 204 }));
  await dispatch(deleteTag(ops));
  expect(getState().tags.tags).toEqual({});
});

test('a typed tag is known at once', async () => {
  const { dispatch, getState } = createSignedInStore();
  await dispatch(storeNewTag('new'));
  const [tag] = Object.values(getState().tags.tags);
  expect(tag).toMatchObject({ name: 'new', type: TAG_TYPE.PROJECT, color: 'E7E5EB' });
  expect(tag?.tags_id).toMatch(/^[\da-f]{8}-[\da-f]{4}-4/);
});
